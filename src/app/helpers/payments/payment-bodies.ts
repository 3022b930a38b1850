import {
  MarketPlacePayment,
  MemberCart,
  MemberCartItem,
  PaymentSource,
  StorePurchaseOrder,
} from '../../models/cart.model';
import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { PurchaseOrderHead } from '../../models/order.model';
import {
  CreditCard,
  MobilePaymentAccount,
  Payments,
  PaymentServiceModel,
  SavedWalletAccount,
} from '../../models/payments.model';
import { SavedCard } from '../../models/saved-card.model';
import { UserModel } from '../../models/user.model';
import { getCartType } from '../utils';
import { toCents } from './to-cents';

/** Who pays, through which service, and where. */
export interface Payer {
  readonly member: UserModel;
  readonly service: PaymentServiceModel;
  readonly source: PaymentSource;
  /** The transaction reference. */
  readonly reference?: string;
}

/** What the member pays with: a card, a mobile wallet, or an account at another service. For cash, the account is empty. */
export type Means = { card: CreditCard } | { wallet: MobilePaymentAccount } | { account: string };

/** What is paid for: the post of a donation, the event of a ticket, or the video. */
interface Content {
  readonly channelID: number;
  readonly contentID: string | number;
  readonly postID?: string | number;
}

export interface Donation extends Content {
  readonly contentType: string;
  readonly amount: number | string;
  readonly notes?: string;
  readonly denomID?: string;
  readonly currency?: string;
}

/** The amounts are texts, written as in the summary that the member reads. */
interface Tickets extends Content {
  readonly quantity: number;
  readonly unitPrice: string;
  readonly discount: string;
  readonly payable: string;
}

interface Video extends Content {
  readonly contentType: string;
  readonly payable: string;
}

export interface Goods {
  readonly currency: string;
  /** After the discount, without delivery. */
  readonly price: number;
  readonly discount: number;
  readonly shipping: number;
  readonly addressID: number;
  /** The region of the goods. */
  readonly countryID: number;
  readonly orders: StorePurchaseOrder[];
  readonly voucherID?: number;
  readonly redeemed?: { readonly coins: number; readonly coinRate: number };
}

const noMarketPlacePayment = (): MarketPlacePayment => ({
  marketPlacePaymentDetail: [],
  purchase_orders: [],
  MarketPlacePaymentDetail: [],
});

/** The back end expects these records in every payment, filled or not. */
const noPayment = (): Payments => ({
  creditCard: {},
  memberCart: {},
  invoice: {},
  marketPlacePayment: noMarketPlacePayment(),
  mobilePaymentAccount: {},
});

const memberIDOf = ({ memberInfo }: UserModel) => memberInfo?.id;

const payerOf = (member: UserModel) => ({ payerType: 'Member' as const, payerUsername: member.userName });

/** Asks for the cards or the wallet accounts that the member has saved. Paying screens name their channel. */
export function savedMeansQuery(member: UserModel, channelID?: number): Payments {
  return { ...noPayment(), ...payerOf(member), memberID: memberIDOf(member), channelID };
}

/** A card from the member's list. The security code comes from the dialog that verified it. */
export function savedCard({ id, unique_id }: SavedCard, cvv?: string): CreditCard {
  return { id, uniqueId: unique_id ?? null, cvv };
}

export function typedCard(
  typed: Required<Pick<CreditCard, 'number' | 'expiryMonth' | 'expiryYear' | 'cvv'>> &
    Pick<CreditCard, 'saveCardInformation' | 'isDefault'>,
): CreditCard {
  return {
    ...typed,
    id: 0,
    uniqueId: null,
    cardType: getCartType(typed.number),
    isDefault: typed.saveCardInformation && typed.isDefault,
  };
}

export function savedWallet(account: SavedWalletAccount): MobilePaymentAccount {
  return { ...account, mobileAccountNo: account.mobile_account_no, emailAddress: account.email_address };
}

/** `isTest` marks the payments of a test deployment. */
export function donationByCard(payer: Payer, donation: Donation, card: CreditCard, isTest: boolean): Payments {
  const { postID, currency } = donation;
  return {
    ...payment(payer),
    ...payerOf(payer.member),
    ...donationFields(donation),
    postID: postID ? String(postID) : undefined,
    currency,
    creditCardID: 0,
    creditCard: { ...card, isDefault: card.isDefault ?? false, isTest },
  };
}

