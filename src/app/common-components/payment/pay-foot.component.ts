/*
 * Shows the sum of a payment and, if there is a label, the button below it. Both read the same
 * flow: the button waits while a payment runs and stays disabled until each source of the sum has
 * loaded without failing. It has no handler of its own, so a form around it has to start the
 * payment.
 */
import { Component, input } from '@angular/core';

import { FigureComponent } from '../figure.component';
import { SubmitButtonComponent } from '../submit-button.component';
import { PaymentFlow } from './payment-flow';

/** The sum and the button that pays it, which stay in sight together. */
@Component({
  selector: 'app-pay-foot',
  imports: [FigureComponent, SubmitButtonComponent],
  template: `
    <p>
      Total Charges
      <app-figure [of]="flow().profile.sources"
        >{{ flow().profile.currency() }} {{ flow().profile.amount() }}</app-figure
      >
    </p>
    @if (label(); as label) {
      <app-submit-button [busy]="flow().busy()" [disabled]="!flow().isSumKnown()">{{ label }}</app-submit-button>
    }
  `,
  styles: `
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--space-3);
      align-items: baseline;
      justify-content: space-between;
      margin: 0 0 var(--space-2);
      padding: 0 var(--space-4);
      color: var(--color-text-quiet);
    }

    app-figure {
      color: var(--color-text);
      font-size: var(--text-lead);
      font-weight: 700;
      overflow-wrap: anywhere;
    }
  `,
  host: { class: 'form-foot' },
})
export class PayFootComponent {
  /**
   * Its `profile.amount()` is also what the flow keeps as the agreed sum when a payment starts.
   */
  readonly flow = input.required<PaymentFlow>();
  /** The text of the button. Without it, there is only the sum. */
  readonly label = input.required<string | undefined>();
}
