/*
 * Takes the payment for a cart that was put together elsewhere and reaches this component as a
 * link. The link goes into a LinkedCheckout, which loads the lines, builds the order and offers
 * the flow that leads through the payment. A socket for live rooms stands beside it: the page
 * joins the room that the link names, and the checkout gets that room's voice.
 */
import { Component, input } from '@angular/core';

import { AddressComponent } from '../../../common-components/addresses/address.component';
import { DiscountsComponent } from '../../../common-components/checkout/discounts.component';
import { OrderPlacedComponent } from '../../../common-components/checkout/order-placed.component';
import { OrderTotalsComponent } from '../../../common-components/checkout/order-totals.component';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { PlaceholderRowsComponent } from '../../../common-components/placeholder-rows.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { onVisit } from '../../../helpers/pages/on-visit';
import { LiveRoomSocket } from '../../../services/live/live-room-socket';
import { CartLink } from '../../../services/payments/cart-link';
import { PagePaymentComponent } from '../page-payment.component';
import { LinkedCheckout } from './linked-checkout';

/** What a link has handed over, its price and its payment. */
@Component({
  selector: 'app-cart-payment',
  imports: [
    AddressComponent,
    DiscountsComponent,
    EmptyStateComponent,
    IconDirective,
    ListStateComponent,
    OrderPlacedComponent,
    OrderTotalsComponent,
    PagePaymentComponent,
    PlaceholderRowsComponent,
  ],
  templateUrl: './cart-payment.component.html',
  styles: `
    :host {
      display: block;
    }

    button {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      padding: 0;
    }

    section {
      margin-bottom: var(--space-4);
      padding: var(--space-4);
      background: var(--color-surface);
      border: 1px solid var(--color-line);
      border-radius: var(--radius);
      overflow-wrap: anywhere;
    }

    ul {
      margin: 0 0 var(--space-3);
      padding: 0;
      font-weight: 600;
      list-style: none;
    }

    h3 {
      display: flex;
      gap: var(--space-1);
      font-size: var(--text-body);
    }

    app-address {
      color: var(--color-text-quiet);
      font-size: var(--text-note);
    }

    h3 ion-icon {
      flex: none;
      color: var(--color-accent);
      font-size: 20px;
    }
  `,
})
export class CartPaymentComponent {
  readonly link = input.required<CartLink>();

  /**
   * Created before the checkout, whose second function reads its voice.
   */
  private readonly room = new LiveRoomSocket({ lists: [] });
  /**
   * Both arguments are functions, so link and voice are looked up when they are needed. Reading a
   * required input while the fields are still being set up would throw, because Angular has not
   * set it by then.
   */
  protected readonly checkout = new LinkedCheckout(
    () => this.link(),
    () => this.room.voice,
  );
  protected readonly flow = this.checkout.flow;

  constructor() {
    // The link is read inside the callback for the same reason. A link without a room joins none,
    // and the checkout works without it.
    onVisit(() => {
      const { room } = this.link();
      if (room) this.room.join(room);
    });
  }
}
