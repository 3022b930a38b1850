import { Component, input, output } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';

/** The title of a dialog, with the control that closes it. A picture or an icon can stand before them. */
@Component({
  selector: 'app-dialog-header',
  imports: [IconDirective],
  template: `
    <ng-content />
    <h2>{{ heading() }}</h2>
    <button type="button" class="icon-button" aria-label="Close" (click)="closed.emit()">
      <ion-icon name="close" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      margin-bottom: var(--space-3);
    }

    :host h2 {
      flex: 1;
      min-width: 0;
      margin: 0;
      overflow-wrap: anywhere;
      font-size: var(--text-title);
      font-weight: 700;
    }

    button {
      // The icon, not its target, ends where the text below it ends.
      margin-right: calc(-1 * var(--space-3));
    }
  `,
})
export class DialogHeaderComponent {
  readonly heading = input.required<string>();
  readonly closed = output();
}