export function donationByRequest(payer: Payer, donation: Donation, account: string): Payments {
  return { ...request(payer, account), ...donationFields(donation), postID: donation.postID };
}

/** For money that the member has transferred already: `reference` is the number of the transfer. */
export function donationByTransfer(payer: Payer, donation: Donation, reference: string): Payments {
  return { ...donationByRequest(payer, donation, ''), serviceTransactionNumber: reference || undefined };
}

export function ticketPayment(payer: Payer, tickets: Tickets, means: Means): Payments {
  return {
    ...payment(payer),
    ...('account' in means ? { payment_service_customer_id: means.account } : payerOf(payer.member)),
    ...ticketFields(tickets),
    serviceTransactionNumber: payer.reference,
    ...meansFields(payer.member, means),
  };
}

export function ticketRequest(payer: Payer, tickets: Tickets, account: string): Payments {
  return { ...request(payer, account), ...ticketFields(tickets), UnitPrice: tickets.unitPrice };
}

export function videoPayment(payer: Payer, video: Video, means: Means): Payments {
  const { payable, postID } = video;
  return {
    ...payment(payer),
    ...payerOf(payer.member),
    ...videoFields(video),
    ...('card' in means && { notes: 'buy video', amount: payable }),
    Amount: payable,
    // The back end expects the id of the post in the field for the transaction.
    serviceTransactionNumber: postID === undefined ? undefined : String(postID),
    ...meansFields(payer.member, means),
  };
}

export function videoRequest(payer: Payer, video: Video, account: string): Payments {
  return {
    ...request(payer, account),
    ...videoFields(video),
    notes: 'buy video',
    amount: video.payable,
    // The back end expects "Mobile" from the payment pages for iOS, too.
    paymentSource: 'Mobile',
  };
}

/** Pays the chosen stores of the member's cart. */
export function cartPurchase(payer: Payer, goods: Goods, means: Means, isTest: boolean): Payments {
  const [first] = goods.orders;
  return {
    ...goodsFields(payer, goods, means, isTest),
    ...('card' in means && payer.source === 'Mobile' && { payment_service_customer_id: '' }),
    channelID: first?.store_id,
    paymentType: 'CartPurchase',
    marketPlacePayment: { ...marketPlaceFields(payer, goods, means), country_id: first?.countryID },
  };
}

/**
 * A product can be bought at once, without the cart. The payment page then gets only its lines, and makes the cart that the
 * payment needs from them.
 */
export function cartOfLines({ memberInfo }: UserModel, memberCartItems: MemberCartItem[]): MemberCart {
  return {
    member_id: memberInfo?.id ?? 0,
    member_comment: '',
    is_active: true,
    memberCart: { live_session_id: 0 } as MemberCartItem,
    memberCartItems,
  };
}

/** Pays for a product that was bought at once, without the member's cart. */
export function directPurchase(payer: Payer, goods: Goods, cart: MemberCart, means: Means, isTest: boolean): Payments {
  const invoice = { ...cart.invoice, payment: noMarketPlacePayment(), purchase_order_items: [] };
  const memberCart = payer.source === 'Mobile' ? { ...cart, invoice } : cart;
  return {
    ...goodsFields(payer, goods, means, isTest),
    channelID: 0,
    paymentType: 'DirectPurchase',
    memberCart,
    marketPlacePayment: { ...marketPlaceFields(payer, goods, means), memberCart, memberCartItem: cart.memberCart },
  };
}

/** The dialog that asks for the reason adds it as `reject_reason`. */
export function orderCancellation(member: UserModel, order: PurchaseOrderHead): MarketPlacePayment {
  const purchase_orders = order.purchase_orders ?? [];
  const [first] = purchase_orders;
  return {
    ...noMarketPlacePayment(),
    purchase_orders,
    head_id: first?.head_id,
    purchase_order_number: first?.purchase_order_number,
    memberID: memberIDOf(member),
    amount: asNumber(order.amount),
    shipping: asNumber(order.shipping),
    total: asNumber(order.total),
  };
}

/** Some orders list their amounts as texts. */
const asNumber = (value: unknown) => Number(value);

