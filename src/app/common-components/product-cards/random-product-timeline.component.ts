/*
 * Loads up to five products for the member's region and splits them over two layouts: the first
 * two go to the rail at the bottom, the others to the grid above it. The whole section is drawn
 * only while the list loads or has rows. One or two products leave the grid empty after loading,
 * so its placeholders need their own check of `isLoading`, while the rail is empty only when there
 * are no rows at all.
 */
import { Component, inject, input } from '@angular/core';
import { RouterLink } from '@angular/router';

import { ApiService } from '../../services/api.service';
import { loadedList } from '../../services/lists/loaded-list';
import { memberRegion } from '../../services/member-region';
import { PlaceholderTilesComponent } from '../placeholder-tiles.component';
import { TimelineSectionComponent } from '../timeline-section.component';
import { ProductTileComponent } from './product-tile.component';

/** Five products of the member's region. Without any it draws nothing. */
@Component({
  selector: 'app-random-product-timeline-card',
  imports: [PlaceholderTilesComponent, ProductTileComponent, RouterLink, TimelineSectionComponent],
  template: `
    @if (products.isLoading() || products.rows().length) {
      <app-timeline-section heading="More from marketplace" icon="shopping-bag">
        <a class="link" routerLink="/products-explorer" [queryParams]="{ _typeId: 2 }">See All</a>
        <div>
          @for (product of products.rows().slice(2); track product.id) {
            <app-product-tile class="upright" [product]="product" />
          } @empty {
            @if (products.isLoading()) {
              <app-placeholder-tiles of="upright" />
            }
          }
        </div>
        <div class="rail">
          @for (product of products.rows().slice(0, 2); track product.id) {
            <app-product-tile class="wide" [product]="product" />
          } @empty {
            <app-placeholder-tiles of="wide" />
          }
        </div>
      </app-timeline-section>
    }
  `,
  styles: `
    div:not(.rail) {
      display: grid;
      grid-template-columns: repeat(3, 1fr);
      gap: var(--space-3);
      padding: 0 var(--space-4) var(--space-3);
    }
  `,
})
export class RandomProductTimelineComponent {
  /** The page of the timeline that shows these products. Each page gets others. */
  readonly index = input(1);

  private readonly api = inject(ApiService);

  /**
   * `index` is read inside the loader, at the time of the request. Read while this field is set,
   * it would give the default 1, because Angular binds inputs after construction.
   */
  protected readonly products = loadedList(memberRegion(), (regionID) =>
    this.api.GetRandomProducts(5, regionID, this.index()),
  );
}
