import { linkedSignal } from '@angular/core';

import { EventModel } from '../../models/event.model';
import { toCents } from './to-cents';

type TicketTerms = Pick<
  EventModel,
  'ticketPrice' | 'ticketDiscount' | 'ticketDiscountOnQty' | 'remainingTickets' | 'ticketsLimitPerPerson'
>;

/** What the tickets cost, as texts: the member reads them, and the payment has the same. */
export function ticketAmounts({ ticketPrice, ticketDiscount, ticketDiscountOnQty }: TicketTerms, quantity: number) {
  const isReduced = ticketDiscountOnQty > 0 && quantity >= ticketDiscountOnQty;
  const reduction = isReduced ? ticketDiscount : 0;
  return {
    unitPrice: money(ticketPrice),
    total: money(ticketPrice * quantity),
    // The back end expects this blank in payments without a discount.
    discount: isReduced ? money(reduction * quantity) : ' 0',
    payable: money((ticketPrice - reduction) * quantity),
  };
}

/** How many tickets one member can buy. */
export function mostTickets({ remainingTickets, ticketsLimitPerPerson }: TicketTerms): number {
  return Math.min(remainingTickets, ticketsLimitPerPerson || Infinity);
}

/** How many tickets the member has chosen. The number goes down when others have bought some and fewer are left. */
export const ticketQuantity = (event: () => TicketTerms | undefined) =>
  linkedSignal<number, number>({
    source: () => {
      const known = event();
      return known ? mostTickets(known) : Infinity;
    },
    computation: (most, before) => Math.max(1, Math.min(before?.value ?? 1, most)),
  });

function money(value: number): string {
  return String(toCents(value));
}
