/*
 * Puts a back button and a title into a bar, with the parent's own content between them. The title
 * is shared, global state that is set elsewhere, and the step back is left to `BackSteps`, so this
 * component decides neither. A title that is too long is cut off with an ellipsis.
 */
import { Component, inject } from '@angular/core';

import { GlobalConstants } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { BackSteps } from '../../services/back-steps';

/** In an app bar: a step back, and what the screen is called. What stands between its tags comes before the title. */
@Component({
  selector: 'app-page-title',
  imports: [IconDirective],
  template: `
    <button type="button" id="btnBackApp" class="icon-button" aria-label="Back" (click)="back()">
      <ion-icon name="arrow-back" />
    </button>
    <ng-content />
    <h1 id="routeTitle">{{ getSelectedRouteTitle }}</h1>
  `,
  styles: `
    :host {
      display: flex;
      flex: 1;
      align-items: center;
      min-width: 0;
    }

    button {
      border-radius: var(--radius-round);

      &:active {
        background: var(--color-surface-quiet);
      }
    }

    h1 {
      margin: 0 var(--space-3) 0 var(--space-1);
      overflow: hidden;
      font-size: var(--text-lead);
      font-weight: 700;
      white-space: nowrap;
      text-overflow: ellipsis;
    }
  `,
})
export class PageTitleComponent {
  private readonly backSteps = inject(BackSteps);

  /**
   * A getter, since the title is a plain property and no signal: it is read afresh whenever the
   * template is checked. Copied into a field, it would keep the title from when the component was
   * created.
   */
  protected get getSelectedRouteTitle(): string {
    return GlobalConstants.selectedRouteTitle;
  }

  protected back(): void {
    this.backSteps.back('sheet');
  }
}
