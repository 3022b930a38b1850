/*
 * Runs `priceOfOrder` on a table of orders with delivery, vouchers and coins. Each case states
 * only the terms that differ from the usual ones and only the costs it checks.
 */
import { priceOfOrder, PriceTerms } from './order-price';

/**
 * At 3 per coin, goods for 1000 allow 10 percent, which is 100 or 33.33 coins. Those coins are
 * worth 99.99, so `discount` and `reduction` differ by a cent there. Sums between 1000 and 2000
 * belong to no bracket.
 */
const coinsRedeemPolicies = [
  { min_value: 500, max_value: 1000, percentage: 10 },
  { min_value: 2000, max_value: 5000, percentage: '20' },
];
const noCoins = { coins: 0, mydiscount: 0 };

interface Case {
  why: string;
  prices: number[];
  terms?: Partial<PriceTerms>;
  costs: Partial<ReturnType<typeof priceOfOrder>>;
}

// Delivery counts in `payable` but not in `totalPrice`: 400 less a voucher of 100 is 300, and 150
// for delivery makes 450. With 1.11 coins, 3.33 comes off, so 500 + 12 leaves 508.67.
it.each<Case>([
  {
    why: 'the delivery comes on top, and cents add up',
    prices: [10.1, 10.2],
    terms: { shipping_charges: 5 },
    costs: { totalSubPrice: 20.3, discount: 0, totalPrice: 20.3, payable: 25.3 },
  },
  {
    why: 'a voucher lowers the goods, not the delivery',
    prices: [400],
    terms: { shipping_charges: 150, voucher: { value: 100 } },
    costs: { totalSubPrice: 400, discount: 100, totalPrice: 300, payable: 450 },
  },
  {
    why: 'a voucher can be worth more than the goods',
    prices: [400],
    terms: { shipping_charges: 150, voucher: { value: 500 } },
    costs: { totalPrice: -100 },
  },
  {
    why: 'the rounded number of coins, which the payment names, costs the member no cent',
    prices: [400, 600],
    terms: { isCoinRedeem: true },
    costs: { coins: 33.33, mydiscount: 100, discount: 99.99, reduction: 100, totalPrice: 900 },
  },
  {
    why: 'a few coins take off what they are worth, to the cent',
    prices: [500],
    terms: { isCoinRedeem: true, mycoins: 1.11, shipping_charges: 12 },
    costs: { coins: 1.11, discount: 3.33, reduction: 3.33, payable: 508.67 },
  },
  {
    why: 'nobody uses more coins than they have',
    prices: [1000],
    terms: { isCoinRedeem: true, mycoins: 20 },
    costs: { coins: 20, mydiscount: 60, discount: 60, totalPrice: 940 },
  },
  {
    why: 'what is offered changes no price',
    prices: [1000],
    costs: { coins: 33.33, mydiscount: 100, discount: 0, totalPrice: 1000 },
  },
  {
    why: 'coins take the place of a voucher',
    prices: [1000],
    terms: { isCoinRedeem: true, mycoins: 20, voucher: { value: 500 } },
    costs: { discount: 60, totalPrice: 940 },
  },
  {
    why: 'a bracket begins with its lowest value, and its share may be a text',
    prices: [2000],
    terms: { mycoins: 1000 },
    costs: { coins: 133.33, mydiscount: 400 },
  },
  { why: 'it is just below the lowest bracket', prices: [499.99], costs: { ...noCoins } },
  {
    why: 'it lies between two brackets',
    prices: [1500],
    terms: { isCoinRedeem: true },
    costs: { ...noCoins, totalPrice: 1500 },
  },
  {
    why: 'coins have no price in the region',
    prices: [1000],
    terms: { isCoinRedeem: true, coinRate: undefined },
    costs: { ...noCoins, discount: 0, totalPrice: 1000 },
  },
])('of $prices: $why', ({ prices, terms, costs }) => {
  const lines = prices.map((unit_price) => ({ unit_price }));
  // The usual 100 coins cover the 33.33 of the first bracket, but not the 133.33 that 20 percent
  // of 2000 takes, so that case brings its own `mycoins`.
  const usual = { lines, shipping_charges: 0, isCoinRedeem: false, mycoins: 100, coinRate: 3, coinsRedeemPolicies };
  // The terms are spread last, so even an undefined `coinRate` replaces the usual 3.
  // `toMatchObject` ignores results that a case doesn't name.
  expect(priceOfOrder({ ...usual, ...terms })).toMatchObject(costs);
});
