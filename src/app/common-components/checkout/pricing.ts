import { computed, inject, linkedSignal, Signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { noneIfRefused, Refusal, unlessRefused } from '../../helpers/accepted';
import { coinRateIn } from '../../helpers/payments/coin-rate';
import { priceOfOrder } from '../../helpers/payments/order-price';
import { Order } from '../../helpers/payments/store-orders';
import { Reply } from '../../models/reply.model';
import { DeliveryCharges } from '../../models/shipping.model';
import { CheckedVoucher } from '../../models/voucher.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList, oneRow } from '../../services/lists/loaded-list';
import { whenRegionChanges } from '../../services/member-region';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { Source } from '../figure.component';

/** There must be something left to pay for the goods. */
export const TOO_HIGH = 'This discount is higher than the price of your order.';

/**
 * What an order costs: its goods, less a voucher or coins, and the delivery. Each checkout begins without a discount;
 * there are none for goods of another region than the member's.
 */
export class Pricing {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  private readonly newOrder = () => this.order();
  private readonly newCheckout = () => this.checkouts();
  /**
   * A discount ends with each checkout, and also when the goods turn out to be from another country than the member: then the
   * fields are hidden in which the member could take it back.
   */
  private readonly newCheckoutOrCountry = () => [this.checkouts(), this.isRegionApplicable()];
  readonly deliveries = loadedList(this.newOrder, ({ lines, address }) => {
    const productIDs = new Set(lines.map(({ product, product_id }) => product?.id ?? product_id));
    return this.api
      .GetAllDeliveryChargesByProductIDs([...productIDs].join(), address.cityID, this.authentication.regionID)
      .pipe(oneRow());
  });
  private readonly wallets = loadedList(this.newCheckout, () =>
    this.api.getMemberEwalletCoins(this.authentication.memberID).pipe(unlessRefused(), oneRow()),
  );
  private readonly rates = loadedList(this.newCheckout, () =>
    this.api.GetRedeemCoinRate().pipe(noneIfRefused('warning')),
  );
  private readonly policies = loadedList(this.newCheckout, () =>
    this.api.getCoinsRedeemPolicys(this.authentication.regionID).pipe(noneIfRefused('warning')),
  );

  readonly checking = oneAtATime();
  /** What the price comes from, as long as no coins are used. A voucher that can't be checked leaves it as it was. */
  readonly sources: readonly Source[] = [
    this.deliveries,
    { isLoading: this.checking.running, failed: () => false, reload: () => undefined },
  ];
  readonly voucherCode = linkedSignal({ source: this.newCheckoutOrCountry, computation: () => '' });
  /** What became of the code, as long as it is the one that was checked. */
  readonly notice = linkedSignal<unknown, 'valid' | 'invalid' | undefined>({
    source: this.voucherCode,
    computation: () => undefined,
  });
  readonly voucherModel = linkedSignal<unknown, CheckedVoucher | undefined>({
    source: this.newCheckoutOrCountry,
    computation: () => undefined,
  });
  private heldCode = '';
  readonly isCoinRedeem = linkedSignal({ source: this.newCheckoutOrCountry, computation: () => false });

  readonly isRegionApplicable = computed(() => {
    const { countryID } = this.order() ?? {};
    return !!countryID && countryID === this.authentication.regionID;
  });
  /** What tells how many coins can be used here, and what they are worth. */
  readonly coinSources: readonly Source[] = [this.wallets, this.rates, this.policies];
  readonly coinRate = computed(() => coinRateIn(this.authentication.regionID, this.rates.rows()));
  /**
   * The delivery charges. If the back end refuses them, the last ones stay in force. Before any have come, the delivery costs
   * nothing.
   */
  readonly shipping = linkedSignal<DeliveryCharges | undefined, DeliveryCharges>({
    source: () => this.deliveries.rows()[0],
    computation: (charges, last) => charges ?? last?.value ?? [0, []],
  });
  readonly price = computed(() =>
    priceOfOrder({
      lines: this.order()?.lines ?? [],
      shipping_charges: this.shipping()[0],
      voucher: this.voucherModel(),
      isCoinRedeem: this.isCoinRedeem(),
      mycoins: this.wallets.rows()[0]?.coins ?? 0,
      coinRate: this.coinRate(),
      coinsRedeemPolicies: this.policies.rows(),
    }),
  );

  constructor(
    private readonly order: Signal<Order | undefined>,
    /** Changes each time that the member goes on to the payment. The order may change in between, too. */
    private readonly checkouts: Signal<unknown> = order,
  ) {
    whenRegionChanges(() => {
      this.deliveries.renew();
      this.policies.renew();
    });
  }

  verifyVoucherCode(): void {
    const checkout = this.checkouts();
    const code = this.voucherCode().trim();
    this.notice.set(undefined);
    void this.checking.run(async () => {
      if (!code) {
        this.voucherModel.set(undefined);
        throw new Refusal('Please enter voucher code first..');
      }
      const { memberID: member_id, regionID: country_id } = this.authentication;
      const reply = await firstValueFrom(this.api.VerifyVoucherCode({ member_id, country_id, code }));
      // The member may have gone back to the cart meanwhile.
      if (checkout === this.checkouts()) this.use(reply, code);
    });
  }

  /** For a payment that was refused: the voucher may have ended, the coins been used elsewhere, the charges have changed. */
  checkAgain(): void {
    this.deliveries.reload();
    this.wallets.reload();
    if (this.notice() === 'valid') this.verifyVoucherCode();
  }

  /** Answers whether coins are used now. They take the place of a voucher. */
  redeemCoin(isWanted: boolean): boolean {
    if (isWanted) {
      this.voucherCode.set('');
      this.voucherModel.set(undefined);
    }
    const isPossible = this.price().mydiscount > 0;
    this.isCoinRedeem.set(isWanted && isPossible);
    if (isWanted && !isPossible) this.notifications.showWarning(this.whyNoCoins());
    return this.isCoinRedeem();
  }

  private use({ status, data: voucher }: Reply<CheckedVoucher | null>, code: string): void {
    this.notice.set('invalid');
    // Another voucher that can't be used leaves the one that is held.
    if (status !== 'success' || code === this.heldCode) this.voucherModel.set(undefined);
    if (status !== 'success') return;
    if (!voucher) throw new Refusal('voucher has bee already used or the voucher has been expired.');
    if (voucher.on_hold !== 0) throw new Refusal('voucher is on hold you cannot use it.');
    const problem = this.whyNot(voucher);
    this.voucherModel.set(problem ? undefined : voucher);
    this.heldCode = code;
    this.notice.set(problem ? undefined : 'valid');
    if (problem) throw new Refusal(problem);
  }

  private whyNot({ min_amount, value }: CheckedVoucher): string {
    const { totalSubPrice } = this.price();
    if (totalSubPrice <= min_amount) return `For applying this minimum amount is: ${min_amount}`;
    return value < totalSubPrice ? '' : TOO_HIGH;
  }

  private whyNoCoins(): string {
    const [lowest] = this.policies.rows();
    return lowest && this.price().totalSubPrice < lowest.min_value
      ? 'Amount is not enough to redeem coins.'
      : 'You can’t use coins for this order.';
  }
}
