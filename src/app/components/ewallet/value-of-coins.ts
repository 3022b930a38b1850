import { coinRateIn } from '../../helpers/payments/coin-rate';
import { RedeemCoinRate } from '../../models/wallet.model';

/** What coins are worth in the member's region; "0" while no rate is known. */
export function valueOfCoins(coins: number | undefined, rates: readonly RedeemCoinRate[], region: number): string {
  const rate = coinRateIn(region, rates);
  return coins === undefined || rate === undefined ? '0' : (coins * rate).toFixed(2);
}
