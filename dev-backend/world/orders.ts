/*
 * Turns cart lines into orders, which are kept in memory. linesToPay finds the lines of a payment
 * and discountProblem checks its coins and voucher, each answering with a text if something is
 * wrong; placeOrder itself checks neither. It settles the stock, the cart and the wallet, then
 * builds a record with one part for each store. The order also keeps what cancelOrder needs to
 * give everything back. At loading, sample orders and one review are made for settledMember.
 */
import { toCents } from '../../src/app/helpers/payments/to-cents.ts';
import type { MarketPlacePayment } from '../../src/app/models/cart.model.ts';
import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import type { PurchaseOrderHead, StoreOrder, StoreOrderItem } from '../../src/app/models/order.model.ts';
import { type Account, findAccount } from './accounts.ts';
import { type CartLine, cartOf, lineFor } from './carts.ts';
import { findChannel } from './channels.ts';
import { PAKISTAN } from './countries.ts';
import { findSession } from './live-sessions.ts';
import { fromNow, fullName, pick } from './people.ts';
import { available, findProduct, productsIn, take } from './products.ts';
import { settledMember } from './ready-made.ts';
import { addReview } from './reviews.ts';
import { coinRates, voucherCodes, walletOf } from './wallets.ts';

/** The status of orders that are on their way. The app has no name for this number. */
const SENT = 21;

/** Coins have two decimals. So their value can differ by a cent from the discount that they stand for. */
export const ROUNDING = 0.01;

export const statusTexts: Record<number, string> = {
  [Status.Verified]: 'Verified',
  [Status.UnconfirmedPayment]: 'Unconfirmed Payment',
  [Status.Rejected]: 'Rejected',
  [Status.Booked]: 'Booked',
  [Status.Paid]: 'Paid',
  [Status.Delievered]: 'Delivered',
  [Status.Cancelled]: 'Cancelled',
  [SENT]: 'On its way',
};

/**
 * The part of an order that belongs to one store. Its items are required here, so itemsOf can read
 * them without a check.
 */
interface Delivery extends StoreOrder {
  purchase_order_items: StoreOrderItem[];
}

interface OrderRecord extends PurchaseOrderHead {
  purchase_orders: Delivery[];
}

/**
 * Beside the record, an order remembers the lines, coins and voucher it used, because cancelOrder
 * returns exactly these.
 */
interface Order {
  /** The record that the app gets. */
  readonly record: OrderRecord;
  readonly account: Account;
  readonly lines: CartLine[];
  readonly coins: number;
  readonly voucherID: number | undefined;
}

/** Newest first. */
const orders: Order[] = [];
/**
 * Accounts are compared as objects, not by id. The result is a new array that keeps the newest
 * first.
 */
export const ordersOf = (account: Account) => orders.filter((order) => order.account === account);

export const itemsOf = ({ record }: Order) => record.purchase_orders.flatMap((part) => part.purchase_order_items);

let lastOrder = 400_000;
let lastItem = 450_000;

/** The lines that a payment is for. If they can't be bought, it answers why. */
export function linesToPay(account: Account, { purchase_orders }: MarketPlacePayment, direct: boolean) {
  // The cast checks nothing at run time. These items only serve to look up a line in the cart or
  // to make one with lineFor; they are never used as lines themselves.
  const wanted = purchase_orders.flatMap((order) => order.purchase_order_items as CartLine[]);
  if (!wanted.length) return 'There is nothing to pay.';
  const cart = cartOf(account);
  const lines: CartLine[] = [];
  for (const item of wanted) {
    // A product that is bought at once has no line in the cart, and its units are not reserved yet.
    const line = direct ? lineFor(cart, item) : cart.lines.find(({ id }) => id === item.cart_item_id);
    // One missing line turns down the whole payment, so no order is placed for just a part of it.
    if (line === undefined) return 'Some of these products are no longer in your cart.';
    // A number instead of a line is the count of units that are left, when there are fewer than
    // wanted.
    if (typeof line === 'number') return `Only ${line} of "${findProduct(item.product_id)?.name ?? 'this'}" are left.`;
    lines.push(line);
  }
  return lines;
}

