/*
 * Answers requests about what a member has bought: store orders, bookings without payment,
 * tickets, videos, payments and donations. Most of it is read from the world modules for the
 * account and sent on. The bookings are the exception: they are kept here in memory for each
 * account, and making one takes the goods from the product's stock. The e-mail operations pick the
 * matching titles first and leave the sending and the refusal to one shared helper.
 */
import type { MarketPlacePayment } from '../../src/app/models/cart.model.ts';
import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import type { PurchaseOrderModel } from '../../src/app/models/order.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { cancelOrder, ordersOf } from '../world/orders.ts';
import { send } from '../world/outbox.ts';
import { available, findProduct, take } from '../world/products.ts';
import { donationsOf, purchasesOf, ticketDetailsOf, ticketsOf, videosOf } from '../world/purchases.ts';

/** Purchases that were booked without paying. */
const bookings = new Map<Account, PurchaseOrderModel[]>();
/**
 * Raised before use, so the first booking gets 490001.
 */
let lastBooking = 490_000;

/**
 * Shared by two operations that differ just in their path. The event id arrives as text and is
 * turned into a number for the lookup.
 */
const ticketDetails = (account: Account, eventID: string) => {
  const details = ticketDetailsOf(account, Number(eventID));
  return details ? success(details) : refusal('You have no ticket for this event.');
};

/**
 * Callers pass the titles that matched the requested id, so an empty list means that the member
 * has no such purchase, and nothing is sent.
 */
const sendPurchase = ({ user }: Account, about: string, titles: string[]) => {
  if (!titles.length) return refusal('There is no such purchase.');
  send({ to: user.emailAddress, about, text: titles.join(', ') });
  return success(null, `Sent to ${user.emailAddress}.`);
};

/**
 * An entry of ordersOf wraps the record that the app knows, so the operations unwrap it before
 * they reply. In the e-mail operations, flatMap filters and formats in one step: an entry with
 * another id gives an empty list and vanishes.
 */
export const orders = [
  operation('GET Store/GetStorePurchaseOrdersByMember/:memberID', ({ account }) =>
    success(ordersOf(account).map(({ record }) => record)),
  ),
  operation('GET Store/GetOrderDetailsByPOHeadID/:id', ({ account, params }) => {
    // Path parameters are text while record ids are numbers, hence the conversion. A text that is
    // no number becomes NaN, which equals no id.
    const order = ordersOf(account).find(({ record }) => record.id === Number(params.id));
    return order ? success(order.record.purchase_orders) : refusal('There is no such order.');
  }),
  sentByMember('POST Member/CancelOrder', ({ head_id }: MarketPlacePayment, account) => {
    const order = ordersOf(account).find(({ record }) => record.id === head_id);
    if (!order) return refusal('There is no such order.');
    // Has to come before the next check. A cancelled order is no longer unconfirmed, so a repeated
    // request would otherwise be refused instead of getting the same answer again.
    if (order.record.status_id === Status.Cancelled) return success(null, 'Your order has been cancelled.');
    if (order.record.status_id !== Status.UnconfirmedPayment) return refusal('This order can’t be cancelled any more.');
    // Takes the whole entry, not just its record.
    cancelOrder(order);
    return success(null, 'Your order has been cancelled.');
  }),
  operation('GET Store/GetPurchaseOrders/:memberID', ({ account }) => success(bookings.get(account) ?? [])),
  sentByMember('POST Store/MakePurchaseOrders', (order: PurchaseOrderModel, account) => {
    const product = findProduct(order.productID);
    // An unknown product counts as having nothing left, so the refusal below can report a quantity
    // in both cases.
    const left = product ? available(product) : 0;
    // With 3 left, an order for 3 passes, and an order for 4 is refused with quantity 3 in the
    // reply.
    if (!product || order.quantity > left) {
      return refusal('There is not enough in stock.', 'warning', { quantity: left });
    }
    // Comes after the stock check, so a refused booking leaves the stock as it was.
    take(product, order.quantity);
    // The id stands after the spread so that it replaces any id sent in the order.
    const booking = { ...order, id: ++lastBooking };
    // Puts the latest booking first. An account without bookings has no entry in the map yet,
    // hence the empty list.
    bookings.set(account, [booking, ...(bookings.get(account) ?? [])]);
    return success(booking);
  }),

  operation('GET Member/GetPurchasedVideosDetail/:memberID/', ({ account }) => success(videosOf(account))),
  operation('GET Member/GetPurchasedEventsDetail/:memberID', ({ account }) => success(ticketsOf(account))),
  operation('GET Member/GetPurchasedEvent/:memberID/:eventID', ({ account, params }) =>
    ticketDetails(account, params.eventID),
  ),
  operation('GET Organization/CheckTicketDetails/:eventID/:memberID/', ({ account, params }) =>
    ticketDetails(account, params.eventID),
  ),
  operation('GET Member/GetPaymentDetail/:memberID', ({ account }) =>
    success(purchasesOf(account).map(({ record }) => record)),
  ),
  operation('GET Member/SendTicketPurcahseEmail/:memberID/:eventID', ({ account, params }) =>
    sendPurchase(
      account,
      'Your tickets',
      ticketsOf(account).flatMap(({ eventID, title, ticketNumberList }) =>
        eventID === Number(params.eventID) ? [`${title}: ${ticketNumberList.join(', ')}`] : [],
      ),
    ),
  ),
  operation('GET Member/SendVideoPurcahseEmail/:memberID/:videoID', ({ account, params }) =>
    sendPurchase(
      account,
      'Your video',
      videosOf(account).flatMap(({ postID, title }) => (postID === params.videoID ? [title] : [])),
    ),
  ),
  operation('GET Member/GetMemberDonationHistory/:memberID', ({ account }) => success(donationsOf(account))),
];
