/*
 * Checks the payment bodies that are built for donations, tickets, videos and shop goods. The
 * fixtures below stand for one member, some ways to pay and the things paid for; the rows of the
 * table combine them through the builders. Each body is first reduced to the fields that would
 * travel as JSON, then compared with the names and values it must have and the names it must lack.
 */
import { MemberCart, PaymentSource } from '../../models/cart.model';
import { PaymentServiceModel } from '../../models/payments.model';
import { SavedCard } from '../../models/saved-card.model';
import { UserModel } from '../../models/user.model';
import {
  cartPurchase,
  directPurchase,
  donationByCard,
  donationByRequest,
  Goods,
  Payer,
  savedCard,
  savedMeansQuery,
  savedWallet,
  ticketPayment,
  ticketRequest,
  typedCard,
  videoPayment,
  videoRequest,
} from './payment-bodies';

const member = { userName: 'amina', memberInfo: { id: 5001, emailAddress: 'amina@lumavo.example' } } as UserModel;

/**
 * The service asks for manual verification, so the bodies made by request carry the reference
 * '0042'. The source matters as well: for goods, 'IOS' sends the service's id as
 * `paymentServiceID` and 'Mobile' as `PaymentServiceID`.
 */
const payer = (id: number, source: PaymentSource = 'Mobile'): Payer => ({
  member,
  source,
  service: { id, manualVerificationRequired: true } as PaymentServiceModel,
  reference: '0042',
});

/**
 * Marked as default but not to be saved: `typedCard` joins the two flags with "and", so the
 * donation row expects `isDefault` to be false.
 */
const typed = typedCard({
  number: '4111111111111111',
  expiryMonth: '03',
  expiryYear: '2029',
  cvv: '123',
  saveCardInformation: false,
  isDefault: true,
});
const saved = savedCard({ id: 7, unique_id: 'card-7' } as SavedCard, '456');
const wallet = savedWallet({
  unique_id: 'wallet-1',
  mobile_account_no: '03001234567',
  email_address: 'a@b.example',
  is_default: true,
});

/**
 * A post id of 0 counts as none in a donation by card, so that row lists `postID` among the
 * missing fields.
 */
const donation = { channelID: 20001, contentID: 12, contentType: 'Post', postID: 0, amount: 500 };
/**
 * The numeric 9 has to come out twice, as the number `eventID` and as the text `contentID`. The
 * amounts are texts that pass through untouched, including the leading space of ' 0'.
 */
const tickets = { channelID: 20001, contentID: 9, quantity: 2, unitPrice: '700', discount: ' 0', payable: '1400' };
const video = { channelID: 20001, contentID: 'v1', contentType: 'Video', postID: 'p1', payable: '50' };
/**
 * The price is already reduced, so the discount of 10 must not be taken off again: 99.1 + 0.2
 * gives 99.3, as text in `Amount` and as a number in `total`.
 */
const goods: Goods = {
  currency: 'Rs.',
  price: 99.1,
  discount: 10,
  shipping: 0.2,
  addressID: 3,
  countryID: 167,
  orders: [],
  redeemed: { coins: 5, coinRate: 2 },
};
/**
 * There is no invoice here, so `directPurchase` has to make one. The inner record must also turn
 * up as `memberCartItem`.
 */
const cart = { memberCart: { product_id: 300001 } } as MemberCart;

/** What really travels: without the fields that nobody set, and without the records that stayed empty. */
function sent(body: object): Record<string, unknown> {
  // The round trip through JSON drops keys whose value is undefined, but keeps null, 0 and empty
  // texts.
  const fields = Object.entries(JSON.parse(JSON.stringify(body)) as Record<string, unknown>);
  // Only empty records at the top level go. `marketPlacePayment` stays even when unused, because
  // it holds empty lists.
  return Object.fromEntries(fields.filter(([, value]) => JSON.stringify(value) !== '{}'));
}

