/*
 * Sells tickets for the event that a link names. The template follows the stage of the purchase's
 * flow: the offer at 'start', the thanks at 'paid', and the payment in between. The frame gets the
 * same flow, from which it takes its Back button. Both the thanks and a payment without services
 * lead on through continuePost.
 */
import { Component, inject } from '@angular/core';

import { ApiService } from '../../../services/api.service';
import { TicketOfferComponent } from '../../bottom-sheets/ticket-payments/ticket-offer.component';
import { ticketPurchase } from '../../bottom-sheets/ticket-payments/ticket-purchase';
import { TicketThanksComponent } from '../../bottom-sheets/ticket-payments/ticket-thanks.component';
import { pageMessages } from '../page-messages';
import { PagePaymentComponent } from '../page-payment.component';
import { PaymentLink } from '../payment-link';
import { PaymentPageComponent } from '../payment-page.component';
import { WayBack } from '../way-back';

/** Members with an iPhone buy tickets for an event here. */
@Component({
  selector: 'app-mobileticketpay',
  imports: [PagePaymentComponent, PaymentPageComponent, TicketOfferComponent, TicketThanksComponent],
  providers: [pageMessages],
  template: `
    @let flow = purchase.flow;
    <app-payment-page heading="Tickets Details" [signIn]="signIn" [flow]="flow">
      @switch (flow.stage()) {
        @case ('start') {
          <app-ticket-offer [purchase]="purchase" />
        }
        @case ('paid') {
          <app-ticket-thanks wayOn="Continue" [purchase]="purchase" (goOn)="continuePost()" />
        }
        @default {
          <app-page-payment canReturn [flow]="flow" (returned)="continuePost()" />
        }
      }
    </app-payment-page>
  `,
})
export class MobileticketpayComponent extends PaymentLink {
  private readonly api = inject(ApiService);
  private readonly wayBack = new WayBack();

  /**
   * The content is handed over as a signal, so the purchase can follow it from undefined, before
   * the sign-in, to the event of the link.
   */
  protected readonly purchase = ticketPurchase({
    content: this.content,
    // The address has the id as text, while the event is asked for by number: '42' becomes 42.
    load: ({ contentID }) => this.api.GetEventByID(Number(contentID)),
    purpose: () => 'contentOnPage',
    source: 'IOS',
    requestLabel: 'Send Payment Request',
    cardLabel: () => 'Pay using your debit card',
  });

  /**
   * The type is fixed, whatever contentType the link has, since this page deals with events alone.
   */
  protected continuePost(): void {
    this.wayBack.continuePost('Event', this.postID());
  }
}
