import { linkedSignal } from '@angular/core';

import { EventModel } from '../../models/event.model';
import { toCents } from './to-cents';

type TicketTerms = Pick<
  EventModel,
  'ticketPrice' | 'ticketDiscount' | 'ticketDiscountOnQty' | 'remainingTickets' | 'ticketsLimitPerPerson'
>;

/** What so many tickets cost, in the texts that the member reads and the payment carries. */
export function ticketAmounts({ ticketPrice, ticketDiscount, ticketDiscountOnQty }: TicketTerms, quantity: number) {
  const isReduced = ticketDiscountOnQty > 0 && quantity >= ticketDiscountOnQty;
  const reduction = isReduced ? ticketDiscount : 0;
  return {
    unitPrice: money(ticketPrice),
    total: money(ticketPrice * quantity),
    // With the blank that payments without a discount carry.
    discount: isReduced ? money(reduction * quantity) : ' 0',
    payable: money((ticketPrice - reduction) * quantity),
  };
}

/** How many tickets one member can buy. */
export function mostTickets({ remainingTickets, ticketsLimitPerPerson }: TicketTerms): number {
  return Math.min(remainingTickets, ticketsLimitPerPerson || Infinity);
}

/** How many tickets the member wants: no more than there are, also when others have bought some meanwhile. */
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