it('always carries the five records, and no unset field', () => {
  // Compares the text itself, so the order of the keys counts too. The channel 0 must survive, as
  // only an undefined channel is left out.
  expect(JSON.stringify(savedMeansQuery(member, 0))).toBe(
    '{"creditCard":{},"memberCart":{},"invoice":{},"marketPlacePayment":{"marketPlacePaymentDetail":[],' +
      '"purchase_orders":[],"MarketPlacePaymentDetail":[]},"mobilePaymentAccount":{},"payerType":"Member",' +
      '"payerUsername":"amina","memberID":5001,"channelID":0}',
  );
});

it.each([
  {
    kind: 'a donation by card',
    body: donationByCard(payer(11), donation, typed, true),
    has: { amount: 500, payerType: 'Member', creditCard: { cvv: '123', cardType: 'visa', isDefault: false } },
    lacks: ['Amount', 'postID', 'serviceTransactionNumber'],
  },
  {
    kind: 'a donation by request',
    body: donationByRequest(payer(4), donation, '0300'),
    has: { payment_service_customer_id: '0300', serviceTransactionNumber: '0042' },
    lacks: ['payerType', 'creditCard', 'creditCardID'],
  },
  {
    kind: 'tickets by saved wallet',
    body: ticketPayment(payer(3), tickets, { wallet }),
    has: {
      Amount: '1400',
      eventID: 9,
      contentID: '9',
      mobilePaymentAccount: { mobileAccountNo: '03001234567', emailAddress: 'a@b.example', unique_id: 'wallet-1' },
    },
    lacks: ['amount', 'UnitPrice', 'creditCard', 'payment_service_customer_id'],
  },
  {
    kind: 'tickets by request',
    body: ticketRequest(payer(4), tickets, '0300'),
    has: { UnitPrice: '700', Discount: ' 0' },
    lacks: ['payerType', 'mobilePaymentAccount'],
  },
  {
    kind: 'a video by saved card',
    body: videoPayment(payer(11, 'IOS'), video, { card: saved }),
    has: {
      amount: '50',
      Amount: '50',
      serviceTransactionNumber: 'p1',
      paymentSource: 'IOS',
      creditCard: { id: 7, uniqueId: 'card-7', cvv: '456' },
    },
    lacks: ['currency'],
  },
  {
    kind: 'a video by request from a payment page',
    body: videoRequest(payer(4, 'IOS'), video, '0300'),
    has: { amount: '50', paymentSource: 'Mobile' },
    lacks: ['Amount', 'payerType'],
  },
  {
    kind: 'a cart by cash',
    body: cartPurchase(payer(13), goods, { account: '' }, true),
    has: {
      PaymentServiceID: 13,
      Amount: '99.3',
      marketPlacePayment: { total: 99.3, amount: 99.1, is_coins_applied: true, coinRate: '2' },
    },
    lacks: ['paymentServiceID', 'paymentSource', 'payment_service_customer_id'],
  },
  {
    kind: 'a cart by card from a payment page',
    body: cartPurchase(payer(11, 'IOS'), goods, { card: { ...typed, saveCardInformation: true } }, true),
    has: { paymentServiceID: 11, paymentSource: 'IOS', creditCard: { isDefault: true } },
    lacks: ['PaymentServiceID', 'payment_service_customer_id'],
  },
  {
    kind: 'a purchase at once',
    body: directPurchase(payer(13), goods, cart, { account: '' }, true),
    has: {
      channelID: 0,
      memberCart: { memberCart: { product_id: 300001 }, invoice: { purchase_order_items: [] } },
      marketPlacePayment: { memberCartItem: { product_id: 300001 }, country_id: 167 },
    },
    lacks: ['invoice'],
  },
])('spells the fields of $kind as the back end reads them', ({ body, has, lacks }) => {
  const fields = sent(body);
  expect(fields).toMatchObject(has);
  // `toMatchObject` ignores extra fields, so a wrong spelling such as `Amount` beside `amount`
  // shows up only here. Comparing the filtered names with an empty list makes a failure name the
  // culprits.
  expect(lacks.filter((name) => name in fields)).toEqual([]);
});
