/*
 * Checks valueOfCoins against a table of coins and prices for one region.
 */
import { valueOfCoins } from './value-of-coins';

it.each([
  { coins: 100, prices: [0.5, 0.25], value: '25.00', why: 'the last price of the region counts' },
  { coins: 0, prices: [0.5], value: '0.00', why: 'no coins are worth nothing' },
  { coins: 100, prices: [], value: '0', why: 'the region has no price' },
  { coins: undefined, prices: [0.5], value: '0', why: 'the coins are not known yet' },
])('$coins coins are worth $value: $why', ({ coins, prices, value }) => {
  // The other region's price comes last: taking it by mistake would make 100 coins worth '900.00'.
  const rates = [...prices.map((coin_price) => ({ regionID: 167, coin_price })), { regionID: 233, coin_price: 9 }];
  expect(valueOfCoins(coins, rates, 167)).toBe(value);
});
