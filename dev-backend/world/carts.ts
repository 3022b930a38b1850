/*
 * Keeps one cart for each account, with its reserved lines, direct purchases and addresses.
 * `lineFor` checks the stock and prices a line, `addToCart` then reserves the units, and
 * `removeFromCart` gives them back. Loading the module also fills a few carts and address lists.
 * That code looks members up by name, so the import for its effect alone stands first and has run
 * by then.
 */
import './ready-made.ts';

import { toCents } from '../../src/app/helpers/payments/to-cents.ts';
import type { MemberCartItem, MemberCartLogItem } from '../../src/app/models/cart.model.ts';
import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import { eMarketplacestatus } from '../../src/app/models/marketplace-status.model.ts';
import type { MemberShippingAddress } from '../../src/app/models/shipping.model.ts';
import { type Account, findAccount } from './accounts.ts';
import { countryOfChannel } from './channels.ts';
import { whereIs } from './countries.ts';
import { liveSessions } from './live-sessions.ts';
import { available, findProduct, type Product, take } from './products.ts';

/** A line of a cart, as the back end stores it: with its own prices. */
export type CartLine = MemberCartItem & { id: number; product: Product };

interface Cart {
  readonly id: number;
  /** The units of these lines are reserved. */
  lines: CartLine[];
  /** Products that are bought at once, and about to be paid on the payment page for iOS. */
  direct: CartLine[];
  totals?: MemberCartLogItem;
  addresses: Required<MemberShippingAddress>[];
}

/**
 * The key is the account object itself, not its id, so callers must pass the stored account and
 * not a copy.
 */
const carts = new Map<Account, Cart>();
/**
 * Carts, lines and addresses count up from separate starting points: their first ids are 600001,
 * 610001 and 650001.
 */
let lastCart = 600_000;
let lastLine = 610_000;
let lastAddress = 650_000;

/**
 * Creates the cart at the first call and returns the same object afterwards, so changes made by a
 * caller persist.
 */
export function cartOf(account: Account): Cart {
  const cart = carts.get(account) ?? { id: ++lastCart, lines: [], direct: [], addresses: [] };
  carts.set(account, cart);
  return cart;
}

/**
 * This is the cost of the whole quantity. Lines store it as `unit_price`, so it must not be
 * multiplied by the quantity again.
 */
const costOf = ({ price }: Product, quantity: number) => toCents(price * quantity);

/** Makes a line for the product. If there are not enough units, it answers how many are left. */
export function lineFor(
  cart: Cart,
  wanted: Partial<MemberCartItem> & Pick<MemberCartItem, 'product_id' | 'quantity'>,
): CartLine | number {
  const product = findProduct(wanted.product_id);
  const left = product ? available(product) : 0;
  // With 2 units left, a wish for 3 answers 2. An unknown product answers 0. A quantity below 1 is
  // also refused, with the number of units left.
  if (!product || wanted.quantity < 1 || wanted.quantity > left) return left;
  // What stands before `...wanted` is a default that the caller may replace. What follows it, such
  // as the id, the price and the currency, is set here whatever the caller sent.
  return {
    discount: 0,
    uom: '',
    is_active: true,
    live_session_id: 0,
    session_id: '',
    status_id: eMarketplacestatus.Booked,
    ...wanted,
    id: ++lastLine,
    member_cart_id: cart.id,
    product,
    productParentID: product.parentID,
    unit_price: costOf(product, wanted.quantity),
    currency: product.currency,
    country_id: countryOfChannel(product.communityID),
    communityId: product.communityID,
    communityName: product.storeName,
  };
}

/** Products that are bought at once have their current price. */
export const directLines = ({ direct }: Cart) =>
  direct.map((line) => ({ ...line, unit_price: costOf(line.product, line.quantity) }));

export function addToCart(cart: Cart, wanted: Parameters<typeof lineFor>[1]): CartLine | number {
  const line = lineFor(cart, wanted);
  if (typeof line === 'number') return line;
  // Reserving comes after the check, with nothing awaited in between, so no other request can take
  // the units meanwhile.
  take(line.product, line.quantity);
  cart.lines.push(line);
  return line;
}

export function removeFromCart(cart: Cart, id: number): void {
  const line = cart.lines.find((candidate) => candidate.id === id);
  // Without this return, removing a line twice would give its units back twice.
  if (!line) return;
  // Taking a negative quantity returns the units to the stock.
  take(line.product, -line.quantity);
  cart.lines = cart.lines.filter((candidate) => candidate !== line);
}

export function saveAddress(cart: Cart, account: Account, given: MemberShippingAddress): MemberShippingAddress {
  const known = cart.addresses.find(({ id }) => id === given.id);
  const names = { addressLine2: '', zipCode: '', countryName: '', stateName: '', cityName: '' };
  // Later spreads win: empty names first, then the saved address, then the given fields. An update
  // can thus be partial. The member and the id are set last; an id that this cart does not know is
  // replaced by a new one.
  const address = {
    ...names,
    ...known,
    ...given,
    memberID: account.user.memberInfo.id,
    id: known?.id ?? ++lastAddress,
  };
  const others = cart.addresses.filter((other) => other !== known);
  // A saved address moves to the front. One that is not active is dropped from the list, which is
  // how an address is deleted.
  cart.addresses = address.isActive ? [address, ...others] : others;
  return address;
}

/** The carts of the ready-made members. Some products were added in a live sale. */
const wishes: [userName: string, products: [id: number, quantity: number, session?: LiveSessionModel][]][] = [
  [
    'amina',
    [
      [300_007, 1],
      [300_010, 1, liveSessions.find(({ mode, community_id }) => mode === 'Live' && community_id === 20_002)],
      [300_008, 2],
    ],
  ],
  // The store of the last product takes dollars.
  [
    'george',
    [
      [300_020, 2],
      [300_025, 1],
      [300_035, 1],
    ],
  ],
  ['ines', [[300_036, 2]]],
];
for (const [userName, products] of wishes) {
  const account = findAccount(({ user }) => user.userName === userName);
  if (!account) continue;
  for (const [product_id, quantity, session] of products) {
    // Without a session this stays undefined, and spreading it adds nothing, so the line keeps the
    // defaults of `lineFor`.
    const sale = session && { live_session_id: session.id, session_id: session.session_id };
    addToCart(cartOf(account), { product_id, quantity, ...sale });
  }
}

/**
 * As `saveAddress` puts the newest in front, the last row of a member comes first in the cart. The
 * member with three rows sees Home, then Office, then the first row.
 */
const addresses = [
  ['amina', 'Aunt Sara', 5, '10001', '2125550137', '88 Greenwich Street, Apartment 4B'],
  ['amina', 'Office', 3, '75600', '03007654321', 'Office 12, Clifton Arcade'],
  ['amina', 'Home', 1, '54000', '03001234567', '7 Garden Lane'],
  ['george', 'Home', 1, '', '03335550110', 'House 21, Street 4, Model Town'],
  ['ines', 'Home', 4, '90012', '2135550188', '510 Hill Street'],
] as const;
for (const [userName, name, cityID, zipCode, phone, addressLine1] of addresses) {
  const account = findAccount(({ user }) => user.userName === userName);
  // The 0 is there for the type; `saveAddress` puts in the real member id.
  const address = { ...whereIs(cityID), name, zipCode, phone, addressLine1, memberID: 0, isActive: true };
  if (account) saveAddress(cartOf(account), account, address);
}
