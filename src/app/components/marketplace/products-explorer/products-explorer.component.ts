/*
 * Lists products page by page in a grid, narrowed by a type and a category. The route inputs give
 * the first choice; chips and the filter sheet then change it in the signal wanted. The loader
 * reads wanted and the region at each request, so a change takes effect by updating the signal
 * first and calling replace() after it.
 */
import { Component, computed, inject, input, linkedSignal } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

import { ChipRowComponent } from '../../../common-components/chip-row.component';
import { EndlessListComponent, RowOfDirective } from '../../../common-components/endless-list.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { idFrom } from '../../../helpers/utils';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { inLines } from '../../../services/lists/in-lines';
import { pagedList } from '../../../services/lists/paged-list';
import { marketplaceCategories } from '../../../services/marketplace-categories';
import { whenRegionChanges } from '../../../services/member-region';
import { Sheets } from '../../../services/sheets';
import { ProductCardComponent } from './product-card.component';
import { chooseCategory } from './product-explorer-filters.component';

const PAGE_SIZE = 25;
const COLUMNS = 2;

/** All products of the member's region, by their kind and category. */
@Component({
  selector: 'app-products-explorer',
  imports: [
    ChipRowComponent,
    EndlessListComponent,
    IconDirective,
    IonSkeletonText,
    ProductCardComponent,
    RowOfDirective,
  ],
  templateUrl: './products-explorer.component.html',
  styleUrl: './products-explorer.component.scss',
})
export class ProductsExplorerComponent {
  readonly _categoryId = input<string>();
  readonly _typeId = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly sheets = inject(Sheets);

  /**
   * The position in the array is the typeId sent to the back end: 'All' is 0 and 'Flash Sale' is
   * 3. Reordering the labels would change what they ask for.
   */
  protected readonly types = ['All', 'Best Selling', 'Latest Products', 'Flash Sale', 'Top Rated', 'Featured'].map(
    (label, value) => ({ value, label }),
  );

  /**
   * Writable, yet computed anew when a route input changes, which discards what was chosen on the
   * screen.
   */
  protected readonly wanted = linkedSignal(() => ({
    categoryId: idFrom(this._categoryId()),
    typeId: idFrom(this._typeId()),
  }));
  private readonly categories = marketplaceCategories();
  /**
   * Undefined as long as the categories are not loaded, or when no row has the wanted id.
   */
  protected readonly selectedCategory = computed(() =>
    this.categories.rows().find(({ id }) => id === this.wanted().categoryId),
  );

  private readonly products = pagedList(
    () => [this._categoryId(), this._typeId()],
    (_, page) => {
      const { categoryId, typeId } = this.wanted();
      return this.api.GetProductsByCategoryId(categoryId, PAGE_SIZE, this.authentication.regionID, page, typeId);
    },
    { firstPage: 0, key: ({ id }) => id },
  );
  protected readonly lines = inLines(this.products, () => COLUMNS);
  /**
   * Grows with the list: 13 lines give Math.floor(3.9), so 3, and fewer than 4 lines give 0.
   */
  protected readonly rowsLeft = computed(() => Math.floor(this.lines.rows().length * 0.3));

  constructor() {
    // The region is read inside the loader, so products already loaded belong to the old one until
    // they are replaced.
    whenRegionChanges(() => this.products.replace());
  }

  protected setFilterType(typeId: number): void {
    this.getProductsByCategory({ typeId });
  }

  protected async openFilters(): Promise<void> {
    const categoryId = await chooseCategory(this.sheets, this.selectedCategory());
    // Compared with undefined because 0 is a valid answer, standing for all categories.
    if (categoryId !== undefined) this.getProductsByCategory({ categoryId });
  }

  /** What is there stays in sight until the first page has come, also when the same is chosen again. */
  private getProductsByCategory(chosen: { categoryId?: number; typeId?: number }): void {
    // Merging keeps the half that was not chosen: a new typeId leaves categoryId alone. The update
    // has to come before replace(), whose request reads wanted.
    this.wanted.update((wanted) => ({ ...wanted, ...chosen }));
    void this.products.replace();
  }
}
