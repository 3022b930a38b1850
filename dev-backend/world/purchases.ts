import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import type { Payments } from '../../src/app/models/payments.model.ts';
import type {
  MemberDonation,
  PaymentDetail,
  PurchasedEvent,
  PurchasedVideo,
  TicketDetailsModel,
} from '../../src/app/models/purchase.model.ts';
import type { Account } from './accounts.ts';
import { cardsOf, keepCard } from './cards.ts';
import { currencyOf } from './countries.ts';
import { media } from './media.ts';
import { statusTexts } from './orders.ts';
import { Service, serviceName } from './payment-services.ts';
import { fromNow, pick, settledMember } from './people.ts';
import { countryOfChannel, findStore } from './stores.ts';
import { keepWalletAccount, walletOf } from './wallets.ts';

/** A payment for a donation, tickets or a video. */
interface Purchase {
  readonly id: number;
  /** As the app lists it. */
  readonly record: PaymentDetail;
  readonly account: Account;
  readonly payment: Payments;
}

/** Newest first. */
const purchases: Purchase[] = [];
let lastPurchase = 480_000;

/** A payment with one of these is refused, so that refusals can be seen. */
const refusedCard = '0002';
const refusedWallet = '03000000000';

/** Takes the money, or tells why that fails. */
export function charge(account: Account, payment: Partial<Payments>, amount: number): string | undefined {
  const { creditCard = {}, mobilePaymentAccount: typed = {} } = payment;
  const wallet = walletOf(account);
  switch (payment.PaymentServiceID ?? payment.paymentServiceID) {
    case Service.card:
      if (creditCard.uniqueId) {
        const isKnown = cardsOf(account).some(({ unique_id }) => unique_id === creditCard.uniqueId);
        return isKnown ? undefined : 'This card is no longer saved.';
      }
      if (!creditCard.number || !creditCard.cvv) return 'The card details are incomplete.';
      if (creditCard.number.endsWith(refusedCard)) return 'Your bank has declined the card.';
      if (creditCard.saveCardInformation) keepCard(account, creditCard);
      return undefined;
    case Service.easypaisa:
      if (!typed.mobileAccountNo || typed.mobileAccountNo === refusedWallet) return 'The payment was not approved.';
      if (typed.saveAccountInfo) keepWalletAccount(wallet, typed, account.user.emailAddress);
      return undefined;
    case Service.walletCash:
      if (wallet.balance.cash < amount) return 'There is not enough cash in your wallet.';
      wallet.balance.cash -= amount;
      return undefined;
    case undefined:
      return 'Please select a payment method.';
    default:
      return undefined;
  }
}

/** What a payment through this service makes of an order or a purchase. */
export function statusAfter(serviceID: number | undefined): number {
  if (serviceID === Service.card || serviceID === Service.walletCash) return Status.Paid;
  return serviceID === Service.cashOnDelivery ? Status.Booked : Status.UnconfirmedPayment;
}

export const amountOf = ({ amount, Amount }: Payments) => Number(Amount ?? amount);

export function addPurchase(account: Account, payment: Payments, status_id: number): Purchase {
  const { channelID = 0, contentType = '', paymentServiceID } = payment;
  const purchase: Purchase = {
    id: ++lastPurchase,
    account,
    // The security code is for the bank alone.
    payment: { ...payment, creditCard: {} },
    record: {
      dateCreated: new Date().toISOString(),
      currency: currencyOf(countryOfChannel(channelID)),
      amount: amountOf(payment),
      contentType,
      channelName: findStore(channelID)?.name ?? 'Helping Hands Trust',
      status: statusTexts[status_id] ?? '',
      serviceName: serviceName(paymentServiceID),
    },
  };
  purchases.unshift(purchase);
  return purchase;
}

/** All, or those of one type. */
export function purchasesOf(account: Account, type?: Payments['paymentType']): Purchase[] {
  return purchases.filter(
    (purchase) => purchase.account === account && (!type || purchase.payment.paymentType === type),
  );
}

export function donationsOf(account: Account): MemberDonation[] {
  return purchasesOf(account, 'Donation').map(({ record: { dateCreated, currency, amount, channelName } }) => ({
    dateCreated,
    details: `You donated ${currency} ${amount} to ${channelName}.`,
  }));
}

