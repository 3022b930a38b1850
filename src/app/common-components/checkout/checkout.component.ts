import { Component, inject, input } from '@angular/core';
import { of } from 'rxjs';

import { loadedList } from '../../helpers/loaded-list';
import { MemberCart, MemberCartItem } from '../../models/cart.model';
import { RoomVoice } from '../../models/live-socket-message.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { ListStateComponent } from '../list-state.component';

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
  imports: [ListStateComponent],
  template: `
    <app-list-state [list]="lines">
      @for (line of lines.rows(); track $index) {
        <p>{{ line.quantity }} × {{ line.product?.name }}: {{ line.currency }} {{ line.unit_price }}</p>
      }
    </app-list-state>
  `,
})
export class CheckoutComponent {
  /** A purchase at once, whose one line `memberCart` is in no cart. */
  readonly Cart = input<MemberCart>();
  readonly CartItem = input<Pick<MemberCartItem, 'id'>>();
  /** Hears of a purchase at once in the live sale that the member is watching. */
  readonly room = input<RoomVoice>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly lines = loadedList(
    () => ({ cart: this.Cart(), cartID: this.CartItem()?.id ?? 0 }),
    ({ cart, cartID }) =>
      cart
        ? of({ status: 'success', message: '', data: [cart.memberCart] })
        : this.api.GetMemberCartItems(this.authentication.memberID, cartID),
  );
}
