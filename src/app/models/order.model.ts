import type { ProductModel } from './product.model';

/** A booked purchase of one product. */
export interface PurchaseOrderModel {
  id?: number;
  productID: number;
  product: ProductModel;
  quantity: number;
  amount: number;
  memberID: number;
  memberComment: string;
  /** The stream id; absent outside a live sale. */
  liveSessionID?: string;
  invoiceNumber: string;
  paymentTypeID: number;
  isAccepted: boolean;
  isRejected: boolean;
  isDeleted: boolean;
  isActive: boolean;
  marketPlaceStatusID: number;
  /** Only for display. */
  memberName?: string;
}

/** One order of the member, over all its stores. */
export interface PurchaseOrderHead {
  /** The head id, which opens the order. */
  id: number;
  purchase_order_number: string;
  /** After the discount. */
  amount: number;
  discount: number;
  shipping: number;
  total: number;
  serviceName: string;
  status_id: number;
  /** Shown as it is. */
  status: string;
  /** Missing in some that were never placed. */
  purchase_orders?: StoreOrder[] | null;
}

/** What one store delivers of an order. */
export interface StoreOrder {
  head_id: number;
  purchase_order_number: string;
  communityName: string;
  store_id: number;
  channel_logo: string;
  currency: string;
  shippingAddress: string;
  amount: number;
  discount: number;
  shipping: number;
  serviceName: string;
  status_id: number;
  status: string;
  purchase_order_items: StoreOrderItem[] | null;
}

export interface StoreOrderItem {
  id: number;
  product_id: number;
  productName: string;
  brand: string;
  image: string;
  size: string;
  quantity: number;
  unit_price: number;
  currency: string;
  date_created: string;
  /** The member has reviewed the product. */
  is_review: boolean;
  product: ProductModel;
}
