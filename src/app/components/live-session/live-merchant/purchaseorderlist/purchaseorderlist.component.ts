import { Component, inject, input, signal } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { CheckoutComponent } from '../../../../common-components/checkout/checkout.component';
import { EmptyStateComponent } from '../../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../../common-components/list-state.component';
import { SaleProductComponent } from '../../../../common-components/live/sale-product.component';
import { IconDirective } from '../../../../helpers/icon.directive';
import { MemberCartItem } from '../../../../models/cart.model';
import { eMarketplacestatus as Status } from '../../../../models/marketplace-status.model';
import { ApiService } from '../../../../services/api.service';
import { AuthenticationService } from '../../../../services/authentication.service';
import { Dialogs } from '../../../../services/dialogs';
import { loadedList } from '../../../../services/lists/loaded-list';
import { saleCurrency } from '../../../../services/live/sale-currency';
import { injectOverlay } from '../../../../services/overlays';
import { Sheets } from '../../../../services/sheets';
import { LiveSale } from '../../../bottom-sheets/buy-product/buy-product.component';
import { SheetFrameComponent } from '../../../bottom-sheets/sheet-frame.component';
import { accountConfirmed } from '../../../modals/verify-account/account-gate';

/** What a purchase has come to, where the member can do nothing more about it here. */
const states: Partial<Record<number, { text: string; look: string }>> = {
  [Status.UnconfirmedPayment]: { text: 'Unconfirmed Payment', look: 'open' },
  [Status.Verified]: { text: 'Verified', look: 'tag' },
  [Status.Delievered]: { text: 'Delievered', look: 'tag' },
  [Status.Received]: { text: 'Received', look: 'tag' },
  [Status.Rejected]: { text: 'Rejected', look: 'tag refused' },
};

/** What the member has bought in a live sale. A booked purchase is paid for right here. */
@Component({
  selector: 'app-purchaseorderlist',
  imports: [
    CheckoutComponent,
    EmptyStateComponent,
    IconDirective,
    IonButton,
    ListStateComponent,
    SaleProductComponent,
    SheetFrameComponent,
  ],
  templateUrl: './purchaseorderlist.component.html',
  styleUrl: './purchaseorderlist.component.scss',
})
export class PurchaseorderlistComponent {
  readonly session = input.required<LiveSale['session']>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  protected readonly sheet = injectOverlay();

  protected readonly memberCarts = loadedList(
    () => this.session().id,
    (id) => this.api.GetLiveSessionPurchaseItems(id, this.authentication.memberID),
  );
  protected readonly currency = saleCurrency(() => this.session().community_id);
  /** The purchase that is being paid. */
  protected readonly cartitem = signal<MemberCartItem | undefined>(undefined);

  protected readonly booked = Status.Booked;
  protected readonly states = states;

  protected async PayNow(item: MemberCartItem): Promise<void> {
    if (await accountConfirmed(this.dialogs)) this.cartitem.set(item);
  }
}

/** "Order Details" of a live sale. */
export async function showSaleOrders(sheets: Sheets, session: LiveSale['session']): Promise<void> {
  await sheets.open(PurchaseorderlistComponent, { session }, { label: 'Order Details' });
}