const GIVEN_BY_OTHERS = 12_500;

export function collectedFor(postID: string): number {
  return purchases
    .filter(({ payment }) => payment.paymentType === 'Donation' && String(payment.postID) === postID)
    .reduce((sum, { record }) => sum + record.amount, GIVEN_BY_OTHERS);
}

const events = [
  { title: 'Qawwali Night on the Roof', location: 'Old Town, Lahore', picture: 'banners/music.jpg', hours: 72 },
  { title: 'Street Food Festival', location: 'Clifton Beach, Karachi', picture: 'banners/cooking.jpg', hours: -1 },
  {
    title: 'Cup Final: Corner Kings against Harbour XI',
    location: 'City Ground',
    picture: 'banners/cricket.jpg',
    hours: 300,
  },
];

const films = [
  { title: 'Ten Dinners in One Hour', picture: 'banners/cooking.jpg', duration: '0:20' },
  { title: 'Batting for Beginners', picture: 'banners/cricket.jpg', duration: '0:15' },
];

const ticketNumbers = ({ id, payment: { TicketQty = 1 } }: Purchase) =>
  Array.from({ length: TicketQty }, (_, at) => `T-${id}-${at + 1}`);

export function ticketsOf(account: Account): PurchasedEvent[] {
  return purchasesOf(account, 'Ticket').map((purchase) => {
    const { id, payment } = purchase;
    const { eventID = 0, TicketQty: noOfTickets = 1 } = payment;
    const { title, picture } = pick(events, eventID);
    return {
      eventID,
      paymentID: id,
      title,
      image: media(picture),
      noOfTickets,
      ticketNumberList: ticketNumbers(purchase),
    };
  });
}

export function ticketDetailsOf(account: Account, eventID: number): TicketDetailsModel | undefined {
  const bought = purchasesOf(account, 'Ticket').filter(({ payment }) => payment.eventID === eventID);
  const [first] = bought;
  if (!first) return undefined;
  const { title, location, picture, hours } = pick(events, eventID);
  return {
    title,
    location,
    image: media(picture),
    startTime: fromNow(hours),
    endTime: fromNow(hours + 3),
    noOfTickets: bought.reduce((sum, { payment }) => sum + (payment.TicketQty ?? 1), 0),
    amount: bought.reduce((sum, { record }) => sum + record.amount, 0),
    currency: first.record.currency,
    hasStarted: hours < 0,
    ...(hours > 0 && { video: { duration: '0:15' } }),
  };
}

export function videosOf(account: Account): PurchasedVideo[] {
  return purchasesOf(account, 'Video').map(({ id, payment, record }) => {
    const { channelName, currency, amount, dateCreated } = record;
    const { title, picture, duration } = pick(films, id);
    return {
      title,
      thumbnail: media(picture),
      duration,
      channelName,
      serviceTransactionNumber: String(payment.serviceTransactionNumber ?? id),
      purchaseDate: dateCreated,
      currency,
      amount,
      url: media('videos/show.mp4'),
      postID: String(payment.postID ?? ''),
    };
  });
}

if (settledMember) {
  const past: Partial<Payments>[] = [
    { paymentType: 'Donation', contentType: 'Channel', amount: 1000 },
    { paymentType: 'Ticket', contentType: 'Event', eventID: 1, TicketQty: 2, Amount: '2400' },
    { paymentType: 'Video', contentType: 'Video', channelID: 20005, Amount: '250', postID: '1' },
    { paymentType: 'Donation', contentType: 'liveSession', channelID: 20001, amount: 250 },
    { paymentType: 'Ticket', contentType: 'Event', eventID: 3, TicketQty: 1, Amount: '900' },
    { paymentType: 'Video', contentType: 'Video', channelID: 20004, Amount: '150', postID: '2' },
  ];
  for (const [at, payment] of past.entries()) {
    const purchase = addPurchase(
      settledMember,
      { ...payment, paymentServiceID: at % 2 ? Service.jazzCash : Service.card } as Payments,
      at === past.length - 1 ? Status.UnconfirmedPayment : Status.Paid,
    );
    purchase.record.dateCreated = fromNow(-100 * (past.length - at));
  }
}
