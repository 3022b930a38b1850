/*
 * Shows the confirmation for a placed order by filling the thank-you component with text chosen
 * from the payment flow. The checkout input leads to its flow, and from there computed signals
 * give the currency and the paid sum, so the text follows when any of these signals change. The
 * way of payment picks the note: a payment request names the service and the account, a courier
 * asks for cash, and other ways leave the note empty.
 */
import { booleanAttribute, Component, computed, input, output } from '@angular/core';

import { ThankYouComponent } from '../payment/thank-you.component';
import { Checkout } from './checkout';

/** Tells that the order is placed, and what the member still has to do for it. */
@Component({
  selector: 'app-order-placed',
  imports: [ThankYouComponent],
  template: `
    <app-thank-you heading="Thank you !" [flow]="flow()" [wayOn]="wayOn()" (goOn)="goOn.emit()">
      @if (isOnPage()) {
        <p>Your order has been placed successfully.</p>
      } @else {
        <p>
          Your order of <strong>{{ currency() }} {{ amount() }}</strong> has been placed successfully.
        </p>
      }
      <div note>
        @if (flow().way() === 'request') {
          <div class="box" [class.steps]="!isOnPage()">
            <p>
              <strong>{{ currency() }}{{ amount() }}</strong>
            </p>
            <p>
              Lumavo will send the payment request to your {{ flow().service()?.serviceName }} account
              {{ flow().paymentServiceCustomerID() }} within two hours.
            </p>
            <p>Please approve payment request as soon as possible to get your order processed</p>
          </div>
        } @else if (flow().way() === 'courier') {
          <p class="box">
            Please have your cash <strong>{{ currency() }}{{ amount() }}</strong> ready for our courier to receive your
            shipment.
          </p>
        }
      </div>
    </app-thank-you>
    @if (isOnPage()) {
      <p class="back quiet">You can go back to the Lumavo app now.</p>
    }
  `,
  styles: `
    p {
      margin: 0;
    }

    p + p {
      margin-top: var(--space-3);
    }

    .box {
      margin-bottom: var(--space-3);
      padding: var(--space-4);
      background: var(--color-surface-quiet);
      border-radius: var(--radius);
    }

    .steps {
      text-align: start;
    }

    .back {
      text-align: center;
    }
  `,
})
export class OrderPlacedComponent {
  readonly checkout = input.required<Checkout>();
  /**
   * Optional, and handed to the thank-you component as it is, undefined included.
   */
  readonly wayOn = input<string>();
  /** Whether this is the payment page in a browser, to which the app has led. */
  readonly isOnPage = input(false, { transform: booleanAttribute });
  /**
   * Passes on the event of the same name from the thank-you component, without a value.
   */
  readonly goOn = output();

  protected readonly flow = computed(() => this.checkout().flow);
  protected readonly currency = computed(() => this.flow().profile.currency());
  /**
   * On the payment page the opening sentence leaves this sum out, so there it appears just in the
   * notes for a request or a courier.
   */
  protected readonly amount = computed(() => this.flow().paidSum());
}
