import type { MemberCartItem, MemberCartLogItem } from '../../src/app/models/cart.model.ts';
import { eMarketplacestatus } from '../../src/app/models/marketplace-status.model.ts';
import type { MemberShippingAddress } from '../../src/app/models/shipping.model.ts';
import type { Account } from './accounts.ts';
import { countryOfChannel } from './channels.ts';
import { whereIs } from './countries.ts';
import { available, findProduct, type Product, take } from './products.ts';
import { settledMember } from './ready-made.ts';

/** A line as the back end keeps it: the prices are its own. */
export type CartLine = MemberCartItem & { id: number; product: Product };

interface Cart {
  readonly id: number;
  /** Their units are set aside. */
  lines: CartLine[];
  /** The one purchase that is about to be paid on the payment page for iOS. */
  direct: CartLine[];
  totals?: MemberCartLogItem;
  addresses: Required<MemberShippingAddress>[];
}

const carts = new Map<Account, Cart>();
let lastCart = 600_000;
let lastLine = 610_000;
let lastAddress = 650_000;

export function cartOf(account: Account): Cart {
  const cart = carts.get(account) ?? { id: ++lastCart, lines: [], direct: [], addresses: [] };
  carts.set(account, cart);
  return cart;
}

/** A line for the wanted product, or how many units are left when they don't suffice. */
export function lineFor(
  cart: Cart,
  wanted: Partial<MemberCartItem> & Pick<MemberCartItem, 'product_id' | 'quantity'>,
): CartLine | number {
  const product = findProduct(wanted.product_id);
  const left = product ? available(product) : 0;
  if (!product || wanted.quantity < 1 || wanted.quantity > left) return left;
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
    unit_price: product.price * wanted.quantity,
    currency: product.currency,
    country_id: countryOfChannel(product.communityID),
    communityId: product.communityID,
    communityName: product.storeName,
  };
}

export function addToCart(cart: Cart, wanted: Parameters<typeof lineFor>[1]): CartLine | number {
  const line = lineFor(cart, wanted);
  if (typeof line === 'number') return line;
  take(line.product, line.quantity);
  cart.lines.push(line);
  return line;
}

export function removeFromCart(cart: Cart, id: number): void {
  const line = cart.lines.find((candidate) => candidate.id === id);
  if (!line) return;
  take(line.product, -line.quantity);
  cart.lines = cart.lines.filter((candidate) => candidate !== line);
}

export function saveAddress(cart: Cart, account: Account, given: MemberShippingAddress): MemberShippingAddress {
  const known = cart.addresses.find(({ id }) => id === given.id);
  const names = { addressLine2: '', zipCode: '', countryName: '', stateName: '', cityName: '' };
  const address = {
    ...names,
    ...known,
    ...given,
    memberID: account.user.memberInfo.id,
    id: known?.id ?? ++lastAddress,
  };
  const others = cart.addresses.filter((other) => other !== known);
  cart.addresses = address.isActive ? [address, ...others] : others;
  return address;
}

for (const [at, product_id] of [300_006, 300_007, 300_009].entries()) {
  addToCart(cartOf(settledMember), { product_id, quantity: 1 + (at % 2) });
}
for (const place of [
  { ...whereIs(3), zipCode: '75600', phone: '03007654321', addressLine1: 'Office 12, Clifton Arcade' },
  { ...whereIs(1), zipCode: '54000', phone: '03001234567', addressLine1: '7 Garden Lane' },
]) {
  saveAddress(cartOf(settledMember), settledMember, { ...place, name: 'Amina Khan', memberID: 0, isActive: true });
}
