import { computed, inject, linkedSignal, signal } from '@angular/core';
import { Observable } from 'rxjs';

import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { PlaceProfile } from '../../../common-components/payment/payment-profile';
import { Refusal } from '../../../helpers/accepted';
import { clock } from '../../../helpers/pages/clock';
import { isSum, onlyLike } from '../../../helpers/payments/arrived';
import { ticketPayment, ticketRequest } from '../../../helpers/payments/payment-bodies';
import { ticketAmounts, ticketQuantity } from '../../../helpers/payments/ticket-amounts';
import { EventModel } from '../../../models/event.model';
import { Payable } from '../../../models/payable.model';
import { PurchasedEvent } from '../../../models/purchase.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { loadedValue } from '../../../services/lists/loaded-value';
import { channelPayments } from '../../../services/payments/channel-payments';

export const OVER = 'This event is over.';

/** What differs between the sheet and the page in which tickets are bought. */
interface TicketTerms extends PlaceProfile {
  /** The event; undefined until the member can pay. */
  readonly content: () => Required<Payable> | undefined;
  readonly load: (content: Required<Payable>) => Observable<Reply<EventModel>>;
}

/** Tickets from the choice of their number to the thanks: `protected readonly purchase = ticketPurchase({ … })`. */
export function ticketPurchase(terms: TicketTerms) {
  const api = inject(ApiService);
  const now = clock();
  const channel = channelPayments(() => terms.content()?.channelID, terms.purpose);

  /** After a refusal the old price is gone until the new one is there: nobody pays it again. */
  const refusals = signal(0);
  const event = loadedValue(
    () => {
      const content = terms.content();
      return content && { content, refusals: refusals() };
    },
    ({ content }) => terms.load(content),
  );
  /** The ids of the event. They are still there when the sheet is closed during a payment: the tickets are found by them. */
  const ids = linkedSignal<EventModel | undefined, number[]>({
    source: event,
    computation: (known, last) => (known ? [known.id, known.sqlID] : (last?.value ?? [])),
  });
  /** An event whose end can't be read is never over. */
  const isOver = computed(() => Date.parse(event()?.endTime ?? '') <= now());
  const quantity = ticketQuantity(event);
  const amounts = computed(() => {
    const known = event();
    return known ? ticketAmounts(known, quantity()) : { unitPrice: '', discount: '', payable: '' };
  });

  const flow = new PaymentFlow({
    first: 'start',
    things: () => [`tickets for ${terms.content()?.postID ?? ''}`],
    channelID: () => terms.content()?.channelID ?? 0,
    amount: () => amounts().payable,
    sources: [event],
    refused: () => refusals.update((count) => count + 1),
    check: () => (isOver() ? Promise.reject(new Refusal(OVER)) : Promise.resolve()),
    asksBefore: (way) => way === 'cash' || (way === 'request' && !isRecorded()),
    pay: (payer, means) => {
      const content = terms.content();
      if (!content) throw new Refusal('Please sign in.');
      const tickets = { ...content, ...amounts(), quantity: quantity() };
      return 'account' in means && means.account && isRecorded()
        ? api.SaveDonationInfo(ticketRequest(payer, tickets, means.account))
        : api.MakePayment(ticketPayment(payer, tickets, means));
    },
    history: (memberID, sum) => {
      const bought = ids();
      const isLike = ({ eventID, amount }: PurchasedEvent) => bought.includes(eventID) && isSum(amount, sum);
      return api.GetPurchasedEventsDetail(memberID).pipe(onlyLike(isLike));
    },
    listedUnder: 'My Orders',
    ...channel,
    ...terms,
  });

  /** The button below the services then says "Proceed": the request is not sent but noted for later. */
  function isRecorded(): boolean {
    return flow.hadCard() && !terms.requestLabel;
  }

  return { currency: channel.currency, event, isOver, quantity, amounts, flow };
}
