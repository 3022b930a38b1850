/*
 * Builds an order out of a cart link, so that the member goes straight to paying. The lines come
 * from the back end through load, the addresses from the list of the base class, and an effect
 * waits for both before start joins them into an order. What can't be ordered ends as a text in
 * problem. When it comes to paying, the link decides once more whether a direct purchase or a cart
 * is sent.
 */
import { effect, signal, untracked } from '@angular/core';
import { map, Observable } from 'rxjs';

import { Checkout } from '../../../common-components/checkout/checkout';
import { noneIfRefused, Refusal } from '../../../helpers/accepted';
import { isTestSystem } from '../../../helpers/payments/is-test-payment';
import {
  cartOfLines,
  cartPurchase,
  directPurchase,
  Goods,
  Means,
  Payer,
} from '../../../helpers/payments/payment-bodies';
import { groupByCartItems, NO_ADDRESS, orderFrom } from '../../../helpers/payments/store-orders';
import { MemberCartItem } from '../../../models/cart.model';
import { RoomVoice } from '../../../models/live-socket-message.model';
import { Payments } from '../../../models/payments.model';
import { Reply } from '../../../models/reply.model';
import { MemberShippingAddress } from '../../../models/shipping.model';
import { CartLink, linkedLines } from '../../../services/payments/cart-link';

/**
 * Used alone when nothing can replace the address, and as the beginning of a longer notice when
 * another one has been put in its place.
 */
const ADDRESS_IS_GONE = 'The address of your order is no longer there.';

/** A checkout that begins where the app has handed it over: what is bought, and where it goes, stands in the link. */
export class LinkedCheckout extends Checkout {
  /** Why this can't be paid. */
  readonly problem = signal('');
  protected override readonly cardLabel = 'Pay using your debit card';

  constructor(
    private readonly link: () => CartLink,
    room: () => RoomVoice,
  ) {
    super({ Cart: () => undefined, CartItem: () => undefined, room });
    effect(() => {
      const { isLoading, failed, rows } = this.addresses.memberShippingAddresses;
      // Addresses that failed to load must not pass for a member without addresses, which start
      // would refuse. Past the stage 'start' a list that changes no longer begins the order anew.
      if (this.flow.stage() !== 'start' || this.memberCartItems.isLoading() || isLoading() || failed()) return;
      const [lines, addresses] = [this.memberCartItems.rows(), rows()];
      // What start reads and writes stays out of the effect's dependencies, so only the stage and
      // the two lists can run it again.
      untracked(() => this.start(lines, addresses));
    });
  }

  protected override load(): ReturnType<Checkout['load']> {
    const link = this.link();
    const lines: Observable<Reply<MemberCartItem[] | null>> = link.isDirect
      ? this.api.GetMemberCartItemsIosLog(link.memberID, 0)
      : this.api.GetMemberCartItems(link.memberID, link.cartID);
    // A reply without data becomes an empty list, so linkedLines gets an array either way.
    return lines.pipe(
      noneIfRefused(),
      map((reply) => ({ ...reply, data: linkedLines(reply.data ?? [], link) })),
    );
  }

  /** The room of a live sale hears of the first line only. */
  protected override direct(): MemberCartItem | undefined {
    // Without a direct link, or before there is an order, the result is undefined.
    const { isDirect, room } = this.link();
    const line = isDirect ? this.order()?.lines[0] : undefined;
    return line && { ...line, productParentID: line.product_id, session_id: room };
  }

  protected override paymentFor(payer: Payer, goods: Goods, means: Means): Payments {
    const page: Payer = { ...payer, source: 'IOS' };
    const lines = [...(this.order()?.lines ?? [])];
    return this.link().isDirect
      ? directPurchase(page, goods, cartOfLines(payer.member, lines), means, isTestSystem())
      : cartPurchase(page, goods, means, isTestSystem());
  }

  private start(lines: readonly MemberCartItem[], addresses: readonly MemberShippingAddress[]): void {
    const chosen = addresses.find(({ id }) => id === this.link().addressID);
    // Say the member has the addresses 3 and 5. A link with 7 finds neither, so its address is
    // gone. A link without an address is not, and takes 3, the first. With no addresses at all it
    // counts as gone in both cases.
    const isGone = !chosen && (!!this.link().addressID || !addresses.length);
    // Members can't add an address here. If theirs is gone, another one in the country of the order is offered.
    const others = addresses.filter(({ countryID }) => countryID === lines.at(-1)?.country_id);
    try {
      if (!lines.length) throw new Refusal('There is nothing to pay here any more.');
      if (isGone && !others.length) throw new Refusal(ADDRESS_IS_GONE);
      // When the address is gone, others has at least one entry here, because the line before has
      // refused an empty list.
      const address = chosen ?? (isGone ? others : addresses)[0];
      this.begin(orderFrom(groupByCartItems(lines), addresses, address, NO_ADDRESS));
      this.problem.set('');
      if (isGone) this.flow.refusal.set(`${ADDRESS_IS_GONE} Please look where it goes now.`);
    } catch (failure) {
      // Only a Refusal has a text meant for the member; other errors go on to the caller.
      if (!(failure instanceof Refusal)) throw failure;
      this.problem.set(failure.message);
    }
  }
}
