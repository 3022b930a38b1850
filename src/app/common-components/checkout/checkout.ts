import { computed, inject, linkedSignal, signal } from '@angular/core';
import { Observable, of } from 'rxjs';

import { GlobalConstants } from '../../../environments/environment';
import { confirm } from '../../components/modals/confirmdialogs.component';
import { accepted, Refusal } from '../../helpers/accepted';
import { isTestPayment } from '../../helpers/payments/is-test-payment';
import { cartPurchase, directPurchase, Goods, Means, Payer } from '../../helpers/payments/payment-bodies';
import { purchaseNews, quantityNews } from '../../helpers/payments/purchase-news';
import { groupByCartItems, Order, orderFrom, ordersToPay } from '../../helpers/payments/store-orders';
import { MemberCart, MemberCartItem } from '../../models/cart.model';
import { RoomVoice } from '../../models/live-socket-message.model';
import { Payments, PaymentService, PaymentServiceModel } from '../../models/payments.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { PaymentLock } from '../../services/payments/payment-lock';
import { SharedService } from '../../services/shared.service';
import { AddressBook } from '../addresses/address-book';
import { PaymentFlow } from '../payment/payment-flow';
import { usualWays, Way } from '../payment/payment-profile';
import { CartHandOff } from './cart-hand-off';
import { Pricing } from './pricing';

/** What is bought: the line of a purchase at once, one line of the member's cart, or all of it. */
export interface Wanted {
  readonly Cart: () => MemberCart | undefined;
  readonly CartItem: () => Pick<MemberCartItem, 'id'> | undefined;
  readonly room: () => RoomVoice | undefined;
  /** Hears when the line of a purchase at once may not be right any more. */
  readonly outdated?: { emit: () => void };
  /** What it is shown in closes when the payment goes on elsewhere. */
  readonly sheet?: { dismiss: () => unknown } | null;
}

/** From the lines of a cart to a paid order. */
export class Checkout {
  protected readonly api = inject(ApiService);
  protected readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly outside = inject(CartHandOff);
  private readonly shared = inject(SharedService);
  private readonly lock = inject(PaymentLock);

  readonly memberCartItems = loadedList(
    () => ({ cart: this.wanted.Cart(), cartID: this.wanted.CartItem()?.id ?? 0 }),
    ({ cart, cartID }) => this.load(cart, cartID),
  );
  /**
   * The places of the stores that the member has ticked or unticked. At first, and when the lines are others than before,
   * all are ticked, or none where the payment goes on elsewhere.
   */
  private readonly changed = linkedSignal<string, readonly number[]>({
    source: computed(() =>
      this.memberCartItems
        .rows()
        .map(({ id }) => id)
        .join(),
    ),
    computation: () => [],
  });
  readonly cartItems = computed(() =>
    groupByCartItems(this.memberCartItems.rows()).map((store, place) => ({
      ...store,
      isChecked: this.changed().includes(place) === this.outside.isNeeded,
    })),
  );
  readonly addresses = new AddressBook();

  /** What the member has decided to buy; undefined before. */
  readonly order = signal<Order | undefined>(undefined);
  readonly pricing = new Pricing(this.order);
  private cart?: MemberCart | undefined;

  readonly flow: PaymentFlow = new PaymentFlow({
    first: 'start',
    cardLabel: this.cardLabel(),
    services: loadedList(this.order, ({ countryID }) =>
      this.api.getMerchantPaymentServicesRegionwise(countryID, 'payment'),
    ),
    ways: { ...usualWays, [PaymentService.cashOnDelivery]: 'cash' },
    channelID: () => 0,
    currency: () => this.order()?.currency ?? '',
    amount: () => this.pricing.price().payable,
    sources: this.pricing.sources,
    check: (service) => this.check(service),
    asksBefore: (way) => way !== 'cash',
    incomplete: {
      card: new Refusal('Enter card detail'),
      wallet: new Refusal('Incorrect account information', 'error'),
    },
    pay: (payer, means) => this.pay(payer, means),
    history: (memberID) => this.api.GetStorePurchaseOrdersByMember(memberID),
    listedUnder: 'My Orders',
    paid: (way) => this.onPaid(way),
    refused: () => this.lookAgain(),
  });

  constructor(private readonly wanted: Wanted) {}

  /** Begins anew with what the member has now, unless it is still open whether a payment has arrived. */
  restart(): void {
    if (this.flow.busy() || this.flow.stage() === 'unknown') return;
    this.flow.stage.set('start');
    this.changed.set([]);
    this.memberCartItems.reload();
    this.addresses.restart();
    // The member may come back while a payment for what is still in the cart is on its way.
    if (this.lock.isTaken) void this.lock.end().then(() => this.memberCartItems.reload());
  }

