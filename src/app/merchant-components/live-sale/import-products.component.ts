/*
 * Lets the merchant tick products of the default store and hands the ticked ones to the caller.
 * The store's list is loaded by its id and narrowed to what is in stock, and each tick changes a
 * signal that keeps the order of choice. The same list goes to the shared service after every
 * change. chooseProductsToImport opens the sheet and turns its answer into a list.
 */
import { Component, computed, inject, input, signal } from '@angular/core';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { SaleProductComponent } from '../../common-components/live/sale-product.component';
import { stockOf } from '../../components/bottom-sheets/buy-product/product-options';
import { SheetFrameComponent } from '../../components/bottom-sheets/sheet-frame.component';
import { ProductModel } from '../../models/product.model';
import { OrganizationInfo } from '../../models/user.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { loadedValue } from '../../services/lists/loaded-value';
import { SharedService } from '../../services/shared.service';
import { Sheets } from '../../services/sheets';

/** The products of a store of which some are left. It closes with those that the merchant wants to sell live. */
@Component({
  selector: 'app-import-products',
  imports: [EmptyStateComponent, ListStateComponent, SaleProductComponent, SheetFrameComponent],
  templateUrl: './import-products.component.html',
  styleUrl: './import-products.component.scss',
})
export class ImportProductsComponent {
  readonly organizationInfo = input.required<OrganizationInfo>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly shared = inject(SharedService);

  protected readonly storeProductList = loadedList(
    () => this.organizationInfo().defaultChannelID,
    (id) => this.api.GetStoreProducts(id),
  );
  protected readonly available = computed(() => this.storeProductList.rows().filter((product) => stockOf(product) > 0));
  /**
   * A region of 0 or an empty one becomes undefined, so that no falsy id is taken for a region.
   */
  private readonly countries = loadedValue(
    () => this.authentication.regionID || undefined,
    (id) => this.authentication.getCountryByRegionID(id),
  );
  /**
   * Only the first country counts. Until there is one, the currency is an empty text.
   */
  protected readonly currency = computed(() => this.countries()?.[0]?.currency ?? '');
  protected readonly stockOf = stockOf;
  /** In the order in which they were chosen. */
  protected readonly selectedproducts = signal<readonly ProductModel[]>([]);

  protected selectProduct(product: ProductModel): void {
    // Chosen products leave the list and others join at its end, so a product that is dropped and
    // chosen again moves last: A, B, A, A ends as B, A. While the updater runs the signal still
    // holds the old list, so isSelected and `chosen` agree.
    this.selectedproducts.update((chosen) =>
      this.isSelected(product) ? chosen.filter(({ id }) => id !== product.id) : [...chosen, product],
    );
    // Must follow the update: the signal already holds the new list here, and the shared service
    // gets that one.
    this.shared.setObject(this.selectedproducts());
  }

  protected isSelected(product: ProductModel): boolean {
    // Compares ids and not objects, so a copy of the same product still counts as chosen.
    return this.selectedproducts().some(({ id }) => id === product.id);
  }
}

/** Answers the chosen products in the order in which they were chosen. */
export async function chooseProductsToImport(
  sheets: Sheets,
  organizationInfo: OrganizationInfo,
): Promise<readonly ProductModel[]> {
  const chosen: readonly ProductModel[] | undefined = await sheets.open(
    ImportProductsComponent,
    { organizationInfo },
    // Only its own button closes it: nothing else would hand on the choice.
    { label: 'Import Products', static: true, registered: false },
  );
  // A sheet that closes without an answer gives an empty list, so callers need no check for
  // undefined.
  return chosen ?? [];
}
