import { computed, effect, signal, untracked } from '@angular/core';
import { map, Observable } from 'rxjs';

import { Checkout } from '../../../common-components/checkout/checkout';
import { Refusal } from '../../../helpers/accepted';
import { isTestSystem } from '../../../helpers/payments/is-test-payment';
import {
  cartOfLines,
  cartPurchase,
  directPurchase,
  Goods,
  Means,
  Payer,
} from '../../../helpers/payments/payment-bodies';
import { groupByCartItems, orderFrom } from '../../../helpers/payments/store-orders';
import { MemberCartItem } from '../../../models/cart.model';
import { RoomVoice } from '../../../models/live-socket-message.model';
import { Payments } from '../../../models/payments.model';
import { Reply } from '../../../models/reply.model';
import { MemberShippingAddress } from '../../../models/shipping.model';
import { CartLink, linkedLines } from '../../../services/payments/cart-link';

const ADDRESS_IS_GONE = 'The address that you have chosen is no longer there. Please look where your order goes.';

/** A checkout that begins where the app has handed it over: what is bought, and where it goes, stands in the link. */
export class LinkedCheckout extends Checkout {
  /** Why this can't be paid. */
  readonly problem = signal('');

  /** A payment that was refused loads them again. Only other lines make another order. */
  private readonly linked = computed(() => this.memberCartItems.rows(), {
    equal: (one, other) => JSON.stringify(one) === JSON.stringify(other),
  });

  constructor(
    private readonly link: () => CartLink,
    room: () => RoomVoice,
  ) {
    super({ Cart: () => undefined, CartItem: () => undefined, room });
    effect(() => {
      const lines = this.linked();
      const { isLoading, failed, rows } = this.addresses.memberShippingAddresses;
      if (this.memberCartItems.isLoading() || isLoading() || failed()) return;
      const addresses = rows();
      untracked(() => this.take(lines, addresses));
    });
  }

  protected override cardLabel(): string {
    return 'Pay using your debit card';
  }

  protected override load(): ReturnType<Checkout['load']> {
    const link = this.link();
    const lines: Observable<Reply<MemberCartItem[] | null>> = link.isDirect
      ? this.api.GetMemberCartItemsIosLog(link.memberID, 0)
      : this.api.GetMemberCartItems(link.memberID, link.cartID);
    return lines.pipe(map((reply) => ({ ...reply, data: linkedLines(reply.data ?? [], link) })));
  }

  /** The room of a live sale hears of the first line only. */
  protected override direct(): MemberCartItem | undefined {
    const { isDirect, room } = this.link();
    const line = isDirect ? this.order()?.lines[0] : undefined;
    return line && { ...line, productParentID: line.product_id, session_id: room };
  }

  protected override paymentFor(payer: Payer, goods: Goods, means: Means): Payments {
    const page: Payer = { ...payer, source: 'IOS' };
    return this.link().isDirect
      ? directPurchase(page, goods, cartOfLines(payer.member, [...this.linked()]), means, isTestSystem())
      : cartPurchase(page, goods, means, isTestSystem());
  }

  private take(lines: readonly MemberCartItem[], addresses: readonly MemberShippingAddress[]): void {
    if (this.flow.stage() === 'paid') return;
    const address = addresses.find(({ id }) => id === this.link().addressID);
    // What has made the member look again stays in sight.
    const notice = this.flow.refusal() || (address || !this.link().addressID ? '' : ADDRESS_IS_GONE);
    try {
      if (!lines.length) throw new Refusal('There is nothing to pay here any more.');
      this.begin(orderFrom(groupByCartItems(lines), addresses, address ?? addresses[0]));
      this.problem.set('');
    } catch (failure) {
      if (!(failure instanceof Refusal)) throw failure;
      this.problem.set(failure.message);
    }
    this.flow.refusal.set(notice);
  }
}
