/*
 * Checks how a payment is recognised in the member's history: an order by its sum, goods and
 * status, a donation by the sum in its sentence.
 */
import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { PurchaseOrderHead } from '../../models/order.model';
import { isOrderOf, namesSum } from './arrived';

const order = { total: 650.1, purchase_orders: [{ purchase_order_items: [{ product_id: 7 }, { product_id: 8 }] }] };

it.each([
  { listed: order, isIt: true, why: 'the same sum for the same goods' },
  { listed: { ...order, total: 650 }, isIt: false, why: 'another sum' },
  {
    listed: { total: 650.1, purchase_orders: [{ purchase_order_items: [{ product_id: 8 }] }] },
    isIt: false,
    why: 'other goods',
  },
  {
    listed: { total: '650.10', purchase_orders: [{}] },
    isIt: true,
    why: 'the same sum, for goods that are not listed',
  },
  { listed: { ...order, status_id: eMarketplacestatus.Rejected }, isIt: false, why: 'it was rejected' },
  { listed: { total: 650.1, purchase_orders: null }, isIt: false, why: 'it was never placed' },
])('takes an order for the one that got no answer: $isIt, $why', ({ listed, isIt }) => {
  // The goods are named as `isOrderOf` builds them from `product_id`. Only product 7 is asked for,
  // so the further product 8 in `order` does no harm.
  expect(isOrderOf(['product 7'], 500.1 + 150)(listed as unknown as PurchaseOrderHead)).toBe(isIt);
});

it.each([
  { sentence: 'You donated Rs. 1,250.00 to Helping Hands.', names: true },
  { sentence: 'You donated Rs. 1250 to Helping Hands', names: true },
  { sentence: 'You donated Rs. 12500.', names: false },
])('finds the sum in "$sentence": $names', ({ sentence, names }) => {
  // Commas are dropped and figures are read whole: '1,250.00' gives 1250, but '12500' stays
  // another sum.
  expect(namesSum(sentence, 1250)).toBe(names);
});
