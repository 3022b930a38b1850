import { MemberCartItem } from '../models/cart.model';
import { CheckedVoucher } from '../models/voucher.model';
import { CoinsRedeemPolicy } from '../models/wallet.model';

export interface PriceTerms {
  readonly lines: readonly Pick<MemberCartItem, 'unit_price'>[];
  readonly delivery: number;
  readonly voucher?: Pick<CheckedVoucher, 'value'> | undefined;
  /** The member pays with coins instead of a voucher. */
  readonly usesCoins: boolean;
  /** Those that the member has. */
  readonly coins: number;
  readonly coinRate: number | undefined;
  readonly brackets: readonly CoinsRedeemPolicy[];
}

/**
 * What an order costs. Coins lower the price by whole amounts of the currency, while the discount says to the cent what
 * they are worth. Nothing lowers the delivery charge.
 */
export function priceOfOrder(terms: PriceTerms) {
  const { lines, delivery, voucher, usesCoins, coinRate = 0 } = terms;
  const subTotal = toCents(lines.reduce((sum, { unit_price }) => sum + unit_price, 0));
  const offer = coinOffer(subTotal, terms);
  const discount = usesCoins ? toCents(offer.coins * coinRate) : (voucher?.value ?? 0);
  const total = toCents(subTotal - (usesCoins ? Math.round(discount) : discount));
  return { subTotal, offer, discount, total, payable: toCents(total + delivery) };
}

/** How many coins the member can use for goods of this price, and what is shown as their value. */
function coinOffer(subTotal: number, { coins, coinRate, brackets }: PriceTerms): { coins: number; value: number } {
  const bracket = brackets.find(({ min_value, max_value }) => min_value <= subTotal && subTotal <= max_value);
  if (!bracket || !coinRate) return { coins: 0, value: 0 };
  const value = Math.round((Number(bracket.percentage) / 100) * subTotal);
  const needed = toCents(value / coinRate);
  return needed > coins ? { coins, value: toCents(coins * coinRate) } : { coins: needed, value };
}

/** Without what binary fractions leave behind. */
function toCents(value: number): number {
  return Math.round(value * 100) / 100;
}
