/*
 * Puts one payment into words: its date, a sentence with the amount, the kind of content and the
 * channel, and a footer with the status and the payment method. Everything comes straight from the
 * single input, and the card has no state or actions of its own.
 */
import { Component, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { PaymentDetail } from '../../models/purchase.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';

/** One payment for a donation, tickets or a video. */
@Component({
  selector: 'app-payment-card',
  imports: [DateTextPipe, IconDirective],
  template: `
    <time class="quiet"><ion-icon name="calendar-month" /> {{ payment().dateCreated | dateText: 'mediumDate' }}</time>
    <p>
      You bought <strong>{{ payment().currency }} {{ payment().amount }}</strong> on
      <strong>{{ payment().contentType }}</strong> shared by <strong>{{ payment().channelName }}</strong>
    </p>
    <footer>
      <span
        >Status: <b class="status">{{ payment().status }}</b></span
      >
      <span
        >Payment Method: <b class="service">{{ payment().serviceName }}</b></span
      >
    </footer>
  `,
  styles: `
    p {
      margin: var(--space-2) 0;
      overflow-wrap: anywhere;
    }

    footer {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-4);
      color: var(--color-text-quiet);
      font-size: var(--text-note);
    }

    b {
      font-weight: 600;
    }

    .status {
      color: var(--color-success);
    }

    .service {
      color: var(--color-brown);
    }
  `,
  host: { class: 'card' },
})
export class PaymentCardComponent {
  /**
   * Required, so the template reads the fields without asking whether a payment is there. The card
   * follows a new object, but a field changed within the same object doesn't notify the signal.
   */
  readonly payment = input.required<PaymentDetail>();
}
