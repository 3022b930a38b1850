import type { PostVideo } from './post-video.model';

/** An event or a fund-raising campaign. */
export interface EventModel {
  id: number;
  sqlID: number;
  title: string;
  description: string;
  location: string;
  startTime: string;
  endTime: string;
  hasStarted: boolean;
  image: string;
  /** The trailer. */
  video: PostVideo | null;
  /** The film of the event itself, shown once it has started. */
  eventvideo: PostVideo | null;
  isTicketPurchaseRequired: boolean;
  /** A campaign's goal. */
  fundraiseGoal: number;
  // These numbers may be missing or old in a post: load the event before selling tickets.
  ticketPrice: number;
  /** The discount on each ticket when the member buys at least `ticketDiscountOnQty`. If that is 0, there is no discount. */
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

/** When to remind a member of what is to come. */
export interface ReminderTimes {
  /** 15 minutes before the start. */
  reminder1: boolean;
  /** An hour before. */
  reminder2: boolean;
  /** A day before. */
  reminder3: boolean;
}

export interface MemberEventModel extends ReminderTimes, FollowedEventKey {}

/** An event that the member wants to be reminded of. */
export interface FollowedEvent extends Pick<
  EventModel,
  'id' | 'title' | 'location' | 'image' | 'startTime' | 'endTime'
> {
  postID: string;
  dateCreated: string;
}
