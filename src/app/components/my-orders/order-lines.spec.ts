/*
 * Checks `linesOf` with variations of one sample order, and `money` with a sum that binary
 * fractions distort.
 */
import { PurchaseOrderHead, StoreOrder } from '../../models/order.model';
import { linesOf, money } from './order-lines';

const purchase_orders = [{ currency: 'Rs.', shippingAddress: '7 Garden Lane' } as StoreOrder];
/**
 * The price is the amount with the discount added back: 900 + 100 gives the 'Rs. 1000' of the
 * first case.
 */
const order = { total: 1050, amount: 900, discount: 100, shipping: 150, serviceName: 'Card', purchase_orders };
const names = ['Collected Amount:', 'Price:', 'Discount:', 'Shipping:', 'Service Name:', 'Shipping Address:'];

it.each([
  { change: {}, values: ['Rs. 1050', 'Rs. 1000', 'Rs. 100', 'Rs. 150', 'Card', '7 Garden Lane'], why: 'all is known' },
  {
    change: { amount: '900.5', discount: '0', shipping: null },
    values: ['Rs. 1050', 'Rs. 900.5', '', '', 'Card', '7 Garden Lane'],
    why: 'amounts may be texts, and those of nothing are left out',
  },
  {
    change: { total: '1,050/-', discount: undefined },
    values: ['Rs. 1,050/-', 'Rs. 900', '', 'Rs. 150', 'Card', '7 Garden Lane'],
    why: 'an amount that was typed in by hand stays as it is',
  },
  { change: { purchase_orders: null }, values: ['', '', '', '', 'Card'], why: 'no store knows the currency' },
])('lists $values: $why', ({ change, values }) => {
  // Values and labels are paired by position. The last case lists five values, so it expects the
  // address line to be missing altogether, not empty.
  const lines = linesOf({ ...order, ...change } as unknown as PurchaseOrderHead);
  expect(lines).toEqual(values.map((value, at) => ({ label: names[at], value })));
});

// Plain addition gives 0.30000000000000004 here. The second amount is a text, so the case also
// shows that texts are added as numbers and not joined.
it('adds up money without the traces of binary fractions', () => {
  expect(money('$', 0.1, '0.2')).toBe('$ 0.3');
});
