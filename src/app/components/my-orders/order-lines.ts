import { toCents } from '../../helpers/payments/to-cents';
import { eMarketplacestatus as Status } from '../../models/marketplace-status.model';
import { PurchaseOrderHead } from '../../models/order.model';

/** Some orders list their amounts as texts. */
type Amount = number | string;

/** The sum of the amounts. Those that can't be read as numbers show as they came. */
export function money(currency: string | null, ...amounts: (Amount | null | undefined)[]): string {
  const total = amounts.reduce<number>((sum, amount) => sum + Number(amount ?? 0), 0);
  return `${currency ?? ''} ${Number.isNaN(total) ? amounts.join(' + ') : toCents(total)}`.trim();
}

/** What a list tells of an order. Amounts of nothing stay empty. */
export function linesOf({ purchase_orders, total, amount, discount, shipping, serviceName }: PurchaseOrderHead) {
  const first = purchase_orders?.[0];
  const value = (counts: Amount, ...amounts: Amount[]) =>
    first && counts && Number(counts) !== 0 ? money(first.currency, counts, ...amounts) : '';
  return [
    { label: 'Collected Amount:', value: value(total) },
    { label: 'Price:', value: value(amount, discount) },
    { label: 'Discount:', value: value(discount) },
    { label: 'Shipping:', value: value(shipping) },
    { label: 'Service Name:', value: serviceName },
    ...(first ? [{ label: 'Shipping Address:', value: first.shippingAddress }] : []),
  ];
}

/** The state of an order that is on its way. `eMarketplacestatus` has no name for it. */
const SENT = 21;

const colours: Partial<Record<number, string>> = {
  [Status.UnconfirmedPayment]: 'accent',
  [Status.Rejected]: 'brown',
  [Status.Paid]: 'success',
  [Status.Delievered]: 'success',
  [SENT]: 'orange',
};
const badgeColours: typeof colours = {
  ...colours,
  [Status.UnconfirmedPayment]: 'amber',
  [Status.Booked]: 'amber',
  [Status.Cancelled]: 'success',
};

/** The colour for the state of an order, in a line of text and on a badge. */
export const colourOf = (status_id: number) => `var(--color-${colours[status_id] ?? 'magenta'})`;
export const badgeColourOf = (status_id: number) => `var(--color-${badgeColours[status_id] ?? 'magenta'})`;
