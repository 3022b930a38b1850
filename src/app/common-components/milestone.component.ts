/*
 * Shows a large sign, a heading and whatever the parent places between the tags, centred in at
 * least the full height of its container. It holds no state and emits nothing, so a button between
 * the tags is handled by the parent.
 */
import { Component, input } from '@angular/core';

import { IconDirective } from '../helpers/icon.directive';

/** Tells the member that something is done. Between the tags: what it means, and the button that leads on. */
@Component({
  selector: 'app-milestone',
  imports: [IconDirective],
  template: `
    <ion-icon name="celebration" />
    <h1>{{ heading() }}</h1>
    <ng-content />
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      justify-content: center;
      min-height: 100%;
      padding: var(--space-6) var(--space-5);
      text-align: center;
      text-wrap: balance;
    }

    ion-icon {
      padding: var(--space-5);
      color: var(--color-accent);
      font-size: 64px;
      background: var(--color-accent-soft);
      border-radius: var(--radius-round);
    }

    h1 {
      margin: var(--space-5) 0 var(--space-2);
      font-size: var(--text-display);
      font-weight: 700;
    }
  `,
})
export class MilestoneComponent {
  /**
   * Has no default: a template that leaves it out does not compile.
   */
  readonly heading = input.required<string>();
}
