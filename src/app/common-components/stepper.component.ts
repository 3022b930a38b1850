import { Component, input, output } from '@angular/core';

import { IconDirective } from '../helpers/icon.directive';

/**
 * Buttons for one less and one more. The quantity itself stands between the tags. At the lowest or highest quantity, a button
 * does nothing, but is not `disabled`: it would lose the focus.
 */
@Component({
  selector: 'app-stepper',
  imports: [IconDirective],
  template: `
    <button
      type="button"
      class="icon-button"
      aria-label="One less"
      [attr.aria-disabled]="value() <= 1"
      (click)="value() > 1 && stepped.emit(-1)"
    >
      <ion-icon name="remove" />
    </button>
    <ng-content />
    <button
      type="button"
      class="icon-button"
      aria-label="One more"
      [attr.aria-disabled]="value() >= most()"
      (click)="value() < most() && stepped.emit(1)"
    >
      <ion-icon name="add" />
    </button>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }

    button {
      color: var(--color-accent);
      background: var(--color-accent-soft);
      border-radius: var(--radius-round);
    }
  `,
})
export class StepperComponent {
  readonly value = input.required<number>();
  readonly most = input(Infinity);
  readonly stepped = output<1 | -1>();
}
