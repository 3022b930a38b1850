/*
 * Runs `Checkout` without its component, against canned replies, from a loaded cart to the end of
 * a payment. `answerWith` has to come first, as it sets up the services that `checkoutOf` then
 * injects; `payInCash` takes the steps of a member who pays. Some tests change a reply or a signal
 * midway, to play a back end or cart that changes while the member pays.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { defer, of, throwError } from 'rxjs';

import { GlobalConstants } from '../../../environments/environment';
import { prepareOverlays } from '../../../testing/overlays';
import { MemberCart } from '../../models/cart.model';
import { PaymentService, PaymentServiceModel } from '../../models/payments.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { UnknownOutcome } from '../../services/rest-client';
import { SharedService } from '../../services/shared.service';
import { Checkout } from './checkout';
import { Wanted } from './wanted';

const success = (data: unknown): Reply => ({ status: 'success', message: '', data });
const refusal: Reply = { status: 'error', message: 'There is not enough in stock.', data: null };
const home = { id: 1, addressLine1: '7 Garden Lane', countryID: 167, cityID: 1 };
const office = { ...home, id: 2, addressLine1: '12 Clifton Arcade' };

/**
 * Has no `id`, like a line bought at once; tests with a stored cart add one, since `tick` tells
 * lines apart by it. `unit_price` counts once despite the quantity of 2: with delivery of 150, the
 * order comes to 500 + 150 = 650.
 */
const line = {
  product_id: 41,
  productParentID: 40,
  product: { id: 41, name: 'Gold Ring' },
  quantity: 2,
  unit_price: 500,
  communityId: 20_006,
  communityName: 'Noor Jewellers',
  currency: 'Rs.',
  country_id: 167,
};
const inLiveSale = { live_session_id: 851, session_id: 'stream-851' };
const news = [
  ['changeQuantity', { productId: 40, quantity: 2, description: 'Gold Ring has been purchased by Amina Khan' }],
  ['buy', { productId: 41, quantity: 2, description: 'Mina K has bought 2 Gold Ring', sessionId: 'stream-851' }],
];

afterEach(() => localStorage.clear());

/**
 * Given answers replace the defaults, being spread last. Each call returns the same reply object,
 * so a test that later sets its `data` changes what the next request gets.
 */
function answerWith(answers: Record<string, Reply>) {
  const all = {
    GetMemberShippingAddress: success([home, office]),
    GetAllDeliveryChargesByProductIDs: success([150, []]),
    getMemberEwalletCoins: success({ coins: 0 }),
    GetRedeemCoinRate: success([]),
    getCoinsRedeemPolicys: success([]),
    getMerchantPaymentServicesRegionwise: success([]),
    GetStorePurchaseOrdersByMember: success([]),
    ...answers,
  };
  return prepareOverlays(Object.fromEntries(Object.entries(all).map(([name, answer]) => [name, () => of(answer)])));
}

async function checkoutOf(wanted: Wanted): Promise<Checkout> {
  const checkout = TestBed.runInInjectionContext(() => new Checkout(wanted));
  // `proceed` builds the order from the lines and the chosen address, and both load
  // asynchronously.
  await vi.waitUntil(() => checkout.cartItems().length && checkout.addresses.selectedShippingAddress());
  return checkout;
}

async function payInCash(checkout: Checkout): Promise<void> {
  checkout.proceed();
  await vi.waitUntil(() => checkout.flow.isSumKnown());
  checkout.flow.selectPaymentService({ id: PaymentService.cashOnDelivery } as PaymentServiceModel);
  checkout.flow.selectPaymentMethod();
  await vi.waitUntil(() => !checkout.flow.busy());
}

it.each([
  { what: 'a purchase in a live sale', sale: inLiveSale, reply: success(null), says: news, count: 4, events: [] },
  {
    what: 'a purchase elsewhere',
    sale: { live_session_id: 0, session_id: '' },
    reply: success(null),
    says: [],
    count: 3,
    events: [2],
  },
  { what: 'a refused payment', sale: inLiveSale, reply: refusal, says: [], count: 3, events: [] },
])('tells all who should know of $what', async ({ sale, reply, says, count, events }) => {
  answerWith({ MakePayment: reply });
  // This count outlives a test, so each case sets it anew. The live sale raises it from 3 to 4; a
  // purchase elsewhere sends its quantity of 2 to `productQuantity` instead, and a refused one
  // does neither.
  GlobalConstants.puchasesCount = 3;
  const heard: number[] = [];
  TestBed.inject(SharedService).productQuantity.subscribe(({ quantity }) => heard.push(quantity));
  const say = vi.fn(() => true);
  const cart = { memberCart: { ...line, ...sale } } as MemberCart;
  const checkout = await checkoutOf({ Cart: () => cart, CartItem: () => undefined, room: () => ({ say }) });

  await payInCash(checkout);
  expect(say.mock.calls).toMatchObject(says);
  expect([GlobalConstants.puchasesCount, heard]).toEqual([count, events]);
});

