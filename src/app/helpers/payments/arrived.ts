import { map, OperatorFunction, pipe } from 'rxjs';

import { eMarketplacestatus as Status } from '../../models/marketplace-status.model';
import { PurchaseOrderHead } from '../../models/order.model';
import { Reply } from '../../models/reply.model';
import { noneIfRefused } from '../accepted';
import { toCents } from './to-cents';

/**
 * Leaves only those rows of the member's history that look like a certain payment. So the app can find out whether a payment
 * without an answer has arrived.
 */
export function onlyLike<Row>(isLike: (row: Row) => boolean): OperatorFunction<Reply<Row[] | null>, Reply<Row[]>> {
  return pipe(
    noneIfRefused('warning'),
    map((reply) => ({ ...reply, data: (reply.data ?? []).filter(isLike) })),
  );
}

/** Some rows list their amounts as texts. */
export const isSum = (listed: number | string, sum: number) => toCents(Number(listed)) === toCents(sum);

/** Whether an order has this sum and all these goods. If the list of orders doesn't name its goods, the sum decides. */
export function isOrderOf(things: readonly string[], sum: number) {
  return ({ total, purchase_orders, status_id }: PurchaseOrderHead): boolean => {
    if (status_id === Status.Cancelled || status_id === Status.Rejected) return false;
    if (!purchase_orders?.length || !isSum(total, sum)) return false;
    const items = purchase_orders.flatMap(({ purchase_order_items }) => purchase_order_items ?? []);
    const names = items.map(({ product_id }) => `product ${product_id}`);
    return !items.length || things.every((thing) => names.includes(thing));
  };
}

/** Whether the sentence for a donation has this sum: "You donated Rs. 1,250.00 to Helping Hands." */
export function namesSum(sentence: string, sum: number): boolean {
  const figures = sentence.match(/\d[\d,]*(\.\d+)?/g) ?? [];
  return figures.some((figure) => isSum(figure.replaceAll(',', ''), sum));
}
