import { Component, computed, inject, input, signal } from '@angular/core';

import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { PaymentComponent } from '../../../common-components/payment/payment.component';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { Means, Payer, ticketPayment, ticketRequest } from '../../../helpers/payments/payment-bodies';
import { ticketAmounts } from '../../../helpers/payments/ticket-amounts';
import { ticketReference } from '../../../helpers/payments/transaction-reference';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { loadedValue } from '../../../services/lists/loaded-value';
import { injectOverlay } from '../../../services/overlays';
import { channelPayments } from '../../../services/payments/channel-payments';
import { Payable } from '../../../models/payable.model';
import { SheetFrameComponent } from '../sheet-frame.component';
import { TicketOfferComponent } from './ticket-offer.component';

/** Tickets for an event. */
@Component({
  selector: 'app-bottom-sheets-ticket-payment',
  imports: [PaymentComponent, SheetFrameComponent, ThankYouComponent, TicketOfferComponent],
  templateUrl: './bottom-sheet-ticket-payments.component.html',
  styles: ``,
})
export class BottomSheetTicketPaymentsComponent {
  readonly content = input.required<Required<Payable>>();

  private readonly api = inject(ApiService);
  protected readonly sheet = injectOverlay();

  protected readonly eventModel = loadedValue(this.content, ({ contentID, postID }) =>
    this.api.GetEventByPostID(Number(contentID), String(postID)),
  );
  private readonly channel = channelPayments(
    () => this.content().channelID,
    () => 'content',
  );
  protected readonly currency = this.channel.currency;

  protected readonly quantity = signal(1);
  protected readonly amounts = computed(() => {
    const event = this.eventModel();
    return event ? ticketAmounts(event, this.quantity()) : { unitPrice: '', discount: '', payable: '' };
  });

  protected readonly flow: PaymentFlow = new PaymentFlow({
    ...this.channel,
    first: 'start',
    channelID: () => this.content().channelID,
    amount: () => this.amounts().payable,
    sources: [this.eventModel],
    refused: () => this.eventModel.reload(),
    newReference: ticketReference,
    asksBefore: (way) => way === 'cash' || (way === 'request' && !this.flow.hadCard()),
    pay: (payer, means) => this.purchaseTicket(payer, means),
    history: (memberID) => this.api.GetPurchasedEventsDetail(memberID),
    listedUnder: 'My Orders',
  });

  protected readonly emailAddress = inject(AuthenticationService).currentUserValue?.emailAddress;

  private purchaseTicket(payer: Payer, means: Means) {
    const tickets = { ...this.content(), ...this.amounts(), quantity: this.quantity() };
    return 'account' in means && means.account && this.flow.hadCard()
      ? this.api.SaveDonationInfo(ticketRequest(payer, tickets, means.account))
      : this.api.MakePayment(ticketPayment(payer, tickets, means));
  }
}
