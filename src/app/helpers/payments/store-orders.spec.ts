/*
 * Checks the way from cart lines to payable orders: lines are grouped by store, the ticked stores
 * become one order or a refusal, and that order is turned into the records for the payment. The
 * tests build their lines with one helper, which shares a running id.
 */
import { MemberCartItem } from '../../models/cart.model';
import { MemberShippingAddress } from '../../models/shipping.model';
import { groupByCartItems, orderFrom, ordersToPay } from './store-orders';

/**
 * Keeps the ids of the lines distinct across all tests, so that a `cart_item_id` points to one
 * line only.
 */
let lastLine = 0;

/**
 * Every store is called 'Corner', so only `communityId` separates them. `change` is spread last
 * and overrides the defaults.
 */
function line(communityId: number, change: Partial<MemberCartItem> = {}) {
  const store = { communityId, communityName: 'Corner', currency: 'Rs.', country_id: 167 };
  return { id: ++lastLine, member_cart_id: 9, unit_price: 100, ...store, ...change } as MemberCartItem;
}

const home = { id: 1, addressLine1: '7 Garden Lane', countryID: 167 } as MemberShippingAddress;

it('makes an order of each run of lines from one store, also next to another store of the same name', () => {
  // The first two lines make 100 + 50 = 150. Store 1 returns after store 2 and gets an order of
  // its own.
  const orders = groupByCartItems([line(1), line(1, { unit_price: 50 }), line(2), line(1)]);
  expect(orders.map(({ store_id, amount }) => [store_id, amount])).toEqual([
    [1, 150],
    [2, 100],
    [1, 100],
  ]);
});

const abroad = { currency: '$', country_id: 233 };

// The order of the checks matters: the first row has no ticked store either, yet the address is
// reported. `says` needs to be only a part of the message.
it.each([
  { why: 'there is no address, whatever else is missing', addresses: [], ticked: [], says: 'Please add address' },
  { why: 'the address has no first line', address: { ...home, addressLine1: '' }, says: 'Please select  address' },
  { why: 'the stores take different currencies', lines: [line(1), line(2, abroad)], says: 'Only items from the same' },
  { why: 'no store is ticked', ticked: [], says: 'Please select item(s) to proceed' },
  { why: 'the address lies in another country', lines: [line(2, abroad)], says: 'International order is not' },
])(
  'refuses an order when $why',
  ({ lines = [line(1), line(2)], ticked = [1, 2], addresses = [home], address = addresses[0], says }) => {
    // Grouping ticks every store, so the ticks are set anew here.
    const stores = groupByCartItems(lines).map((store) => ({ ...store, isChecked: ticked.includes(store.store_id) }));
    expect(() => orderFrom(stores, addresses, address)).toThrow(says);
  },
);

it('pays the ticked stores only, each with one delivery, at the charge of its own', () => {
  const [first, left, other, again] = groupByCartItems([line(1), line(2, abroad), line(3), line(1)]);
  if (!first || !left || !other || !again) throw new Error('There are four orders.');
  // The store with the other currency is unticked; ticked, it would make `orderFrom` refuse.
  const order = orderFrom([first, { ...left, isChecked: false }, other, again], [home], home);
  expect(order).toMatchObject({ currency: 'Rs.', countryID: 167 });

  // Store 1 has two orders, and only the first bears the 150. Store 3 has no charge listed and
  // gets 0.
  const orders = ordersToPay(order, 5001, [{ store_id: 1, charges: 150 }]);
  expect(orders).toMatchObject([
    { store_id: 1, shipping_price: 150, member_id: 5001, member_cart_id: 9 },
    { store_id: 3, shipping_price: 0, member_shipping_address_id: 1 },
    { store_id: 1, shipping_price: 0 },
  ]);
  expect(orders[0]?.purchase_order_items).toMatchObject([
    { cart_item_id: first.purchase_order_items[0]?.id, status_id: 6 },
  ]);
});
