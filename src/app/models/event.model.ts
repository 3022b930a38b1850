import type { PostEvent } from './post.model';

/** An event or a fund-raising campaign with its tickets. */
export interface EventModel extends PostEvent {
  ticketPrice: number;
  /** Taken off each ticket from `ticketDiscountOnQty` tickets on; 0 there means no discount. */
  ticketDiscount: number;
  ticketDiscountOnQty: number;
  remainingTickets: number;
  /** 0 means no limit. */
  ticketsLimitPerPerson: number;
}

/** Names a member's reminder for an event. */
export interface FollowedEventKey {
  eventID: number;
  memberID: number;
}

/** When to remind a member of an event. */
export interface MemberEventModel {
  /** 15 minutes before the start. */
  reminder1: boolean;
  /** An hour before. */
  reminder2: boolean;
  /** A day before. */
  reminder3: boolean;
  eventID: number;
  memberID: number;
}

/** An event that the member wants to be reminded of. */
export interface FollowedEvent {
  id: number;
  postID: string;
  title: string;
  location: string;
  image: string;
  startTime: string;
  endTime: string;
  dateCreated: string;
}
