import { MemberCartItem, StorePurchaseOrder } from '../../models/cart.model';
import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { MemberShippingAddress, StoreDeliveryCharge } from '../../models/shipping.model';
import { Refusal } from '../accepted';
import { toCents } from './to-cents';

/** What the member buys now, and where it goes. */
export interface Order {
  readonly stores: readonly StorePurchaseOrder[];
  readonly lines: readonly MemberCartItem[];
  readonly address: MemberShippingAddress;
  readonly currency: string;
  /** The region of the goods; 0 while it is not known. */
  readonly countryID: number;
}

/** Groups the lines of a cart by store. Only neighbours are grouped: if a store comes again later, it gets a second order. */
export function groupByCartItems(lines: readonly MemberCartItem[]): StorePurchaseOrder[] {
  const orders: StorePurchaseOrder[] = [];
  for (const line of lines) {
    let order = orders.at(-1);
    if (order?.store_id !== line.communityId || order.store_name !== line.communityName) {
      order = {
        store_id: line.communityId,
        store_name: line.communityName,
        currency: line.currency ?? '',
        countryID: line.country_id ?? 0,
        amount: 0,
        purchase_order_items: [],
        isChecked: true,
        memberShippingAddressId: 0,
      };
      orders.push(order);
    }
    order.purchase_order_items.push(line);
    order.amount = toCents(order.amount + line.unit_price);
  }
  return orders;
}

export const NO_ADDRESS = 'Please add address to proceed';

/** The order for the stores that the member has ticked. If something is missing, the error says what. */
export function orderFrom(
  stores: readonly StorePurchaseOrder[],
  addresses: readonly MemberShippingAddress[],
  address: MemberShippingAddress | undefined,
  unfitAddress = 'Please select  address to proceed',
): Order {
  const chosen = stores.filter(({ isChecked }) => isChecked);
  const lines = chosen.flatMap(({ purchase_order_items }) => purchase_order_items);
  const { currency = '', country_id: countryID = 0 } = lines.at(-1) ?? {};
  if (!addresses.length) throw new Refusal(NO_ADDRESS);
  if (!address?.addressLine1) throw new Refusal(unfitAddress);
  if (chosen.some((store) => store.currency !== currency)) {
    throw new Refusal('Only items from the same region can be checked out at the same time.');
  }
  if (!chosen.length) throw new Refusal('Please select item(s) to proceed');
  if (countryID && address.countryID !== countryID) throw new Refusal('International order is not supported here.');
  return { stores: chosen, lines, address, currency, countryID };
}

/**
 * The orders as a payment needs them. If a store has several, only the first one has its delivery charge. A store without a
 * charge delivers for nothing.
 */
export function ordersToPay(
  { stores, address }: Order,
  member_id: number,
  charges: readonly StoreDeliveryCharge[],
): StorePurchaseOrder[] {
  const status_id = eMarketplacestatus.UnconfirmedPayment;
  const isFirst = ({ store_id }: StorePurchaseOrder, at: number) =>
    stores.findIndex((store) => store.store_id === store_id) === at;
  const chargeOf = ({ store_id }: StorePurchaseOrder) =>
    charges.find((charge) => charge.store_id === store_id)?.charges ?? 0;
  return stores.map((store, at) => ({
    ...store,
    member_id,
    status_id,
    member_shipping_address_id: address.id,
    member_cart_id: store.purchase_order_items[0]?.member_cart_id,
    shipping_price: isFirst(store, at) ? chargeOf(store) : 0,
    discount: 0,
    voucher_id: 0,
    is_voucher_applied: false,
    is_coins_applied: false,
    coins: 0,
    purchase_order_items: store.purchase_order_items.map((line) => ({ ...line, cart_item_id: line.id, status_id })),
  }));
}
