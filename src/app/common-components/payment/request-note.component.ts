import { Component, input } from '@angular/core';

import { PaymentRoad } from './payment-road';

/** Tells that the chosen service will ask the member to approve the payment. */
@Component({
  selector: 'app-request-note',
  template: `
    Lumavo will send the payment request to your<br />
    {{ road().service()?.serviceName }} account <strong>{{ road().account() }}</strong>
    <br />
    Please approve Lumavo payment request to get your order processed.
  `,
  host: { class: 'hint' },
})
export class RequestNoteComponent {
  readonly road = input.required<PaymentRoad>();
}
