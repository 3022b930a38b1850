/*
 * Thanks the member in words that depend on how the purchase ended. The way 'request' reads as
 * requested and leaves out the line about the email; every other way reads as bought, and names
 * the email address if the current user has one. The sum is the flow's `paidSum`, not one worked
 * out anew from the number of tickets.
 */
import { Component, inject, input, output } from '@angular/core';

import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { AuthenticationService } from '../../../services/authentication.service';
import { ticketPurchase } from './ticket-purchase';

/** Tells what was bought, and where the tickets are. */
@Component({
  selector: 'app-ticket-thanks',
  imports: [ThankYouComponent],
  template: `
    @let flow = purchase().flow;
    @let isRequested = flow.way() === 'request';
    <app-thank-you heading="Thank you !" [wayOn]="wayOn()" [flow]="flow" (goOn)="goOn.emit()">
      <p>
        {{ isRequested ? "You've requested" : "You've bought" }} {{ purchase().quantity() }} ticket(s) for
        {{ purchase().currency() }} {{ flow.paidSum() }}
      </p>
      @let emailAddress = authentication.currentUserValue?.emailAddress;
      @if (emailAddress && !isRequested) {
        <p>
          Your tickets sent to <strong>{{ emailAddress }}</strong>
        </p>
      }
      <p class="quiet">You can manage your ticket(s) from My Orders menu</p>
    </app-thank-you>
  `,
  styles: 'p { margin: 0; }',
})
export class TicketThanksComponent {
  readonly purchase = input.required<ReturnType<typeof ticketPurchase>>();
  /** What the button says. */
  readonly wayOn = input.required<string>();
  /**
   * Passes the press of the button on; the parent decides where it leads.
   */
  readonly goOn = output();

  /**
   * Protected, not private, because the template reads the current user from it.
   */
  protected readonly authentication = inject(AuthenticationService);
}
