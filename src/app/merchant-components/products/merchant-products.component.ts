/*
 * Lists the products of the merchant's default store and lets them be added, edited and deleted.
 * The constructor has a store chosen if none is settled yet, and the list loads by that store's
 * id. Adding and editing get their product from `askProduct` and then patch the loaded rows,
 * reload them, or do both. Deleting asks first and hands the pending request to the list along
 * with the row to remove.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { stockOf } from '../../components/bottom-sheets/buy-product/product-options';
import { confirm } from '../../components/modals/confirmdialogs.component';
import { accepted } from '../../helpers/accepted';
import { IconDirective } from '../../helpers/icon.directive';
import { onReturn } from '../../helpers/pages/on-visit';
import { ProductModel } from '../../models/product.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { DefaultStore } from '../default-store';
import { askProduct } from './addproductmodal.component';

/** The `userTypeID` of organisations, which can't delete products. */
const ORGANIZATION = 2;

/** The products of the default store. */
@Component({
  selector: 'app-merchant-products',
  imports: [EmptyStateComponent, IconDirective, IonContent, ListStateComponent, PictureComponent],
  templateUrl: './merchant-products.component.html',
  styleUrl: './merchant-products.component.scss',
})
export class MerchantProductsComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly defaultStore = inject(DefaultStore);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);

  /**
   * The first function names the store to load. It yields undefined for a member without
   * `organizationInfo`, even when the default store has an id.
   */
  protected readonly storeProductList = loadedList(
    () => (this.authentication.currentUserValue?.organizationInfo ? this.defaultStore.id() : undefined),
    (storeID) => this.api.GetStoreProducts(storeID),
    onReturn,
  );
  /**
   * Shared by all deletions on this page; a run covers the question as well as the request.
   */
  protected readonly deleting = oneAtATime();
  protected readonly stockOf = stockOf;
  protected readonly defaultLogo = environment.defaultLogo;

  /**
   * A getter, so that it follows the current member: a `userTypeID` of 2 gives false, 3 gives
   * true.
   */
  protected get mayDelete(): boolean {
    return this.authentication.currentUserValue?.userTypeID !== ORGANIZATION;
  }

  constructor() {
    const { isSettled, openStores, stores } = this.defaultStore;
    // Skipped once the choice is settled, so that opening this page doesn't replace it. The open
    // stores stand before the full list, so they are the first candidates.
    if (!isSettled()) this.defaultStore.chooseFirst([...openStores(), ...stores()]);
  }

  protected async showAddProductModal(): Promise<void> {
    const { current, stores } = this.defaultStore;
    if (!current()) {
      // Without a store, the product would belong to nobody.
      this.notifications.showWarning(stores().length ? 'Select your store to begin with' : 'First create store..');
      return;
    }
    const added = await askProduct(this.dialogs);
    if (added) {
      this.notifications.showSuccess('Product added successfully!');
      // Must come before the reload, because `showFirst` does nothing while the list is loading.
      this.showFirst(added);
    }
    // Also without an answer: then only the list tells whether it was added.
    this.storeProductList.reload();
  }

  protected async showEditProductModal(product: ProductModel): Promise<void> {
    const saved = await askProduct(this.dialogs, product);
    // Without a returned product there is nothing to put into the row, so the list is fetched
    // again.
    if (!saved) {
      this.storeProductList.reload();
      return;
    }
    this.notifications.showSuccess('Product updated successfully!');
    // Swaps the row by id: with rows 4, 7 and 9 and a saved product 7, only the second is
    // replaced.
    this.storeProductList.change((listed) => (listed.id === saved.id ? saved : listed));
  }

  protected deleteProduct(product: ProductModel): void {
    void this.deleting.run(async () => {
      if (!(await confirm(this.dialogs, `Are you sure to delete ${product.name}?`))) return;
      // Not awaited here, so that `removeAhead` gets the request while it is still pending.
      const deletion = accepted(this.api.DeleteMainProduct(product));
      await this.storeProductList.removeAhead(({ id }) => id === product.id, deletion);
      // Awaiting the same promise again sends no second request. It yields the message, and a
      // rejected deletion never gets as far as this notice.
      this.notifications.showSuccess((await deletion).message);
    });
  }

  /** Shows the new product at the top, even if the list can't be loaded again. */
  private showFirst(added: ProductModel): void {
    const { failed, isLoading, rows, set } = this.storeProductList;
    // Leaves the rows alone if they failed to load, are still loading, or belong to another store
    // than the new product.
    if (failed() || isLoading() || added.communityID !== this.defaultStore.id()) return;
    // Dropping the same id first prevents a double row: rows 5 and 8 with an added 8 become 8, 5.
    set([added, ...rows().filter(({ id }) => id !== added.id)]);
  }
}
