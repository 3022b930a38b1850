/*
 * Takes what lies in one store's part of a cart and reports ticking and removal to the parent
 * through outputs; the class itself changes nothing.
 */
import { Component, input, output } from '@angular/core';

import { environment } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { MemberCartItem, StorePurchaseOrder } from '../../models/cart.model';
import { PictureComponent } from '../picture.component';

/** What lies in a cart from one store. */
@Component({
  selector: 'app-store-lines',
  imports: [IconDirective, PictureComponent],
  templateUrl: './store-lines.component.html',
  styleUrl: './store-lines.component.scss',
})
export class StoreLinesComponent {
  readonly store = input.required<StorePurchaseOrder>();
  readonly ticked = output<boolean>();
  readonly removed = output<MemberCartItem>();

  /**
   * Templates reach members of their class, not imports, hence this field.
   */
  protected readonly defaultLogo = environment.defaultLogo;
}
