import { Component, inject, input, output } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonModalToken } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { stillHere } from '../../helpers/pages/next-screen';
import { onVisit } from '../../helpers/pages/on-visit';
import { MemberCart, MemberCartItem } from '../../models/cart.model';
import { RoomVoice } from '../../models/live-socket-message.model';
import { onAppReturn } from '../../services/app-returns';
import { together } from '../../services/lists/together';
import { AddressChoiceComponent } from '../addresses/address-choice.component';
import { EmptyStateComponent } from '../empty-state.component';
import { ListStateComponent } from '../list-state.component';
import { PaymentComponent } from '../payment/payment.component';
import { Checkout } from './checkout';
import { DiscountsComponent } from './discounts.component';
import { OrderPlacedComponent } from './order-placed.component';
import { OrderTotalsComponent } from './order-totals.component';
import { StoreLinesComponent } from './store-lines.component';

/**
 * The way from a cart to a paid order: what is in it, where it goes, discounts, payment. Pages and sheets can host it:
 *
 *     <app-checkout />                                 all that the member's cart holds
 *     <app-checkout [CartItem]="line" />               one line of it, such as one booked in a live sale
 *     <app-checkout [Cart]="cart" [room]="room()" />   bought at once, without the cart
 *
 * In a sheet, its last button closes the sheet. After a payment it tells the rest of the app by itself.
 */
@Component({
  selector: 'app-checkout',
  imports: [
    AddressChoiceComponent,
    DiscountsComponent,
    EmptyStateComponent,
    IconDirective,
    IonButton,
    ListStateComponent,
    OrderPlacedComponent,
    OrderTotalsComponent,
    PaymentComponent,
    StoreLinesComponent,
  ],
  templateUrl: './checkout.component.html',
  styleUrl: './checkout.component.scss',
})
export class CheckoutComponent {
  /** A purchase at once, whose one line `memberCart` is in no cart. */
  readonly Cart = input<MemberCart>();
  readonly CartItem = input<Pick<MemberCartItem, 'id'>>();
  /** Hears of a purchase at once in the live sale that the member is watching. */
  readonly room = input<RoomVoice>();
  /** A purchase at once was refused: its product may cost more now, or be sold out. */
  readonly outdated = output();

  private readonly router = inject(Router);
  readonly sheet = inject(IonModalToken, { optional: true });
  readonly isHere = stillHere();

  readonly checkout = new Checkout(this);
  protected readonly flow = this.checkout.flow;
  protected readonly cart = together(this.checkout.memberCartItems, this.checkout.addresses.memberShippingAddresses);
  protected readonly emptyCartPicture = environment.emptyCartPicture;

  constructor() {
    onVisit(() => this.checkout.restart());
    // On iOS the member comes back from where the cart was paid.
    onAppReturn(() => this.checkout.memberCartItems.reload());
  }

  protected gotoLiveSales(): void {
    void this.router.navigate(['live-timeline']);
  }
}
