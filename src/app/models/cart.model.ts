import type { InvoiceModel } from './payments.model';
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
