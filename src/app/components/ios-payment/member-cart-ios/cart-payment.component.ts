import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { DiscountsComponent } from '../../../common-components/checkout/discounts.component';
import { OrderPlacedComponent } from '../../../common-components/checkout/order-placed.component';
import { OrderTotalsComponent } from '../../../common-components/checkout/order-totals.component';
import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { PlaceholderRowsComponent } from '../../../common-components/placeholder-rows.component';
import { CartLink } from '../../../helpers/cart-link';
import { onVisit } from '../../../helpers/on-visit';
import { LiveRoomSocket } from '../../../services/live/live-room-socket';
import { PagePaymentComponent } from '../page-payment.component';
import { LinkedCheckout } from './linked-checkout';

/** What a link has handed over, its price and its payment. */
@Component({
  selector: 'app-cart-payment',
  imports: [
    DiscountsComponent,
    EmptyStateComponent,
    IonIcon,
    ListStateComponent,
    OrderPlacedComponent,
    OrderTotalsComponent,
    PagePaymentComponent,
    PlaceholderRowsComponent,
  ],
  template: `
    @if (road.canGoBack() && road.stage() !== 'services') {
      <button type="button" class="link" [disabled]="road.busy()" (click)="checkout.goBack()">
        <ion-icon name="arrow-back" />Back
      </button>
    }
    <app-list-state [list]="checkout.memberCartItems">
      @if (checkout.problem(); as problem) {
        <app-empty-state icon="shopping-cart" [text]="problem">
          <span>In the Lumavo app you can change it.</span>
        </app-empty-state>
      } @else if (road.stage() === 'start') {
        <app-placeholder-rows />
      } @else if (road.stage() === 'paid') {
        <app-order-placed [checkout]="checkout" />
      } @else {
        <app-page-payment empty="No payment method found in you region" [road]="road">
          @if (checkout.pricing.isRegionApplicable()) {
            <app-discounts [pricing]="checkout.pricing" [currency]="road.profile.currency()" [disabled]="road.busy()" />
          }
          <app-order-totals [pricing]="checkout.pricing" [currency]="road.profile.currency()" />
        </app-page-payment>
      }
    </app-list-state>
  `,
  styles: `
    button {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      padding: 0;
    }
  `,
})
export class CartPaymentComponent {
  readonly link = input.required<CartLink>();

  private readonly room = new LiveRoomSocket({ lists: {} });
  protected readonly checkout = new LinkedCheckout(
    () => this.link(),
    () => this.room.voice,
  );
  protected readonly road = this.checkout.road;

  constructor() {
    onVisit(() => {
      const { room } = this.link();
      if (room) this.room.join(room);
    });
  }
}
