/*
 * Turns an order into the address of a payment page and opens that page in place of the payment
 * steps in the app. `Checkout` asks `isNeeded` first and calls `pay` only then. The totals go to
 * the back end separately, in the callback given to `PaymentPages.open`, which also closes the
 * sheet.
 */
import { inject, Service } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { environment } from '../../../environments/environment';
import { Order } from '../../helpers/payments/store-orders';
import { toCents } from '../../helpers/payments/to-cents';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { cartPage } from '../../services/payments/cart-link';
import { PaymentPages } from '../../services/payments/payment-pages';
import { Wanted } from './wanted';

/** On iOS a cart is paid on a page in the browser. It learns from its address what the member has chosen here. */
@Service()
export class CartHandOff {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly pages = inject(PaymentPages);

  get isNeeded(): boolean {
    return this.pages.areNeeded;
  }

  pay({ stores, lines, address, countryID }: Order, { Cart, CartItem, sheet }: Wanted): Promise<void> {
    const { memberID } = this.authentication;
    const direct = Cart()?.memberCart;
    const total = String(toCents(stores.reduce((sum, { amount }) => sum + amount, 0)));
    const totals = {
      member_id: memberID,
      exchange_coins: 0,
      exchange_coins_price: '0',
      shipping_charges: '0',
      discount: '0',
      sub_total_charges: total,
      total_charges: total,
      country_id: countryID,
    };
    // The `Set` names a store once however many of its lines are bought. `flatMap` drops lines
    // without an id, and an address without an id is sent as 0.
    const page = cartPage({
      memberID,
      room: direct?.session_id ?? '',
      isDirect: !!direct,
      cartID: CartItem()?.id ?? 0,
      storeIDs: [...new Set(lines.map(({ product, communityId }) => product?.communityID ?? communityId))],
      lineIDs: lines.flatMap(({ id }) => id ?? []),
      addressID: address.id ?? 0,
    });
    return this.pages.open(page, environment.mobileUrl, async () => {
      // The payment page also works without these totals.
      await firstValueFrom(this.api.InsertMemberCartLog(totals)).catch(() => undefined);
      // Reached even if the totals could not be sent, as that error is caught above. On a page
      // there is no sheet to close.
      sheet?.dismiss();
    });
  }
}
