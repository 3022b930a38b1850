import { booleanAttribute, Component, input, output } from '@angular/core';

import { ThankYouComponent } from '../../common-components/payment/thank-you.component';
import { Refusal } from '../../helpers/accepted';
import { isTestSystem } from '../../helpers/payments/is-test-payment';
import { DonationAmountComponent } from '../bottom-sheets/donation-payments/donation-amount.component';
import { donationPayment } from '../bottom-sheets/donation-payments/donation-payment';
import { LinkSignIn } from './link-sign-in';
import { PagePaymentComponent } from './page-payment.component';
import { PaymentPageComponent } from './payment-page.component';

/** What all donations on pages have in common. */
export const donationOnPage = {
  incomplete: {
    account: new Refusal('Sorry we cannot consider your donation without transaction reference number.'),
  },
  source: 'IOS',
  isTest: isTestSystem,
} as const;

/** A donation on a page of its own. */
@Component({
  selector: 'app-donation-page',
  imports: [DonationAmountComponent, PagePaymentComponent, PaymentPageComponent, ThankYouComponent],
  template: `
    @let flow = donation().flow;
    <app-payment-page [heading]="heading()" [signIn]="signIn()" [flow]="flow">
      @switch (flow.stage()) {
        @case ('start') {
          <app-donation-amount
            [choice]="donation().choice"
            [currency]="donation().currency()"
            [donateButton]="heading()"
          />
        }
        @case ('paid') {
          <app-thank-you [heading]="appeals() ? 'Thank you !' : 'Thank you for your support!'" [flow]="flow">
            <!-- Nothing is paid before somebody approves a request, or the courier comes. -->
            {{ flow.leftToDo() ? 'Your donation:' : "You've paid" }} {{ donation().currency() }}
            {{ donation().choice.chosen().amount }}
            @if (appeals()) {
              <p>Let the world know that these children still need help.</p>
            }
          </app-thank-you>
          <p class="quiet">You can go back to the Lumavo app now.</p>
        }
        @default {
          <app-page-payment [flow]="flow" [canReturn]="canReturn()" (returned)="returned.emit()" />
        }
      }
    </app-payment-page>
  `,
  styles: `
    :host {
      display: contents;
    }

    p {
      margin: var(--space-4) 0;
      text-align: center;
    }
  `,
})
export class DonationPageComponent {
  /** The heading of the page, which is also the text of its buttons. */
  readonly heading = input.required<string>();
  readonly signIn = input.required<LinkSignIn>();
  readonly donation = input.required<ReturnType<typeof donationPayment>>();
  /** There is a post in the app to which the member can go back. */
  readonly canReturn = input(false);
  /** The donation was for children, and others are asked for more. */
  readonly appeals = input(false, { transform: booleanAttribute });
  readonly returned = output();
}
