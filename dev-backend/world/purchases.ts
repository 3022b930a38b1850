/*
 * Keeps payments in one list in memory and carries out what was paid for. purchaseProblem checks a
 * payment without storing anything, and addPurchase stores one without checking it, so a caller
 * has to run them in that order. addPurchase hands over at once, and decidePurchase settles a
 * waiting payment later. The lists for a member are worked out from the stored purchases at each
 * call, so a new status shows up in them directly. While loading, the code at the end buys things
 * for settledMember.
 */
import type { EventModel } from '../../src/app/models/event.model.ts';
import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import { type Payments, PaymentService as Service } from '../../src/app/models/payments.model.ts';
import type {
  MemberDonation,
  PaymentDetail,
  PurchasedEvent,
  PurchasedVideo,
  TicketDetailsModel,
} from '../../src/app/models/purchase.model.ts';
import type { Account } from './accounts.ts';
import { countryOfChannel, findChannel } from './channels.ts';
import { currencyOf } from './countries.ts';
import { findEvent } from './events.ts';
import { statusTexts } from './orders.ts';
import { serviceName } from './payment-services.ts';
import { fromNow } from './people.ts';
import { findPost, type Post, posts } from './posts.ts';
import { settledMember } from './ready-made.ts';
import { findVideo, videos } from './videos.ts';

/** A payment for a donation, tickets or a video. */
interface Purchase {
  /**
   * Also the middle part of the ticket numbers, so it has to stay unique.
   */
  readonly id: number;
  /** The record that the app lists. */
  readonly record: PaymentDetail;
  /**
   * Compared by identity in purchasesOf, so this must be the same object that the callers pass
   * there, not a copy.
   */
  readonly account: Account;
  readonly payment: Payments;
}

/** Newest first. */
const purchases: Purchase[] = [];
/**
 * Raised before use, so the first purchase gets 480001.
 */
let lastPurchase = 480_000;

/**
 * `Amount` wins whenever it is there, even as an empty text, which becomes 0. It can be a text,
 * hence the conversion.
 */
export const amountOf = ({ amount, Amount }: Payments) => Number(Amount ?? amount);

/**
 * The discount is an amount off each ticket, not off the sum. With a price of 500 and 50 off from
 * 4 tickets, 3 cost 1500 and 4 cost 4 × 450 = 1800.
 */
function priceOfTickets({ ticketPrice, ticketDiscount, ticketDiscountOnQty }: EventModel, quantity: number): number {
  const isReduced = ticketDiscountOnQty > 0 && quantity >= ticketDiscountOnQty;
  return (ticketPrice - (isReduced ? ticketDiscount : 0)) * quantity;
}

/** Answers why the member can't buy this, or undefined. */
export function purchaseProblem(account: Account, payment: Payments): string | undefined {
  // A missing quantity means one ticket. handOver, ticketsOf and ticketDetailsOf use the same
  // default and must change together with this one.
  const { paymentType, contentID = '', eventID = 0, TicketQty = 1 } = payment;
  if (paymentType === 'Video') {
    const video = findVideo(contentID);
    if (!video) return 'This video is not there any more.';
    return video.price === amountOf(payment) ? undefined : 'The price has changed. Please look again.';
  }
  // Other payments, such as donations, have no set price to compare with.
  if (paymentType !== 'Ticket') return undefined;
  const event = findEvent(eventID)?.event;
  if (!event?.isTicketPurchaseRequired) return 'There are no tickets for this event.';
  // The product can be off by a rounding error, as 3 × 1.1 gives 3.3000000000000003, so a
  // difference below 0.01 is accepted.
  if (Math.abs(priceOfTickets(event, TicketQty) - amountOf(payment)) >= 0.01) {
    return 'The price has changed. Please look again.';
  }
  if (TicketQty > event.remainingTickets) return `Only ${event.remainingTickets} tickets are left.`;
  const { ticketsLimitPerPerson: most } = event;
  // Adds up the earlier purchases for this event, because the limit is for the member and not for
  // one payment.
  const had = ticketDetailsOf(account, event.id)?.noOfTickets ?? 0;
  // A limit of 0 or none means no limit. With a limit of 5 and 3 tickets had, 2 more are fine and
  // 3 more are refused.
  return most && had + TicketQty > most ? `Each member can have ${most} tickets.` : undefined;
}

