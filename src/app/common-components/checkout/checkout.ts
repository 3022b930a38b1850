import { computed, effect, inject, signal, untracked } from '@angular/core';
import { map, Observable, of } from 'rxjs';

import { GlobalConstants } from '../../../environments/environment';
import { confirm } from '../../components/modals/confirmdialogs.component';
import { accepted, noneIfRefused, Refusal } from '../../helpers/accepted';
import { isOrderOf, onlyLike } from '../../helpers/payments/arrived';
import { isTestPayment } from '../../helpers/payments/is-test-payment';
import { cartPurchase, directPurchase, Goods, Means, Payer } from '../../helpers/payments/payment-bodies';
import { purchaseNews, quantityNews } from '../../helpers/payments/purchase-news';
import { groupByCartItems, NO_ADDRESS, Order, orderFrom, ordersToPay } from '../../helpers/payments/store-orders';
import { servicesFor, Way } from '../../helpers/payments/ways';
import { MemberCart, MemberCartItem, StorePurchaseOrder } from '../../models/cart.model';
import { Payments } from '../../models/payments.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { CartChoices, OrderChoices } from '../../services/payments/cart-choices';
import { PaymentLock } from '../../services/payments/payment-lock';
import { SharedService } from '../../services/shared.service';
import { AddressBook } from '../addresses/address-book';
import { PaymentFlow } from '../payment/payment-flow';
import { CartHandOff } from './cart-hand-off';
import { Pricing, TOO_HIGH } from './pricing';
import { Wanted } from './wanted';

