import { Component, input } from '@angular/core';

import { APPROVE, PaymentRoad } from './payment-road';

/** Tells that the chosen service will ask the member to approve the payment. */
@Component({
  selector: 'app-request-note',
  template: `
    Lumavo will send the payment request to your<br />
    {{ road().service()?.serviceName }} account <strong>{{ road().paymentServiceCustomerID() }}</strong>
    <br />
    {{ approve }}
  `,
  host: { class: 'hint' },
})
export class RequestNoteComponent {
  readonly road = input.required<PaymentRoad>();

  protected readonly approve = APPROVE;
}
