import type { EventModel } from '../../src/app/models/event.model.ts';
import { findPost, type Post } from './posts.ts';

type Tickets = Pick<
  EventModel,
  'ticketPrice' | 'ticketDiscount' | 'ticketDiscountOnQty' | 'remainingTickets' | 'ticketsLimitPerPerson'
>;

const sold = new Map<number, Tickets>();

/** The tickets of an event; who sells some lowers what remains. */
export function ticketsOf(eventID: number): Tickets {
  const tickets = sold.get(eventID) ?? {
    ticketPrice: 500 + (eventID % 4) * 250,
    ticketDiscount: eventID % 2 ? 50 : 0,
    ticketDiscountOnQty: eventID % 2 ? 3 : 0,
    // One event is sold out.
    remainingTickets: eventID % 10 === 4 ? 0 : 120,
    ticketsLimitPerPerson: eventID % 3 ? 6 : 0,
  };
  sold.set(eventID, tickets);
  return tickets;
}

export function eventIn({ record: { event } }: Post): EventModel | undefined {
  if (!event) return undefined;
  return { ...event, hasStarted: Date.parse(event.startTime) < Date.now(), ...ticketsOf(event.id) };
}

export function findEvent(id: number | string): { post: Post; event: EventModel } | undefined {
  const post = findPost(id);
  const event = post && eventIn(post);
  return event && { post, event };
}
