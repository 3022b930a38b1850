import { RedeemCoinRate } from '../../models/wallet.model';

/** What one coin is worth in a region, whose last row counts; undefined where coins buy nothing. */
export function coinRateIn(regionID: number, rates: readonly RedeemCoinRate[]): number | undefined {
  return rates.filter((rate) => rate.regionID === regionID).at(-1)?.coin_price;
}
