/*
 * Takes payments for goods, donations, tickets and videos, and lists the payment services on
 * offer. A payment enters through pay, which hands cart and direct purchases to payForGoods and
 * books the rest itself; the marketplace operation calls payForGoods directly. Both functions
 * check everything first, charge last, and store the order or purchase only when the charge
 * reports no problem. Some orders stay unconfirmed after that, until the app asks for the
 * transaction details and the order moves to paid.
 */
import { toCents } from '../../src/app/helpers/payments/to-cents.ts';
import type { MarketPlacePayment } from '../../src/app/models/cart.model.ts';
import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import { type Denomination, type Payments, PaymentService as Service } from '../../src/app/models/payments.model.ts';
import type { Reply } from '../../src/app/models/reply.model.ts';
import { type Call, operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { cartOf } from '../world/carts.ts';
import { countryOfChannel } from '../world/channels.ts';
import { charge, statusAfter } from '../world/charges.ts';
import { PAKISTAN } from '../world/countries.ts';
import { deliveriesTo } from '../world/deliveries.ts';
import { discountProblem, linesToPay, moveOrder, ordersOf, placeOrder, ROUNDING } from '../world/orders.ts';
import { serviceName, servicesIn } from '../world/payment-services.ts';
import { findPost } from '../world/posts.ts';
import { addPurchase, amountOf, purchaseProblem } from '../world/purchases.ts';
import { walletOf } from '../world/wallets.ts';

/**
 * Offered for content other than a channel, whatever its id.
 */
const denominations: Denomination[] = [
  { id: 701, denomAmount: 250, denomDescription: 'A warm meal' },
  { id: 702, denomAmount: 1000, denomDescription: 'School books for a month' },
  { id: 703, denomAmount: 5000, denomDescription: '' },
];

/**
 * Payment is partial because the marketplace operation has just the goods and passes an empty
 * object. The payment service is therefore read from the goods.
 */
function payForGoods(account: Account, payment: Partial<Payments>, goods: MarketPlacePayment): Reply {
  const serviceID = goods.paymentServiceID;
  // Gives either the lines or a text that says what is wrong, so the type of the result decides
  // how to go on.
  const lines = linesToPay(account, goods, payment.paymentType === 'DirectPurchase');
  if (typeof lines === 'string') return refusal(lines);
  // The address must be one of those saved with the member's cart; an id from elsewhere is
  // refused.
  const address = cartOf(account).addresses.find(({ id }) => id === goods.address_id);
  if (!address) return refusal('Please choose where your order goes.');
  const productIDs = lines.map(({ product_id }) => product_id);
  // Uses the first delivery price for the city and these products.
  const [delivery] = deliveriesTo(address.cityID, productIDs);
  // The first line stands for the whole order: the country of its channel is the one the address
  // must be in, and the one the charge is made for.
  const countryID = countryOfChannel(lines[0]?.communityId ?? 0);
  if (address.countryID !== countryID) return refusal('This store does not deliver abroad.');
  const price = lines.reduce((sum, { unit_price }) => sum + unit_price, 0);
  // For example, a price of 1000 with a discount of 100 and a delivery of 150 makes 1050 due.
  const due = toCents(price - (goods.discount ?? 0) + delivery);
  // A request without a total accepts the amount worked out here, so the comparison below finds no
  // difference.
  const { total = due } = goods;
  // The app adds up the prices too. A difference up to ROUNDING is let through; a larger one means
  // that the member saw other prices.
  if (toCents(Math.abs(total - due)) > ROUNDING) return refusal('The prices have changed. Please look again.');
  // The order matters: charge runs only if discountProblem finds nothing, so a refused discount
  // costs the member nothing. The service id comes after the spread to replace the one in the
  // payment.
  const problem =
    discountProblem(account, goods) ?? charge(account, { ...payment, paymentServiceID: serviceID }, total, countryID);
  if (problem) return refusal(problem);
  // The discount is worked out backwards from the total that was charged, so price plus shipping
  // minus discount gives that total even after a rounding difference. With 1000, 150 and a total
  // of 1050 it is 100.
  const paid = { ...goods, shipping: delivery, discount: toCents(price + delivery - total) };
  // Runs after the charge, so a failed payment leaves no order behind.
  placeOrder(account, lines, paid, {
    serviceName: serviceName(serviceID),
    status_id: statusAfter(serviceID),
  });
  return success(null, 'Your order has been placed.');
}

/**
 * The payment type decides the way: both kinds of purchase carry their goods in
 * marketPlacePayment, and any other type is booked as a donation, ticket or video.
 */
function pay(payment: Payments, account: Account): Reply {
  if (payment.paymentType === 'CartPurchase' || payment.paymentType === 'DirectPurchase') {
    return payForGoods(account, payment, payment.marketPlacePayment);
  }
  const amount = amountOf(payment);
  // Written as a negation so that NaN is refused too; a test for amount <= 0 would let it pass.
  if (!(amount > 0)) return refusal('Please enter correct amount.');
  // As with goods, the charge is tried only if the purchase itself has no problem.
  const problem =
    purchaseProblem(account, payment) ?? charge(account, payment, amount, countryOfChannel(payment.channelID ?? 0));
  if (problem) return refusal(problem);
  // An order with such a payment waits until the app asks whether the money has arrived. For donations, tickets and videos the
  // app doesn't ask, so the payment is approved at once.
  const isApproved = payment.paymentServiceID === Service.easypaisa;
  addPurchase(account, payment, isApproved ? Status.Paid : statusAfter(payment.paymentServiceID));
  return success(null, 'Thank you for your payment.');
}

/**
 * The first operation leaves out cash on delivery unless the type is “payment”. SaveDonationInfo
 * goes on to pay if there is a customer id or a transaction number, or if the service is one of
 * the two cash services, which need neither.
 */
export const payments = [
  operation('GET Store/getMerchantPaymentServicesRegionwise/:regionID/:type', ({ params }) =>
    success(servicesIn(params.regionID).filter(({ id }) => params.type === 'payment' || id !== Service.cashOnDelivery)),
  ),
  operation('GET Channel/GetPayPalPaymentServices', () => success(servicesIn(PAKISTAN))),
  // Withdrawals can't go to a card, and the e-wallet is where the cash comes from.
  operation('GET Common/GetPaymentRegionServices/:regionID', ({ params }) =>
    success(servicesIn(params.regionID).filter(({ id }) => id !== Service.card && id !== Service.walletCash)),
  ),
  operation('GET Channel/GetPaymentServicesByRegionID/:regionID', ({ params }) => success(servicesIn(params.regionID))),
  operation('GET Channel/GetPaymentServicesByChannelID/:id', ({ params }) =>
    success(servicesIn(countryOfChannel(params.id))),
  ),

  sentByMember('POST Member/MakePayment', pay),
  sentByMember('POST Member/SaveDonationInfo', (payment: Payments, account) =>
    payment.payment_service_customer_id ||
    payment.serviceTransactionNumber ||
    payment.paymentServiceID === Service.cashOnDelivery ||
    payment.paymentServiceID === Service.walletCash
      ? pay(payment, account)
      : refusal('Your account with the payment service is missing.'),
  ),
  sentByMember('POST Member/MakeMarketplacePayment', (goods: MarketPlacePayment, account) =>
    payForGoods(account, {}, goods),
  ),
  sentByMember('POST Member/MakeMemberCartPayment', pay),
  sentByMember('POST Member/MakeDirectPayment', pay),

  sentByMember('POST Member/GetUsersEasyPaisaAccounts', (_, account) => {
    const { accounts } = walletOf(account);
    // The list goes out as JSON text inside the reply, and as null if there are no accounts.
    return success(accounts.length ? JSON.stringify({ accounts }) : null);
  }),
  operation(
    'POST Member/GetEasypaisaTxDetails',
    ({ account, body }: Call<never, Pick<Payments, 'serviceTransactionNumber'>>) => {
      // The transaction number that the app sends is compared with the purchase order number.
      const order = ordersOf(account).find(
        (candidate) => candidate.record.purchase_order_number === body.serviceTransactionNumber,
      );
      // Without a matching order the status is undefined, so an unknown number is answered as
      // pending too.
      if (order?.record.status_id !== Status.UnconfirmedPayment) return refusal('', 'PENDING');
      // This request is what confirms the payment: asking moves the waiting order to paid.
      moveOrder(order, Status.Paid);
      return { ...success(), status: 'SUCCESS' };
    },
  ),
  // For a donation to the channel itself, the member types the amount.
  operation('GET Channel/GetDenomsByContentID/:contentID/:contentType', ({ params }) =>
    success(params.contentType === 'Channel' ? [] : denominations),
  ),
  operation('GET Channel/GetTotalAmountByPostID/:postID/', ({ params }) =>
    success(findPost(params.postID)?.donations.reduce((sum, amount) => sum + amount, 0) ?? 0),
  ),
];
