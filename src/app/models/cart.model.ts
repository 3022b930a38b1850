import type { StoreOrder } from './order.model';
import type { ProductModel } from './product.model';

/** One line of a cart. */
export interface MemberCartItem {
  id?: number;
  member_cart_id?: number;
  /** For a product with variants, the chosen variant. */
  product_id: number;
  product?: ProductModel;
  productParentID?: number;
  quantity: number;
  /** The price of the whole line, not of one unit. */
  unit_price: number;
  discount: number;
  uom: string;
  status_id: number;
  is_active: boolean;
  /** The row id of the live session; 0 outside a live sale. */
  live_session_id: number;
  /** The stream id of the live sale; empty or missing outside one. */
  session_id?: string | undefined;
  /** The store. */
  communityId: number;
  communityName: string;
  currency?: string;
  /** The region of the store. */
  country_id?: number;
  /** The line's own `id` again, once it goes into a checkout. */
  cart_item_id?: number;
}

/** A request to add a line to the cart, and the cart of a direct purchase. */
export interface MemberCart {
  member_id: number;
  /** What the member tells the seller. */
  member_comment?: string;
  is_active: boolean;
  /** The line being added or bought. */
  memberCart: MemberCartItem;
  memberCartItems?: MemberCartItem[];
  invoice?: InvoiceModel;
}

/** The totals that a cart hands over to the payment page. */
export interface MemberCartLogItem {
  member_id: number;
  country_id: number;
  exchange_coins: number;
  /** The discount that the coins buy. */
  exchange_coins_price: string;
  shipping_charges: string;
  discount: string;
  /** Before the discount. */
  sub_total_charges: string;
  /** After the discount. */
  total_charges: string;
}

/** The goods of one store in a cart. */
export interface StorePurchaseOrder {
  store_id: number;
  store_name: string;
  currency: string;
  countryID: number;
  /** The sum of the lines. */
  amount: number;
  purchase_order_items: MemberCartItem[];
  /** The member buys it now. */
  isChecked: boolean;
  memberShippingAddressId?: number;
  member_shipping_address_id?: number;
  member_id?: number;
  member_cart_id?: number;
  status_id?: number;
  discount?: number;
  shipping_price?: number;
  voucher_id?: number;
  is_voucher_applied?: boolean;
  is_coins_applied?: boolean;
  coins?: number;
}

interface InvoiceItemModel {
  unit_price: number;
  discount: number;
  quantity: number;
  product_id: number;
  cart_item_id: number;
  status_id: number;
  voucher_id?: number;
  is_voucher_applied?: boolean;
}

export interface InvoiceModel {
  invoice_number?: string;
  amount?: number;
  discount?: number;
  member_id?: number;
  member_cart_id?: number;
  status_id?: number;
  payment?: MarketPlacePayment;
  purchase_order_items?: InvoiceItemModel[];
  voucher_id?: number;
  is_voucher_applied?: boolean;
  is_coins_applied?: boolean;
  coins?: number;
  store_ids?: string;
}

/** What a payment for goods carries beside the money, and the request to cancel an order. */
export interface MarketPlacePayment {
  memberID?: number;
  /** The goods after the discount. */
  amount?: number;
  discount?: number;
  shipping?: number;
  /** `amount` and `shipping`. */
  total?: number;
  status_id?: number;
  remarks?: string;
  paymentSource?: PaymentSource;
  paymentType?: 'Live Sale';
  contentType?: 'LiveSession';
  liveSessionID?: number;
  paymentServiceID?: number;
  serviceTransactionNumber?: string;
  payment_service_customer_id?: string;
  address_id?: number;
  country_id?: number;
  /** These two only with a voucher. */
  voucher_id?: number;
  is_voucher_applied?: true;
  /** These three only with coins. */
  is_coins_applied?: true;
  coins?: number;
  coinRate?: string;
  /** One for each store; to cancel an order, those that the list of orders returned. */
  purchase_orders: (StorePurchaseOrder | StoreOrder)[];
  memberCart?: MemberCart;
  memberCartItem?: MemberCartItem;
  /** Always empty, both. */
  marketPlacePaymentDetail: never[];
  MarketPlacePaymentDetail: never[];
  /** These three only to cancel an order. */
  head_id?: number;
  purchase_order_number?: string;
  reject_reason?: string;
}

export type PaymentSource = 'Mobile' | 'IOS';
