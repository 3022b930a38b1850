/*
 * Lists the products of a running sale and lets the merchant pin, unpin or remove them. Each
 * action changes the rows ahead of the answer, waits until the back end has accepted it, and only
 * then tells the audience through the hub. A refusal ends the action before that message, and the
 * rows return to what they were. All three actions share one runner, `changing`.
 */
import { Component, inject, input } from '@angular/core';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { SaleProductComponent } from '../../common-components/live/sale-product.component';
import { stockOf } from '../../components/bottom-sheets/buy-product/product-options';
import { SheetFrameComponent } from '../../components/bottom-sheets/sheet-frame.component';
import { confirm } from '../../components/modals/confirmdialogs.component';
import { accepted } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { HubConnection, tellHub } from '../../helpers/live/hub-connection';
import { LiveSessionModel } from '../../models/live-session.model';
import { ProductModel } from '../../models/product.model';
import { ApiService } from '../../services/api.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList } from '../../services/lists/loaded-list';
import { saleCurrency } from '../../services/live/sale-currency';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { Inputs } from '../../services/overlays';
import { Sheets } from '../../services/sheets';

/** What a live sale offers: the merchant shows one product to the audience, and takes products out. */
@Component({
  selector: 'app-live-session-product-list-merchant',
  imports: [EmptyStateComponent, IconDirective, ListStateComponent, SaleProductComponent, SheetFrameComponent],
  templateUrl: './live-session-product-list-merchant.component.html',
  styleUrl: './live-session-product-list-merchant.component.scss',
})
export class LiveSessionProductListMerchantComponent {
  readonly connection = input.required<HubConnection>();
  /**
   * The numeric id under which the products are loaded. The hub's messages carry the whole
   * livesessionmodel instead.
   */
  readonly sessionID = input.required<number>();
  /** The store. */
  readonly channelID = input.required<number>();
  readonly livesessionmodel = input.required<LiveSessionModel>();

  private readonly api = inject(ApiService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);

  protected readonly products = loadedList(this.sessionID, (id) => this.api.GetLiveSessionProducts(id));
  protected readonly currency = saleCurrency(this.channelID);
  protected readonly stockOf = stockOf;
  protected readonly changing = oneAtATime();

  protected ShowCurrentProductToMembers(product: ProductModel): void {
    const shown = { ...this.inThisSale(product), isCurrentProduct: true };
    void this.changing.run(async () => {
      // At most one product is pinned, so every other row loses its mark at once: with the mug
      // pinned, pinning the pot leaves only the pot marked. The await must come before the
      // message, because a refusal rejects here and the audience must not hear of it.
      await this.products.changeAhead(
        (rows) => rows.map((row) => (row.id === shown.id ? shown : { ...row, isCurrentProduct: false })),
        accepted(this.api.SetCurrentProduct(shown)),
      );
      this.tellAudience('NotifyCurrentProduct', shown);
    });
  }

  protected RemoveCurrentProductToMembers(product: ProductModel): void {
    const hidden = { ...product, isCurrentProduct: false };
    void this.changing.run(async () => {
      // Only this row changes, since no other one gains the mark. The audience gets the product
      // from the back end's answer, not the local copy.
      const { data } = await this.products.changeAhead(
        (rows) => rows.map((row) => (row.id === hidden.id ? hidden : row)),
        accepted(this.api.SetCurrentProduct(hidden)),
      );
      this.tellAudience('NotifyCurrentProduct', data);
    });
  }

  protected deleteProduct(product: ProductModel): void {
    // A pinned product is still in front of the audience, so it has to be unpinned first. The
    // check comes before the question, and nothing is sent.
    if (product.isCurrentProduct) {
      this.notifications.showWarning('Please un pin the product before deleting it');
      return;
    }
    void this.changing.run(async () => {
      // The question is part of the run, so it is asked under the same runner as the changes. A
      // "no" ends the run with the list untouched.
      if (!(await confirm(this.dialogs, `Are you sure to delete this ${product.name}`))) return;
      const removed = this.inThisSale(product);
      // Kept in a variable because it is awaited twice: by the list, which waits for acceptance,
      // and below for the message. Both get the same answer from a single request.
      const removal = accepted(this.api.DeleteProduct(removed));
      await this.products.removeAhead(({ id }) => id === removed.id, removal);
      this.tellAudience('NotifyDeleteProduct', removed);
      this.notifications.showSuccess((await removal).message);
    });
  }

  private inThisSale(product: ProductModel): ProductModel {
    // Returns a copy, so the row in the list stays as it is. The id is a number in the sale and
    // text in the product: 77 becomes '77'.
    return { ...product, liveSessionID: String(this.livesessionmodel().id) };
  }

  private tellAudience(method: string, product: ProductModel): void {
    // Not awaited: a slow or failing hub must not hold up the action that the back end has already
    // accepted.
    void tellHub(this.connection(), method, this.livesessionmodel(), product);
  }
}

export async function manageSaleProducts(
  sheets: Sheets,
  sale: Inputs<LiveSessionProductListMerchantComponent>,
): Promise<void> {
  await sheets.open(LiveSessionProductListMerchantComponent, sale, { label: 'Products' });
}