/**
 * The record keeps the channel's name, the currency and the amount as they are now. The status is
 * stored as its text, so later comparisons go through statusTexts too.
 */
export function addPurchase(account: Account, payment: Payments, status_id: number): Purchase {
  const { channelID = 0, contentType = '', paymentServiceID } = payment;
  const purchase: Purchase = {
    id: ++lastPurchase,
    account,
    // The security code must not be stored.
    payment: { ...payment, creditCard: {} },
    record: {
      dateCreated: new Date().toISOString(),
      currency: currencyOf(countryOfChannel(channelID)),
      amount: amountOf(payment),
      contentType,
      channelName: findChannel(channelID)?.record.name ?? '',
      status: statusTexts[status_id] ?? '',
      serviceName: serviceName(paymentServiceID),
    },
  };
  // Put in front, because the lists rely on this order and do not sort.
  purchases.unshift(purchase);
  handOver(purchase, status_id);
  return purchase;
}

/** Carries out what was paid for: it reduces the tickets that are left, opens the video, or counts the donation. */
function handOver({ account, payment, record }: Purchase, status_id: number): void {
  const { paymentType, contentID = '', eventID = 0, postID = '', TicketQty = 1 } = payment;
  if (paymentType === 'Donation') findPost(postID)?.donations.push(record.amount);
  if (paymentType === 'Video') {
    // The video keeps a state for each member, in which a paid purchase counts as approved.
    // decidePurchase sets the same state when a waiting payment is accepted.
    const state = status_id === Status.Paid ? Status.Approved : status_id;
    findVideo(contentID)?.payments.set(account.user.memberInfo.id, state);
  }
  const event = paymentType === 'Ticket' && findPost(eventID)?.record.event;
  // Changes the shared event, so the next purchaseProblem sees the lower number. Tickets of a
  // payment that still waits are taken off as well.
  if (event) event.remainingTickets -= TicketQty;
}

/** Payments that the member has to approve elsewhere. Newest first. */
export function waitingPurchases(): Purchase[] {
  // The result holds the stored purchases themselves, so passing one to decidePurchase changes the
  // list here.
  return purchases.filter(({ record }) => record.status === statusTexts[Status.UnconfirmedPayment]);
}

/**
 * Changing the record is enough for tickets, as ticketsOf reads the status when it is called. A
 * video also needs its own state for the member changed.
 */
export function decidePurchase({ account, payment, record }: Purchase, isApproved: boolean): void {
  record.status = statusTexts[isApproved ? Status.Paid : Status.Rejected] ?? '';
  const film = payment.paymentType === 'Video' ? findVideo(payment.contentID ?? '') : undefined;
  film?.payments.set(account.user.memberInfo.id, isApproved ? Status.Approved : Status.Rejected);
}

/** The purchases of a member, all or those of one type. */
export function purchasesOf(account: Account, type?: Payments['paymentType']): Purchase[] {
  return purchases.filter(
    (purchase) => purchase.account === account && (!type || purchase.payment.paymentType === type),
  );
}

export function donationsOf(account: Account): MemberDonation[] {
  return purchasesOf(account, 'Donation').map(({ record: { dateCreated, currency, amount, channelName } }) => ({
    dateCreated,
    details: `You donated ${currency} ${amount} to ${channelName}.`,
  }));
}

const isPaid = ({ status }: PaymentDetail) => status === statusTexts[Status.Paid];

/**
 * Gives one entry for each purchase, so two purchases for the same event stay apart. A purchase
 * whose event is not found is left out. Ticket numbers appear once the payment is paid: purchase
 * 480007 with two tickets has T-480007-1 and T-480007-2.
 */
export function ticketsOf(account: Account): PurchasedEvent[] {
  return purchasesOf(account, 'Ticket').flatMap(({ id, payment: { eventID = 0, TicketQty = 1 }, record }) => {
    const event = findEvent(eventID)?.event;
    if (!event) return [];
    const { title, image, startTime, endTime, location } = event;
    return {
      eventID: event.id,
      paymentID: id,
      title,
      image,
      startTime,
      endTime,
      location,
      paypalInvoiceNumber: String(id),
      amount: record.amount,
      noOfTickets: TicketQty,
      ticketNumberList: isPaid(record) ? Array.from({ length: TicketQty }, (_, at) => `T-${id}-${at + 1}`) : [],
    };
  });
}