it.each([
  { product_id: 41, stage: 'paid', what: 'the same' },
  { product_id: 77, stage: 'unknown', what: 'other goods' },
])(
  'is "$stage" when there was no answer and the history has an order of $what since',
  async ({ product_id, stage }) => {
    const orders = success([]);
    answerWith({ GetStorePurchaseOrdersByMember: orders, MakePayment: refusal });
    // `defer` waits for the subscription: the order enters the history, empty until then, as the
    // payment goes out, and the answer is lost. The sum of 650 fits both cases, so the product
    // decides: 41 was paid for here, 77 was not.
    const payment = defer(() => {
      orders.data = [{ total: 650, purchase_orders: [{ purchase_order_items: [{ product_id }] }] }];
      return throwError(() => new UnknownOutcome());
    });
    vi.spyOn(TestBed.inject(ApiService), 'MakePayment').mockReturnValue(payment);
    const cart = { memberCart: line } as MemberCart;
    const checkout = await checkoutOf({ Cart: () => cart, CartItem: () => undefined, room: () => undefined });

    await payInCash(checkout);
    expect(checkout.flow.stage()).toBe(stage);
  },
);

it('does not take an earlier order of the same sum for one that follows on a payment without an answer', async () => {
  // Different store ids make two stores of one line each, both costing 650. The history holds an
  // order for the second from the start, so neither product nor sum can tell it from the payment
  // made later.
  const lines = [41, 42].map((product_id) => ({ ...line, id: product_id, communityId: product_id, product_id }));
  const earlier = { total: 650, purchase_orders: [{ purchase_order_items: [{ product_id: 42 }] }] };
  answerWith({ GetMemberCartItems: success(lines), GetStorePurchaseOrdersByMember: success([earlier]) });
  const pay = vi.fn(() => throwError(() => new UnknownOutcome()));
  Object.assign(TestBed.inject(ApiService), { MakePayment: pay });
  const checkout = await checkoutOf({ Cart: () => undefined, CartItem: () => undefined, room: () => undefined });
  const only = (store: number) => {
    for (const [at, order] of checkout.cartItems().entries()) checkout.tick(order, at === store);
  };

  only(0);
  await payInCash(checkout);
  only(1);
  await payInCash(checkout);
  expect([checkout.flow.stage(), pay.mock.calls.length]).toEqual(['unknown', 2]);
});

it('leads back from the payment once it is known that the store is abroad', async () => {
  const toasts = answerWith({});
  const cart = signal({ memberCart: { ...line, country_id: 0 } } as MemberCart);
  const checkout = await checkoutOf({ Cart: cart, CartItem: () => undefined, room: () => undefined });

  checkout.proceed();
  expect(checkout.flow.stage()).toBe('services');
  // The changed signal loads the line again. `follow` sees that it differs from the order, and
  // `orderFrom` now refuses it, which ends the payment with the warning.
  cart.set({ memberCart: { ...line, country_id: 233 } } as MemberCart);
  await vi.waitUntil(() => checkout.flow.stage() === 'start');
  expect(toasts.showWarning).toHaveBeenCalledWith('International order is not supported here.');
});

it('costs what the cart costs after a refusal, and keeps what the member has chosen for the next visit', async () => {
  const priced = (unit_price: number) =>
    [20_006, 20_007].map((communityId, at) => ({ ...line, id: at + 1, communityId, unit_price }));
  const cart = success(priced(500));
  answerWith({ GetMemberCartItems: cart, MakePayment: refusal });
  const wanted = { Cart: () => undefined, CartItem: () => undefined, room: () => undefined };
  const checkout = await checkoutOf(wanted);
  const [, second] = checkout.cartItems();
  if (second) checkout.tick(second, false);
  checkout.addresses.select(office.id);

  // The checkout still holds the price of 500 and learns of 600 only when the refusal makes
  // `lookAgain` reload the cart. With one store of two ticked, the goods cost 600.
  cart.data = priced(600);
  await payInCash(checkout);
  await vi.waitUntil(() => checkout.pricing.price().totalSubPrice === 600);
  expect([checkout.flow.stage(), checkout.flow.refusal()]).toEqual(['services', refusal.message]);

  const later = await checkoutOf(wanted);
  expect(later.cartItems().map(({ isChecked }) => isChecked)).toEqual([true, false]);
  expect(later.addresses.selectedShippingAddress()).toEqual(office);
});
