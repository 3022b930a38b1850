import type { InvoiceModel, MarketPlacePayment, MemberCart, PaymentSource } from './cart.model';

/** The ids of the services that the app knows. */
export const PaymentService = {
  topUp: 2,
  easypaisa: 3,
  jazzCash: 4,
  card: 11,
  cashOnDelivery: 13,
  /** The cash in the member's e-wallet. */
  walletCash: 16,
} as const;

/** A payment service that a member can choose. */
export interface PaymentServiceModel {
  /** A service whose id is not in `PaymentService` takes payment requests. */
  id: number;
  serviceName: string;
  logo: string;
  isCreditCard: boolean;
  /** The member has to type the transaction reference, which goes into the payment. */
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

type PaymentType = 'Donation' | 'Ticket' | 'Video' | 'CartPurchase' | 'DirectPurchase';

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
  /** The member's account at a service that takes payment requests. */
  payment_service_customer_id?: string;
  creditCardID?: number;
  creditCard: Partial<CreditCard>;
  mobilePaymentAccount: MobilePaymentAccount;
  memberCart: Partial<MemberCart>;
  invoice: InvoiceModel;
  marketPlacePayment: MarketPlacePayment;
}

/** Asks whether a payment has arrived. `contentType` says what was paid for, and is missing for goods of the marketplace. */
export interface EasypaisaInquiry {
  serviceTransactionNumber: string;
  contentType?: string;
}

/** An amount offered for a donation. */
export interface Denomination {
  id: number;
  denomAmount: number;
  /** Perhaps empty. */
  denomDescription: string;
}
