import { MemberCartItem } from '../../models/cart.model';
import { CheckedVoucher } from '../../models/voucher.model';
import { CoinsRedeemPolicy } from '../../models/wallet.model';
import { toCents } from './to-cents';

export interface PriceTerms {
  readonly lines: readonly Pick<MemberCartItem, 'unit_price'>[];
  readonly shipping_charges: number;
  readonly voucher?: Pick<CheckedVoucher, 'value'> | undefined;
  /** The member pays with coins instead of a voucher. */
  readonly isCoinRedeem: boolean;
  readonly mycoins: number;
  readonly coinRate: number | undefined;
  readonly coinsRedeemPolicies: readonly CoinsRedeemPolicy[];
}

/**
 * What an order costs. `totalPrice` is the price of the goods after the `reduction`. `payable` adds the delivery, which is never
 * reduced. The payment has a `discount`, computed from the rounded number of coins: it can differ from the reduction by a cent.
 */
export function priceOfOrder(terms: PriceTerms) {
  const { lines, shipping_charges, voucher, isCoinRedeem, coinRate = 0 } = terms;
  const totalSubPrice = toCents(lines.reduce((sum, { unit_price }) => sum + unit_price, 0));
  const offer = coinOffer(totalSubPrice, terms);
  const value = voucher?.value ?? 0;
  const discount = isCoinRedeem ? toCents(offer.coins * coinRate) : value;
  const reduction = isCoinRedeem ? offer.mydiscount : value;
  const totalPrice = toCents(totalSubPrice - reduction);
  return { ...offer, totalSubPrice, discount, reduction, totalPrice, payable: toCents(totalPrice + shipping_charges) };
}

/** The coins that the member can use for goods of this price, and what is shown as their value. */
function coinOffer(price: number, { mycoins, coinRate, coinsRedeemPolicies }: PriceTerms) {
  const policy = coinsRedeemPolicies.find(({ min_value, max_value }) => min_value <= price && price <= max_value);
  if (!policy || !coinRate) return { coins: 0, mydiscount: 0 };
  const mydiscount = Math.round((Number(policy.percentage) / 100) * price);
  const coins = toCents(mydiscount / coinRate);
  return coins > mycoins ? { coins: mycoins, mydiscount: toCents(mycoins * coinRate) } : { coins, mydiscount };
}
