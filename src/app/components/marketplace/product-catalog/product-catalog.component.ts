import { Component, computed, input, linkedSignal } from '@angular/core';
import { RouterLink } from '@angular/router';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { onVisit } from '../../../helpers/pages/on-visit';
import { marketplaceCategories } from '../../../services/marketplace-categories';
import { iconPicture } from './icon-picture';

/** The categories of the marketplace: the main ones in a column, and beside it what lies below the chosen one. */
@Component({
  selector: 'app-productcatalog',
  imports: [EmptyStateComponent, ListStateComponent, PictureComponent, RouterLink],
  templateUrl: './product-catalog.component.html',
  styleUrl: './product-catalog.component.scss',
})
export class ProductCatalogComponent {
  /** The main category to begin with. Without one, or with 0, it is the first. */
  readonly _categoryId = input<string>();

  protected readonly categories = marketplaceCategories();
  protected readonly parentCategories = computed(() =>
    this.categories.main().map((category) => ({ ...category, picture: iconPicture(category.svgIcon) })),
  );
  protected readonly chosen = linkedSignal(() => Number(this._categoryId()));
  protected readonly selectedCategoryId = computed(() => this.chosen() || (this.categories.main()[0]?.id ?? 0));
  protected readonly childCategories = computed(() => this.categories.below(this.selectedCategoryId()));

  constructor() {
    onVisit(() => this.categories.reload());
  }
}
