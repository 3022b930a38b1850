/*
 * Shows the line that was just put into the cart, with picture, size and prices, and offers one
 * button to go on. It changes nothing itself: the line comes in from the parent, and the press
 * goes out to it. The host has the role status, so that screen readers can announce the message.
 */
import { Component, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { MemberCartItem } from '../../../models/cart.model';

/** Tells that a product lies in the cart. */
@Component({
  selector: 'app-added-to-cart',
  imports: [IconDirective, IonButton, PictureComponent],
  template: `
    <ion-icon class="dialog-picture success" name="check" />
    <h3>Item(s) has been added successfully to your cart.</h3>
    <p class="quiet">(Kindly proceed to checkout within 3 hours to avoid removal of products from your cart)</p>
    @let product = line().product;
    <app-picture [src]="product?.image" [fallback]="defaultLogo" />
    <strong>{{ product?.name }}</strong>
    <p>
      Price: {{ line().currency }} {{ product?.price }}
      @if (product?.size; as size) {
        | Size: {{ size }}
      }
    </p>
    <p>Total Price: {{ line().currency }} {{ line().unit_price }}</p>
    <ion-button class="form-foot" expand="block" (click)="goOn.emit()">Continue Shopping</ion-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      align-items: center;
      text-align: center;
      overflow-wrap: anywhere;
    }

    h3 {
      margin: 0 0 var(--space-2);
      font-size: var(--text-title);
      font-weight: 700;
    }

    app-picture {
      // Short screens keep their room for the texts.
      width: min(160px, 20dvh);
      height: min(160px, 20dvh);
      margin: var(--space-4) 0 var(--space-3);
      border-radius: var(--radius);
    }

    ion-button {
      align-self: stretch;
      margin-top: var(--space-3);
    }
  `,
  host: { role: 'status' },
})
export class AddedToCartComponent {
  /**
   * Its unit_price is the price of the whole line, while product.price is that of one piece. Three
   * caps at 1.1 show a price of 1.1 and a total of 3.3. The product may be missing, hence the
   * optional reads in the template.
   */
  readonly line = input.required<MemberCartItem>();
  readonly goOn = output();

  /**
   * A template reads only members of its class, so the constant needs a field.
   */
  protected readonly defaultLogo = environment.defaultLogo;
}