/** Answers why the coins or the voucher can't be used, or undefined if they can. */
export function discountProblem(account: Account, payment: MarketPlacePayment): string | undefined {
  const { coins = 0, voucher_id, discount = 0 } = payment;
  const { balance, usedVouchers } = walletOf(account);
  // A voucher counts only if it is known, not on hold and not used by this member. Without a
  // voucher_id nothing is found, which is no problem in itself.
  const voucher = voucherCodes.find(({ id, on_hold }) => id === voucher_id && !on_hold && !usedVouchers.has(id));
  if (voucher_id !== undefined && !voucher) return 'This voucher can’t be used any more.';
  if (coins < 0 || coins > balance.coins) return 'You do not have enough coins.';
  const coinRate = coinRates.find(({ regionID }) => regionID === account.user.memberInfo.regionID);
  // A voucher takes the place of the coins and isn't added to them: with a voucher of 200, the
  // coins grant nothing more. In a region without a rate, coins are worth 0.
  const granted = voucher?.value ?? coins * (coinRate?.coin_price ?? 0);
  // If the coins are worth 99.995, a discount of 100 passes, as it is below 100.005, but 100.02 is
  // refused. A smaller discount than granted is fine.
  return discount > granted + ROUNDING ? 'This discount is not granted.' : undefined;
}

/**
 * Expects lines that can be bought and a discount that is granted. All changes to the stock, the
 * cart and the wallet happen before the record is built.
 */
export function placeOrder(
  account: Account,
  lines: CartLine[],
  payment: MarketPlacePayment,
  { serviceName, status_id }: Pick<PurchaseOrderHead, 'serviceName' | 'status_id'>,
): Order {
  const { discount = 0, shipping = 0, coins = 0, voucher_id } = payment;
  const cart = cartOf(account);
  const wallet = walletOf(account);
  // The units of lines in the cart are already reserved, so only other lines take from the stock.
  // This set must be made before the cart loses the lines, or their units would be taken twice.
  const aside = new Set(cart.lines);
  for (const line of lines) if (!aside.has(line)) take(line.product, line.quantity);
  cart.lines = cart.lines.filter((line) => !lines.includes(line));
  // Lines for buying at once go by product, not by line: all of them go whose product is in this
  // order.
  cart.direct = cart.direct.filter(({ product }) => lines.every((line) => line.product !== product));
  wallet.balance.coins -= coins;
  if (voucher_id !== undefined) wallet.usedVouchers.add(voucher_id);

  const id = ++lastOrder;
  // The address may be missing or unknown. Then the parts get an empty shippingAddress, and the
  // order is placed all the same.
  const address = cart.addresses.find((candidate) => candidate.id === payment.address_id);
  const price = sumOf(lines);
  const common = { purchase_order_number: `LM${id}`, serviceName, status_id, status: statusTexts[status_id] ?? '' };
  // For lines of 600 and 400 from two stores, a discount of 100 and shipping of 150, the amount is
  // 900 and the total 1050. The parts have the amounts 500 and 400, which add up to 900 again, and
  // the first one bears the shipping.
  const record: OrderRecord = {
    ...common,
    id,
    amount: toCents(price - discount),
    discount,
    shipping,
    total: toCents(price - discount + shipping),
    purchase_orders: [...new Set(lines.map(({ communityId }) => communityId))].map((storeID, at): Delivery => {
      // The set keeps the stores in the order in which they first appear, so part 0 belongs to the
      // store of the first line.
      const own = lines.filter(({ communityId }) => communityId === storeID);
      const amount = sumOf(own);
      // The whole discount is on the part of the first store.
      const reduction = at ? 0 : discount;
      return {
        ...common,
        head_id: id,
        store_id: storeID,
        communityName: findChannel(storeID)?.record.name ?? '',
        channel_logo: findChannel(storeID)?.record.logo ?? '',
        currency: own[0]?.currency ?? '',
        shippingAddress: address ? `${address.name}, ${address.addressLine1}, ${address.cityName}` : '',
        amount: toCents(amount - reduction),
        discount: reduction,
        shipping: at ? 0 : shipping,
        purchase_order_items: own.map(({ product, quantity, currency }) => ({
          id: ++lastItem,
          product_id: product.id,
          productName: product.name,
          brand: product.brand,
          image: product.image,
          size: product.size,
          quantity,
          unit_price: product.price,
          currency: currency ?? '',
          date_created: new Date().toISOString(),
          is_review: false,
          product,
        })),
      };
    }),
  };
  const order: Order = { record, account, lines, coins, voucherID: voucher_id };
  // Adding at the front is what keeps the list newest first.
  orders.unshift(order);
  return order;
}

/**
 * As a constant, this must be set before the sample orders below are placed. placeOrder can stand
 * above it because it reads it only when called. No lines give 0.
 */
const sumOf = (lines: CartLine[]) => toCents(lines.reduce((sum, { unit_price }) => sum + unit_price, 0));

export function moveOrder({ record }: Order, status_id: number): void {
  // The head and each part have their own status, so they must change together.
  for (const part of [record, ...record.purchase_orders]) {
    part.status_id = status_id;
    part.status = statusTexts[status_id] ?? '';
  }
}

