import type { EventModel } from './event.model';

/** The tickets that a member has bought for one event, with the event. */
export interface TicketDetailsModel extends Pick<
  EventModel,
  'title' | 'location' | 'image' | 'startTime' | 'endTime' | 'hasStarted'
> {
  noOfTickets: number;
  amount: number;
  currency: string;
  /** Present when the event has one. */
  video?: { duration: string };
}

export interface PurchasedVideo {
  title: string;
  thumbnail: string | null;
  duration: string;
  channelName: string;
  /** Shown as the number of the invoice. */
  serviceTransactionNumber: string;
  purchaseDate: string;
  currency: string;
  amount: number;
  url: string;
  postID: string;
}

export interface PurchasedEvent {
  eventID: number;
  paymentID: number;
  title: string;
  image: string | null;
  noOfTickets: number;
  ticketNumberList: string[];
  startTime: string;
  endTime: string;
  location: string;
  /** The number of the invoice, whichever service was used. */
  paypalInvoiceNumber: string;
  amount: number;
}

export interface PaymentDetail {
  dateCreated: string;
  currency: string;
  amount: number;
  contentType: string;
  channelName: string;
  status: string;
  serviceName: string;
}

export interface MemberDonation {
  dateCreated: string;
  /** A sentence, shown as it is. */
  details: string;
}