/** The fields that payments for donations, tickets and videos have in common. */
const payment = ({ member, service, source }: Payer): Payments => ({
  ...noPayment(),
  memberID: memberIDOf(member),
  paymentSource: source,
  paymentServiceID: service.id,
});

/** The same fields for a service that asks the member for the money itself, at the given account. */
const request = (payer: Payer, account: string): Payments => ({
  ...payment(payer),
  payment_service_customer_id: account || undefined,
  serviceTransactionNumber: payer.service.manualVerificationRequired ? payer.reference : undefined,
});

const donationFields = ({ channelID, contentID, contentType, denomID, amount, notes }: Donation) => ({
  channelID,
  contentID: String(contentID),
  contentType,
  denomID,
  amount,
  notes,
  paymentType: 'Donation' as const,
});

const ticketFields = ({ channelID, contentID, postID, quantity, discount, payable }: Tickets) => ({
  channelID,
  eventID: Number(contentID),
  contentID: String(contentID),
  contentType: 'Event',
  postID,
  TicketQty: quantity,
  Discount: discount,
  Amount: payable,
  paymentType: 'Ticket' as const,
});

const videoFields = ({ channelID, contentID, contentType, postID }: Video) => ({
  channelID,
  contentID: String(contentID),
  contentType,
  postID,
  paymentType: 'Video' as const,
});

/** In payments for tickets and videos, the record of the wallet has the member's e-mail address, even if they pay by card. */
const meansFields = ({ memberInfo }: UserModel, means: Means) => ({
  creditCardID: 0,
  creditCard: 'card' in means ? means.card : {},
  mobilePaymentAccount: { emailAddress: memberInfo?.emailAddress, ...('wallet' in means && means.wallet) },
});

const total = ({ price, shipping }: Goods) => toCents(price + shipping);

function goodsFields(payer: Payer, goods: Goods, means: Means, isTest: boolean): Payments {
  const { id } = payer.service;
  return {
    ...noPayment(),
    ...payerOf(payer.member),
    memberID: memberIDOf(payer.member),
    ...(payer.source === 'IOS' ? { paymentServiceID: id } : { PaymentServiceID: id }),
    contentID: '',
    contentType: 'Product',
    creditCardID: 0,
    notes: '',
    currency: goods.currency,
    Amount: String(total(goods)),
    serviceTransactionNumber: payer.reference,
    ...('card' in means && {
      paymentSource: payer.source,
      // The card that is saved becomes the default one.
      creditCard: { ...means.card, isDefault: means.card.saveCardInformation ?? false, isTest },
    }),
    ...('wallet' in means && { mobilePaymentAccount: walletForGoods(payer, means.wallet) }),
  };
}

/** For a wallet account that is typed in, the app adds the member's e-mail address. The payment pages for iOS don't. */
function walletForGoods({ member, source }: Payer, wallet: MobilePaymentAccount): MobilePaymentAccount {
  const isTypedInApp = source === 'Mobile' && !wallet.unique_id;
  return { ...wallet, emailAddress: wallet.emailAddress ?? (isTypedInApp ? member.memberInfo?.emailAddress : '') };
}

function marketPlaceFields(payer: Payer, goods: Goods, means: Means): MarketPlacePayment {
  const { price, discount, shipping, addressID, countryID, orders, voucherID, redeemed } = goods;
  return {
    ...noMarketPlacePayment(),
    memberID: memberIDOf(payer.member),
    amount: price,
    discount,
    shipping,
    total: total(goods),
    status_id: eMarketplacestatus.UnconfirmedPayment,
    remarks: '',
    paymentSource: payer.source,
    paymentType: 'Live Sale',
    contentType: 'LiveSession',
    liveSessionID: 0,
    paymentServiceID: payer.service.id,
    serviceTransactionNumber: payer.reference,
    payment_service_customer_id: 'account' in means ? means.account : '',
    address_id: addressID,
    country_id: countryID,
    ...(voucherID !== undefined && { voucher_id: voucherID, is_voucher_applied: true }),
    ...(redeemed && { is_coins_applied: true, coins: redeemed.coins, coinRate: String(redeemed.coinRate) }),
    purchase_orders: orders,
  };
}
