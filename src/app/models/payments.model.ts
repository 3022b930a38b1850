import type { MemberCart, MemberCartItem } from './cart.model';
import type { StoreOrder } from './order.model';

/** The ids of the services that the app knows. */
export const PaymentService = {
  topUp: 2,
  easypaisa: 3,
  jazzCash: 4,
  card: 11,
  cashOnDelivery: 13,
  /** What the member has in the e-wallet. */
  walletCash: 16,
} as const;

/** A payment service that a member can choose. */
export interface PaymentServiceModel {
  /** Those that `PaymentService` does not name collect by themselves. */
  id: number;
  serviceName: string;
  logo: string;
  isCreditCard: boolean;
  /** A payment carries the transaction reference that the member types. */
  manualVerificationRequired: boolean;
  paymentCollectionNumber?: string;
}

/** The card of a payment, or one to save. */
export interface CreditCard {
  /** 0 for a typed card. */
  id: number;
  /** The `unique_id` of a saved card, null for a typed one. */
  uniqueId: string | null;
  number?: string;
  expiryMonth?: string;
  expiryYear?: string;
  /** Lives in memory for the one request and is never stored. */
  cvv?: string;
  cardType?: string;
  saveCardInformation?: boolean;
  isDefault?: boolean;
  isTest?: boolean;
}

/** A wallet account that the member has saved. */
export interface SavedWalletAccount {
  id?: number;
  unique_id: string;
  mobile_account_no: string;
  email_address: string;
  is_default: boolean;
}

/** The wallet account of a payment: typed, or a saved one with its own fields beside these. */
export interface MobilePaymentAccount extends Partial<SavedWalletAccount> {
  mobileAccountNo?: string;
  emailAddress?: string;
  saveAccountInfo?: boolean;
  isDefault?: boolean;
}

export type PaymentType = 'Donation' | 'Ticket' | 'Video' | 'CartPurchase' | 'DirectPurchase';
export type PaymentSource = 'Mobile' | 'IOS';

/**
 * The request of every payment. Three fields exist in two spellings, and each kind of payment uses its own: the
 * functions in `helpers/payments/payment-bodies.ts` know which.
 */
export interface Payments {
  memberID?: number;
  payerType?: 'Member';
  payerUsername?: string;
  /** The channel or store that is paid; 0 for a direct purchase. */
  channelID?: number;
  contentID?: string;
  contentType?: string;
  postID?: string | number;
  eventID?: number;
  /** The chosen denomination, or "custom". */
  denomID?: string;
  amount?: number | string;
  Amount?: string;
  Discount?: string;
  UnitPrice?: string;
  TicketQty?: number;
  currency?: string;
  notes?: string;
  paymentType?: PaymentType;
  paymentSource?: PaymentSource;
  paymentServiceID?: number;
  PaymentServiceID?: number;
  serviceTransactionNumber?: string;
  /** The member's account with a service that collects by itself. */
  payment_service_customer_id?: string;
  creditCardID?: number;
  creditCard: Partial<CreditCard>;
  mobilePaymentAccount: MobilePaymentAccount;
  memberCart: Partial<MemberCart>;
  invoice: InvoiceModel;
  marketPlacePayment: MarketPlacePayment;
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

export interface InvoiceItemModel {
  unit_price: number;
  discount: number;
  quantity: number;
  product_id: number;
  cart_item_id: number;
  status_id: number;
  voucher_id?: number;
  is_voucher_applied?: boolean;
}

/** An amount offered for a donation. */
export interface Denomination {
  id: number;
  denomAmount: number;
  /** Perhaps empty. */
  denomDescription: string;
}