  tick(place: number, isChecked: boolean): void {
    const isChanged = isChecked === this.outside.isNeeded;
    this.changed.update((places) => (isChanged ? [...places, place] : places.filter((other) => other !== place)));
  }

  async deleteOrderFromCart(line: MemberCartItem): Promise<void> {
    const question = `Are you sure you want to remove order for product ${line.product?.name ?? ''}`;
    if (!(await confirm(this.dialogs, question))) return;
    // What is bought at once lies in no cart.
    const removal = line.id ? accepted(this.api.RemoveMemberCartItem(line.id), 'error') : Promise.resolve();
    try {
      await this.memberCartItems.removeAhead(({ id }) => id === line.id, removal);
      this.shared.getNotifications();
    } catch (failure) {
      this.notifications.showFailure(failure);
    }
  }

  /** From the cart to the payment. */
  proceed(): void {
    try {
      const order = orderFrom(
        this.cartItems(),
        this.addresses.memberShippingAddresses.rows(),
        this.addresses.selectedShippingAddress(),
      );
      if (this.outside.isNeeded) void this.outside.pay(order, this.wanted);
      else this.begin(order);
    } catch (refusal) {
      this.notifications.showFailure(refusal);
    }
  }

  /** From a card or wallet account to the services, and from these to the cart. */
  goBack(): void {
    this.flow.goBack();
    // The payment may have been refused because the address is gone.
    if (this.flow.stage() === 'start') this.addresses.memberShippingAddresses.reload();
  }

  protected cardLabel(): string | undefined {
    return undefined;
  }

  protected begin(order: Order): void {
    // Each country has services of its own.
    if (order.countryID !== this.order()?.countryID) this.flow.service.set(undefined);
    this.order.set(order);
    this.cart = this.wanted.Cart();
    this.flow.begin();
  }

  protected load(cart: MemberCart | undefined, cartID: number): Observable<Reply<MemberCartItem[] | null>> {
    return cart
      ? of({ status: 'success', message: '', data: [cart.memberCart] })
      : this.api.GetMemberCartItems(this.authentication.memberID, cartID);
  }

  /** What was bought at once. */
  protected direct(): MemberCartItem | undefined {
    return this.cart?.memberCart;
  }

  protected paymentFor(payer: Payer, goods: Goods, means: Means): Payments {
    return this.cart
      ? directPurchase(payer, goods, this.cart, means, isTestPayment())
      : cartPurchase(payer, goods, means, isTestPayment());
  }

  private async check({ id }: PaymentServiceModel): Promise<void> {
    if (!(this.pricing.price().totalPrice > 0)) {
      throw new Refusal('This discount is higher than the price of your order.');
    }
    if (id !== PaymentService.walletCash) return;
    const { data } = await accepted(this.api.getMemberEwalletCoins(this.authentication.memberID));
    if (data.cash < this.pricing.price().payable) {
      throw new Refusal(
        'You do not have sufficient cash balance in your wallet to make this transaction successful. ' +
          'Please use another payment service.',
      );
    }
  }

  private pay(payer: Payer, means: Means): Observable<Reply> {
    return this.api.MakePayment(this.paymentFor(payer, this.goods(), means));
  }

  /** Something may be sold out or cost more now: the member finds it in the cart. */
  private lookAgain(): void {
    this.memberCartItems.reload();
    this.wanted.outdated?.emit();
    this.pricing.checkAgain();
  }

  private goods(): Goods {
    const order = this.order();
    if (!order) throw new Refusal('Please select item(s) to proceed');
    const { price, voucherModel, isCoinRedeem, coinRate, shipping } = this.pricing;
    const { totalPrice, discount, coins } = price();
    const [delivery, charges] = shipping();
    return {
      currency: order.currency,
      price: totalPrice,
      discount,
      shipping: delivery,
      addressID: order.address.id ?? 0,
      countryID: order.countryID,
      orders: ordersToPay(order, this.authentication.memberID, charges),
      ...(isCoinRedeem() && { redeemed: { coins, coinRate: coinRate() ?? 0 } }),
      voucherID: voucherModel()?.id,
    };
  }

  private onPaid(way: Way | undefined): void {
    const bought = this.order()?.lines ?? [];
    this.memberCartItems.remove(({ id }) => bought.some((line) => line.id === id));
    const line = this.direct();
    if (line) this.tellOfPurchase(line);
    else if (way === 'card') localStorage.setItem('is_card_verified', '0');
    this.shared.getNotifications();
  }

  private tellOfPurchase(line: MemberCartItem): void {
    if (!line.session_id) return this.shared.quantityUpdateValue(line);
    GlobalConstants.puchasesCount++;
    const { memberID, accountName, memberName } = this.authentication;
    this.wanted.room()?.say('changeQuantity', quantityNews(line, { memberID, name: accountName }));
    this.wanted.room()?.say('buy', purchaseNews(line, { memberID, name: memberName }));
  }
}