const ADDRESS_IS_GONE = 'The address of your order is no longer there. Please look where it goes now.';

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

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
  private readonly kept = inject(CartChoices);
  private readonly own = new OrderChoices();
  private readonly choices = computed(() => (this.wanted.Cart() || this.wanted.CartItem() ? this.own : this.kept));
  /** At first all stores are ticked, or none where the payment goes on elsewhere. */
  readonly cartItems = computed(() => {
    const changed = this.choices().changedLines();
    return groupByCartItems(this.memberCartItems.rows()).map((store) => ({
      ...store,
      isChecked: store.purchase_order_items.some(({ id }) => changed.includes(id)) === this.outside.isNeeded,
    }));
  });
  readonly addresses = new AddressBook(() => this.choices().addressID);

  protected readonly cardLabel: string | undefined = undefined;
  /** What the member has decided to buy; undefined before. */
  readonly order = signal<Order | undefined>(undefined);
  /** The order as it was when the member went on to the payment. */
  private readonly begun = signal<Order | undefined>(undefined);
  readonly pricing = new Pricing(this.order, this.begun);
  private cart?: MemberCart | undefined;

  readonly flow: PaymentFlow = new PaymentFlow({
    first: 'start',
    cardLabel: () => this.cardLabel,
    purpose: () => 'goods',
    // `LinkedCheckout` puts its own into the request.
    source: 'Mobile',
    things: () => this.things(),
    services: loadedList(
      () => {
        const order = this.begun();
        // The member's region may be found out only now.
        return order && { order, isOwnRegion: this.pricing.isRegionApplicable() };
      },
      ({ order: { countryID, address }, isOwnRegion }) =>
        this.api
          .getMerchantPaymentServicesRegionwise(countryID || address.countryID, 'payment')
          .pipe(map((reply) => ({ ...reply, data: servicesFor('goods', reply.data ?? [], isOwnRegion) }))),
    ),
    accountsHeading: 'Select your card to pay',
    channelID: () => 0,
    currency: () => this.order()?.currency ?? '',
    amount: () => this.pricing.price().payable,
    sources: this.pricing.sources,
    check: () => this.check(),
    asksBefore: (way) => way !== 'cash' && way !== 'courier',
    incomplete: {
      card: new Refusal('Enter card detail'),
      wallet: new Refusal('Incorrect account information', 'error'),
    },
    pay: (payer, means) => this.pay(payer, means),
    history: (memberID, sum, things) =>
      this.api.GetStorePurchaseOrdersByMember(memberID).pipe(onlyLike(isOrderOf(things, sum))),
    listedUnder: 'My Orders',
    paid: (way) => this.onPaid(way),
    paidBefore: () => this.lookAgain(),
    refused: () => this.lookAgain(),
    isHere: () => this.wanted.isHere?.() ?? true,
  });

  /** The member pays, and nothing has been sent yet. */
  readonly isOpen = computed(() => !['start', 'paying', 'unknown', 'paid'].includes(this.flow.stage()));

  constructor(private readonly wanted: Wanted) {
    effect(() => this.choices().holdFor(this.memberCartItems.rows().map(({ id }) => id)));
    const lines = computed(() => this.memberCartItems.rows(), { equal: isSame });
    effect(() => {
      lines();
      this.addresses.memberShippingAddresses.rows();
      if (this.isOpen() && !this.memberCartItems.isLoading()) untracked(() => this.follow());
    });
  }

  /** Begins with what the member has now, unless a payment is still open, or has ended while the member was elsewhere. */
  restart(): void {
    if (this.flow.takeNews() || this.flow.busy() || this.flow.stage() === 'unknown') return;
    this.flow.stage.set('start');
    this.memberCartItems.reload();
    this.addresses.memberShippingAddresses.reload();
    // The member may come back while a payment for what is still in the cart is on its way.
    if (this.lock.isTaken) void this.lock.end().then(() => this.memberCartItems.reload());
  }

  tick({ purchase_order_items }: StorePurchaseOrder, isChecked: boolean): void {
    const ids = purchase_order_items.map(({ id }) => id);
    const isChanged = isChecked === this.outside.isNeeded;
    this.choices().changedLines.update((changed) => [
      ...changed.filter((id) => !ids.includes(id)),
      ...(isChanged ? ids : []),
    ]);
  }

  async deleteOrderFromCart(line: MemberCartItem): Promise<void> {
    const question = `Are you sure you want to remove order for product ${line.product?.name ?? ''}`;
    if (!(await confirm(this.dialogs, question))) return;
    // What is bought at once lies in no cart.
    const inCart = this.wanted.Cart() ? undefined : line.id;
    const removal = inCart ? accepted(this.api.RemoveMemberCartItem(inCart), 'error') : Promise.resolve();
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
        this.outside.isNeeded ? NO_ADDRESS : undefined,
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

  protected begin(order: Order): void {
    this.begun.set(order);
    this.take(order);
    this.flow.begin();
  }

  protected load(cart: MemberCart | undefined, cartID: number): Observable<Reply<MemberCartItem[] | null>> {
    return cart
      ? of({ status: 'success', message: '', data: [cart.memberCart] })
      : this.api.GetMemberCartItems(this.authentication.memberID, cartID).pipe(noneIfRefused());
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

  /** While the member pays, the order follows the cart: something may cost more now, or be gone. */
  private follow(): void {
    const order = this.order();
    if (!order) return;
    const { isLoading, failed, rows } = this.addresses.memberShippingAddresses;
    const isGone = !isLoading() && !failed() && rows().every(({ id }) => id !== order.address.id);
    if (isGone) return this.endWith(ADDRESS_IS_GONE);
    const lines = this.memberCartItems.rows().filter(({ id }) => order.lines.some((line) => line.id === id));
    if (isSame(lines, order.lines)) return;
    // All of it may have been paid elsewhere.
    if (!lines.length) return this.endWith('');
    try {
      this.take(orderFrom(groupByCartItems(lines), [order.address], order.address));
      this.pricing.checkAgain();
    } catch (failure) {
      if (!(failure instanceof Refusal)) throw failure;
      // Only now it is known where the store is.
      this.endWith(failure.message);
    }
  }

  /** Leads back to the cart, with what the last payment was refused for, or with this. */
  private endWith(reason: string): void {
    const said = this.flow.refusal() || reason;
    this.flow.giveUp();
    if (said) this.notifications.showWarning(said);
  }

  private take(order: Order): void {
    this.order.set(order);
    this.cart = this.wanted.Cart();
  }

  /** By its product, a line is found again that was put into the cart anew, or that is bought at once this time. */
  private things(): string[] {
    return (this.order()?.lines ?? []).map(({ product_id }) => `product ${product_id}`);
  }

  private async check(): Promise<void> {
    if (!(this.pricing.price().totalPrice > 0)) throw new Refusal(TOO_HIGH);
    if (this.flow.way() !== 'cash') return;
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
    this.addresses.memberShippingAddresses.reload();
    this.shared.getNotifications();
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
      // The coins may have been spent elsewhere since.
      ...(isCoinRedeem() && coins > 0 && { redeemed: { coins, coinRate: coinRate() ?? 0 } }),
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