/** Cancels an order: its products are for sale again, and the member gets back the coins and the voucher. */
export function cancelOrder(order: Order): void {
  // The present status isn't looked at, and each call gives back units and coins, so an order is
  // to be cancelled only once.
  const { balance, usedVouchers } = walletOf(order.account);
  // A negative quantity reverses take: after 3 units were sold, -3 puts them back.
  for (const { product, quantity } of order.lines) take(product, -quantity);
  balance.coins += order.coins;
  if (order.voucherID !== undefined) usedVouchers.delete(order.voucherID);
  moveOrder(order, Status.Cancelled);
}

interface Placed extends Pick<PurchaseOrderHead, 'serviceName' | 'status_id'> {
  readonly accountID: number;
  readonly product_ids: number[];
}

/** Lets scripts place an order of a member, with one unit of each product. */
export function orderFor({ accountID, product_ids, serviceName, status_id }: Placed): PurchaseOrderHead | undefined {
  const account = findAccount(({ user }) => user.id === accountID);
  if (!account) return undefined;
  const lines = product_ids.map((product_id) => lineFor(cartOf(account), { product_id, quantity: 1 }));
  // The lists can stay empty, because placeOrder gets its lines separately and reads only the
  // sums, the coins, the voucher and the address from a payment.
  const payment = { shipping: 150, purchase_orders: [], marketPlacePaymentDetail: [], MarketPlacePaymentDetail: [] };
  // Products without enough stock are left out silently, so the order can have fewer lines than
  // asked for, or none.
  const inStock = lines.filter((line) => typeof line !== 'number');
  return placeOrder(account, inStock, payment, { serviceName, status_id }).record;
}

const { Delievered, Cancelled, Rejected, Paid, Booked, UnconfirmedPayment } = Status;
/**
 * Oldest first, as each placed order goes to the front of the list.
 */
const past = [Delievered, Cancelled, Delievered, Rejected, Paid, SENT, Booked, Paid, UnconfirmedPayment];
const stock = productsIn(PAKISTAN).filter((product) => available(product) > 5);
// The tenth order, an unconfirmed payment, is added here so that it can be told by its position
// and gets Easypaisa as its service.
for (const [at, status_id] of [...past, UnconfirmedPayment].entries()) {
  const cart = cartOf(settledMember);
  // The orders have three, two and one lines in turn: order 0 takes positions 0, 7 and 8, order 1
  // takes 10 and 11, and order 2 only 14.
  const lines = [at * 3, at * 3 + 7, at * 3 + 8]
    .slice(at % 3)
    .map((position) => {
      const { id: product_id, liveSessionID } = pick(stock, position);
      // Some products were bought in a live sale.
      const live_session_id = findSession(liveSessionID)?.id ?? 0;
      // Even positions buy one unit, odd ones two. As the stock shrinks from order to order,
      // lineFor can still answer with a number, which the filter drops.
      return lineFor(cart, { product_id, quantity: 1 + (position % 2), live_session_id });
    })
    .filter((line) => typeof line !== 'number');
  const payment = { shipping: 150, discount: at % 2 ? 100 : 0, address_id: cart.addresses[0]?.id };
  const serviceName = at === past.length ? 'Easypaisa' : pick(['Bank card', 'JazzCash', 'Cash on delivery'], at);
  const order = placeOrder(settledMember, lines, payment as MarketPlacePayment, { serviceName, status_id });
  // The orders lie nine days apart: the oldest is 90 days old, the newest 9.
  for (const item of itemsOf(order)) item.date_created = fromNow(-24 * 9 * (past.length + 1 - at));
}

// The member has already reviewed one of the paid products.
const [delivery] =
  ordersOf(settledMember).find(({ record }) => record.status_id === Paid)?.record.purchase_orders ?? [];
const [item] = delivery?.purchase_order_items ?? [];
// There is nothing to review if no paid order was found or its lines were all dropped.
if (delivery && item) {
  const { memberInfo } = settledMember.user;
  // The item is the one in the order's record, not a copy, so the order shows that it has been
  // reviewed.
  item.is_review = true;
  addReview({
    member_id: memberInfo.id,
    member_name: fullName(memberInfo),
    profile_image: memberInfo.profileImage,
    channel_id: delivery.store_id,
    product_id: item.product_id,
    po_item_id: item.id,
    rating: 4,
    review: 'Does what it should, and looks good doing it.',
    review_images: [item.image, ''].map((url) => ({ url, is_active: true })),
  });
}
