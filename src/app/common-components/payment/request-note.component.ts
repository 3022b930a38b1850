import { Component, input } from '@angular/core';

import { leftToDo, PaymentFlow } from './payment-flow';

/** Tells what the member has to do at the chosen service: approve the payment or, on some pages, transfer it. */
@Component({
  selector: 'app-request-note',
  template: `
    @if (flow().profile.isTransferred) {
      When you transfer the payment,<br />
      please enter this <strong>{{ flow().paymentServiceCustomerID() || 'number' }}</strong> in your transaction.
    } @else {
      Lumavo will send the payment request to your<br />
      {{ flow().service()?.serviceName }} account <strong>{{ flow().paymentServiceCustomerID() }}</strong>
      <br />
      {{ leftToDo.request }}
    }
  `,
  host: { class: 'hint' },
})
export class RequestNoteComponent {
  readonly flow = input.required<PaymentFlow>();

  protected readonly leftToDo = leftToDo;
}
