import { map, OperatorFunction, pipe } from 'rxjs';

import { eMarketplacestatus as Status } from '../../models/marketplace-status.model';
import { PurchaseOrderHead } from '../../models/order.model';
import { Reply } from '../../models/reply.model';
import { noneIfRefused } from '../accepted';
import { toCents } from './to-cents';

/** Leaves only those rows of a member's history that look like a payment: so it is found there if it gets no answer. */
export function onlyLike<Row>(isLike: (row: Row) => boolean): OperatorFunction<Reply<Row[] | null>, Reply<Row[]>> {
  return pipe(
    noneIfRefused('warning'),
    map((reply) => ({ ...reply, data: (reply.data ?? []).filter(isLike) })),
  );
}

/** Some rows list their amounts as texts. */
export const isSum = (listed: number | string, sum: number) => toCents(Number(listed)) === toCents(sum);

/** An order of this sum, with all these goods in it, as far as the list of orders names them. */
export function isOrderOf(things: readonly string[], sum: number) {
  return ({ total, purchase_orders, status_id }: PurchaseOrderHead): boolean => {
    if (status_id === Status.Cancelled || status_id === Status.Rejected) return false;
    if (!purchase_orders?.length || !isSum(total, sum)) return false;
    const items = purchase_orders.flatMap(({ purchase_order_items }) => purchase_order_items ?? []);
    const names = items.map(({ product_id }) => `product ${product_id}`);
    return !items.length || things.every((thing) => names.includes(thing));
  };
}

/** Donations are listed in sentences: "You donated Rs. 1,250.00 to Helping Hands." */
export function namesSum(sentence: string, sum: number): boolean {
  const figures = sentence.match(/\d[\d,]*(\.\d+)?/g) ?? [];
  return figures.some((figure) => isSum(figure.replaceAll(',', ''), sum));
}
