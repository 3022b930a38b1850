import { Component, computed, inject } from '@angular/core';

import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { ticketPayment } from '../../../helpers/payments/payment-bodies';
import { ticketAmounts, ticketQuantity } from '../../../helpers/payments/ticket-amounts';
import { ApiService } from '../../../services/api.service';
import { loadedValue } from '../../../services/lists/loaded-value';
import { channelPayments } from '../../../services/payments/channel-payments';
import { TicketOfferComponent } from '../../bottom-sheets/ticket-payments/ticket-offer.component';
import { pageMessages } from '../page-messages';
import { PagePaymentComponent } from '../page-payment.component';
import { PaymentLink } from '../payment-link';
import { PaymentPageComponent } from '../payment-page.component';
import { WayBack } from '../way-back';

/** Members with an iPhone buy tickets for an event here. */
@Component({
  selector: 'app-mobileticketpay',
  imports: [PagePaymentComponent, PaymentPageComponent, ThankYouComponent, TicketOfferComponent],
  providers: [pageMessages],
  templateUrl: './mobileticketpay.component.html',
  styles: 'p { margin: 0; }',
})
export class MobileticketpayComponent extends PaymentLink {
  private readonly api = inject(ApiService);
  private readonly wayBack = new WayBack();

  protected readonly eventModel = loadedValue(
    () => this.content()?.contentID,
    (id) => this.api.GetEventByID(Number(id)),
  );
  private readonly channel = channelPayments(
    () => this.content()?.channelID,
    () => 'contentOnPage',
  );
  protected readonly currency = this.channel.currency;

  protected readonly quantity = ticketQuantity(this.eventModel);
  protected readonly amounts = computed(() => {
    const event = this.eventModel();
    return event ? ticketAmounts(event, this.quantity()) : { unitPrice: '', discount: '', payable: '' };
  });

  protected readonly flow: PaymentFlow = new PaymentFlow({
    ...this.channel,
    first: 'start',
    requestLabel: 'Send Payment Request',
    cardLabel: 'Pay using your debit card',
    channelID: () => Number(this.channelID()),
    amount: () => this.amounts().payable,
    sources: [this.eventModel],
    refused: () => this.eventModel.reload(),
    asksBefore: (way) => way === 'request',
    pay: (payer, means) => {
      const tickets = { ...this.paidContent(), ...this.amounts(), quantity: this.quantity() };
      return this.api.MakePayment(ticketPayment({ ...payer, source: 'IOS' }, tickets, means));
    },
    history: (memberID) => this.api.GetPurchasedEventsDetail(memberID),
    listedUnder: 'My Orders',
  });

  protected continuePost(): void {
    this.wayBack.continuePost('Event', this.postID());
  }
}
