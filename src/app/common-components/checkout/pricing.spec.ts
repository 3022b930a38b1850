/*
 * Checks how a price reacts to vouchers, coins, a move to another country and delivery charges,
 * with the back end replaced by functions that answer from shared variables. Those variables are
 * read at the moment of a call, so a test sets them before it triggers the request. The same
 * signal serves as order and as checkout, because Pricing gets no second argument: each new order
 * object also ends the discounts. Requests settle later, so the helpers wait on signals before a
 * test goes on.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, Subject } from 'rxjs';

import { prepareOverlays } from '../../../testing/overlays';
import { Refusal } from '../../helpers/accepted';
import { Order } from '../../helpers/payments/store-orders';
import { Reply } from '../../models/reply.model';
import { DeliveryCharges } from '../../models/shipping.model';
import { CheckedVoucher } from '../../models/voucher.model';
import { AuthenticationService } from '../../services/authentication.service';
import { RequestFailure } from '../../services/rest-client';
import { Pricing } from './pricing';

const success = <Data>(data: Data): Reply<Data> => ({ status: 'success', message: '', data });
const refusal = { status: 'error', message: 'There is no such voucher.', data: null };
/**
 * Fits the order below: 1000 is above the minimum of 500, and 100 is less than 1000.
 */
const voucher = { id: 8001, value: 100, min_amount: 500, on_hold: 0 };
const order = { lines: [{ unit_price: 1000, product_id: 7 }], address: { cityID: 1 }, countryID: 167 };

let checked: Reply<CheckedVoucher | null>;
let coins: number;
let toasts: ReturnType<typeof prepareOverlays>;
/**
 * Stays silent until a test sends something. Until then the delivery costs nothing.
 */
let charges: Subject<Reply<DeliveryCharges | null>>;
const wanted = signal<Order | undefined>(undefined);

beforeEach(() => {
  charges = new Subject();
  coins = 20;
  // The copy is a new object, so the signal sees a change even though the content is the same.
  wanted.set({ ...order } as unknown as Order);
  toasts = prepareOverlays({
    GetAllDeliveryChargesByProductIDs: () => charges,
    getMemberEwalletCoins: () => of(success({ coins })),
    GetRedeemCoinRate: () =>
      of(
        success([
          { regionID: 167, coin_price: 3 },
          { regionID: 233, coin_price: 0.01 },
        ]),
      ),
    getCoinsRedeemPolicys: () => of(success([{ min_value: 1000, max_value: 5000, percentage: 10 }])),
    VerifyVoucherCode: () => of(checked),
  });
});
afterEach(() => localStorage.clear());

/**
 * Pricing calls inject() while it is built, hence the injection context. The coins count as 0
 * until the wallet has answered, so 20 shows that it has.
 */
async function priced(): Promise<Pricing> {
  const pricing = TestBed.runInInjectionContext(() => new Pricing(wanted));
  await vi.waitUntil(() => pricing.price().coins === 20);
  return pricing;
}

/**
 * The reply must be in place before the check starts. The check returns no promise, so its end is
 * seen from the running signal.
 */
async function apply(pricing: Pricing, code: string, reply: typeof checked): Promise<void> {
  checked = reply;
  pricing.voucherCode.set(code);
  pricing.verifyVoucherCode();
  await vi.waitUntil(() => !pricing.checking.running());
}

