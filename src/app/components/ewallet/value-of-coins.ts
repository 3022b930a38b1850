import { RedeemCoinRate } from '../../models/wallet.model';

/** What coins are worth in the member's region, whose last row counts; "0" while no rate is known. */
export function valueOfCoins(coins: number | undefined, rates: readonly RedeemCoinRate[], region: number): string {
  const rate = rates.filter(({ regionID }) => regionID === region).at(-1)?.coin_price;
  return coins === undefined || rate === undefined ? '0' : (coins * rate).toFixed(2);
}
