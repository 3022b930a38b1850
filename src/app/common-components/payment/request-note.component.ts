import { Component, input } from '@angular/core';

import { APPROVE, PaymentRoad } from './payment-road';

/** Tells what the member has to do at the chosen service: approve the payment or, on some pages, transfer it. */
@Component({
  selector: 'app-request-note',
  template: `
    @if (road().profile.transferNumber?.(); as number) {
      When you transfer the payment,<br />
      please enter this <strong>{{ number }}</strong> in your transaction.
    } @else {
      Lumavo will send the payment request to your<br />
      {{ road().service()?.serviceName }} account <strong>{{ road().paymentServiceCustomerID() }}</strong>
      <br />
      {{ approve }}
    }
  `,
  host: { class: 'hint' },
})
export class RequestNoteComponent {
  readonly road = input.required<PaymentRoad>();

  protected readonly approve = APPROVE;
}