// The first voucher takes off 200, so a total of 800 means that it is still held, 1000 that none
// is, and 900 that the second one took over. Both limits are strict: a minimum of 1000 or a value
// of 1000 already rules a voucher out for goods of 1000.
it.each([
  { why: 'is good', reply: success(voucher), total: 900, says: undefined, notice: 'valid' },
  {
    why: 'needs a higher price than this one',
    reply: success({ ...voucher, min_amount: 1000 }),
    total: 1000,
    says: 'For applying this minimum amount is: 1000',
  },
  {
    why: 'leaves nothing to pay',
    reply: success({ ...voucher, value: 1000 }),
    total: 1000,
    says: 'This discount is higher than the price of your order.',
  },
  {
    why: 'is on hold, while the one before stays',
    reply: success({ ...voucher, on_hold: 1 }),
    total: 800,
    says: 'voucher is on hold you cannot use it.',
    notice: 'invalid',
  },
  {
    why: 'is used, while the one before stays',
    reply: success(null),
    total: 800,
    says: 'voucher has bee already used or the voucher has been expired.',
    notice: 'invalid',
  },
  {
    why: 'is the first one, used elsewhere meanwhile',
    code: 'FIRST',
    reply: success(null),
    total: 1000,
    says: 'voucher has bee already used or the voucher has been expired.',
    notice: 'invalid',
  },
  { why: 'is unknown', reply: refusal, total: 1000, says: undefined, notice: 'invalid' },
  { why: 'is empty', code: '', reply: refusal, total: 1000, says: 'Please enter voucher code first..' },
])('costs $total with a second voucher that $why', async ({ code = 'SECOND', reply, total, says, notice }) => {
  const pricing = await priced();
  await apply(pricing, 'FIRST', success({ ...voucher, value: 200 }));
  await apply(pricing, code, reply);
  expect([pricing.price().totalPrice, pricing.notice()]).toEqual([total, notice]);
  expect(pricing.voucherModel()?.value ?? 0).toBe(1000 - total);
  // Without an expected message there must have been no failure at all, as lastCall is then
  // undefined.
  expect(toasts.showFailure.mock.lastCall).toEqual(says && [new Refusal(says)]);
});

it('lets coins take the place of a voucher, and forgets both with the next order', async () => {
  const pricing = await priced();
  await apply(pricing, 'FIRST', success(voucher));
  // 20 coins at a rate of 3 are worth 60, which turns 1000 into 940.
  expect(pricing.redeemCoin(true)).toBe(true);
  expect([pricing.voucherModel(), pricing.voucherCode(), pricing.price().totalPrice]).toEqual([undefined, '', 940]);
  // One below the policy's minimum of 1000, so coins are turned down for this order.
  wanted.set({ ...order, lines: [{ unit_price: 999, product_id: 7 }] } as unknown as Order);
  expect(pricing.price().totalPrice).toBe(999);
  expect(pricing.redeemCoin(true)).toBe(false);
});

it.each([
  { discount: 'a voucher', total: 900, use: (pricing: Pricing) => apply(pricing, 'FIRST', success(voucher)) },
  { discount: 'coins', total: 940, use: (pricing: Pricing) => pricing.redeemCoin(true) },
])('gives up $discount when the member has moved to another country', async ({ total, use }) => {
  const pricing = await priced();
  await use(pricing);
  expect(pricing.price().totalPrice).toBe(total);
  // The order stays in 167 while the member is now in 233, so the two no longer match and the
  // discount is reset.
  TestBed.inject(AuthenticationService).changeMember(({ memberInfo }) => {
    if (memberInfo) memberInfo.regionID = 233;
  });
  expect(pricing.price().totalPrice).toBe(1000);
});

it('knows no price before the delivery charges have come, and keeps the last ones when others are refused', async () => {
  const pricing = await priced();
  const isKnown = () => pricing.sources.every((source) => !source.isLoading() && !source.failed());
  const orderAgain = async () => {
    // The new subject has to exist before the order changes, since that change asks for the
    // charges. A subject doesn't replay, so a reply sent before anyone listens would be lost.
    charges = new Subject();
    wanted.update((before) => before && { ...before });
    await vi.waitUntil(() => charges.observed);
    expect(isKnown()).toBe(false);
  };
  // The order matters: the first refusal finds no earlier charges and adds 0, the last one keeps
  // the 150 that came before it.
  const replies: [Reply<DeliveryCharges | null>, number][] = [
    [refusal, 1000],
    [success([150, []]), 1150],
    [refusal, 1150],
  ];
  for (const [reply, payable] of replies) {
    await orderAgain();
    charges.next(reply);
    await vi.waitUntil(isKnown);
    expect(pricing.price().payable).toBe(payable);
  }
  await orderAgain();
  // Unlike a refusal, a failed request leaves the price unknown.
  charges.error(new RequestFailure());
  await vi.waitUntil(() => pricing.deliveries.failed());
  expect(isKnown()).toBe(false);
});

it('costs more after a refusal when the coins were used elsewhere', async () => {
  const pricing = await priced();
  pricing.redeemCoin(true);
  coins = 5;
  pricing.checkAgain();
  // The coins stay switched on and are counted anew: 5 at a rate of 3 take off 15.
  await vi.waitUntil(() => pricing.price().totalPrice === 985);
});