/**
 * Joins the purchases of one event into a single answer: one of 2 tickets and one of 1 give 3
 * tickets and the sum of both amounts.
 */
export function ticketDetailsOf(account: Account, eventID: number): TicketDetailsModel | undefined {
  const event = findEvent(eventID)?.event;
  // Both ids are looked up first, and the ids of the events found are compared. With an unknown
  // event nothing matches.
  const bought = purchasesOf(account, 'Ticket').filter(
    ({ payment }) => event && findEvent(payment.eventID ?? 0)?.event.id === event.id,
  );
  // The first entry is the newest purchase, which also supplies the currency below.
  if (!event || !bought[0]) return undefined;
  const { title, location, image, startTime, endTime, hasStarted, video } = event;
  return {
    title,
    location,
    image,
    startTime,
    endTime,
    hasStarted,
    noOfTickets: bought.reduce((sum, { payment }) => sum + (payment.TicketQty ?? 1), 0),
    amount: bought.reduce((sum, { record }) => sum + record.amount, 0),
    currency: bought[0].record.currency,
    ...(video && { video }),
  };
}

export function videosOf(account: Account): PurchasedVideo[] {
  return purchasesOf(account, 'Video').flatMap(({ id, payment, record }) => {
    const video = findVideo(payment.contentID ?? '');
    if (!video) return [];
    const { url, thumbnail, duration } = video.part;
    const { channelName, currency, amount, dateCreated } = record;
    return {
      title: video.post.record.title,
      thumbnail,
      duration,
      channelName,
      serviceTransactionNumber: payment.serviceTransactionNumber ?? String(id),
      purchaseDate: dateCreated,
      currency,
      amount,
      url,
      postID: video.post.record.id,
    };
  });
}

/**
 * Buys for settledMember without purchaseProblem. The given fields are spread last, so they win
 * over the common ones.
 */
function bought(post: Post, payment: Partial<Payments>, status_id: number = Status.Paid): void {
  const { id: postID, authorID: channelID } = post.record;
  const common = { postID, channelID, contentType: post.record.postType, paymentServiceID: Service.card };
  addPurchase(settledMember, { ...common, ...payment } as Payments, status_id);
}

for (const post of posts.filter(({ record }) => record.isDonationRequire).slice(0, 3)) {
  bought(post, { paymentType: 'Donation', amount: 500 });
}
for (const post of posts) {
  // A post without an event gets 0 tickets here and so fails both tests below.
  const { id: eventID, remainingTickets = 0, ticketPrice = 0 } = post.record.event ?? {};
  const tickets = { paymentType: 'Ticket', eventID } as const;
  // The number left was read before this purchase. An event with 101 tickets therefore still gets
  // the second purchase, although 99 are left by then.
  if (remainingTickets > 10) bought(post, { ...tickets, TicketQty: 2, Amount: String(2 * ticketPrice) });
  // Without a payment, there is no number of a transaction yet.
  if (remainingTickets > 100) bought(post, { ...tickets, Amount: String(ticketPrice) }, Status.UnconfirmedPayment);
}
// One purchase in each state. The first paid video is not bought yet.
const states = [Status.Paid, Status.UnconfirmedPayment, Status.Rejected, Status.Verified];
// Positions count paid videos alone. Position 0 looks up states[-1], which is undefined, so
// nothing is bought; positions 1 to 4 take the four states, and later ones find none.
for (const [at, { post, part, price }] of videos.filter(({ part }) => part.isPaidContent).entries()) {
  const payment = { paymentType: 'Video', contentID: part.customIdentifier, Amount: String(price) } as const;
  if (states[at - 1]) bought(post, payment, states[at - 1]);
}
// The newest purchase is first, and some days old.
for (const [at, { record }] of purchases.entries()) record.dateCreated = fromNow(-60 * (at + 1));
