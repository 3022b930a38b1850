import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';

import { ApiService } from '../../services/api.service';
import { loadedList } from '../../services/lists/loaded-list';
import { memberRegion } from '../../services/member-region';
import { PlaceholderTilesComponent } from '../placeholder-tiles.component';
import { TimelineSectionComponent } from '../timeline-section.component';
import { ProductTileComponent } from './product-tile.component';

/** The best-selling products of the member's region. Without any it draws nothing. */
@Component({
  selector: 'app-best-selling-product-timeline-card',
  imports: [PlaceholderTilesComponent, ProductTileComponent, RouterLink, TimelineSectionComponent],
  template: `
    @if (products.isLoading() || products.rows().length) {
      <app-timeline-section heading="Best selling products" icon="workspace-premium">
        <a class="link" routerLink="/products-explorer" [queryParams]="{ _typeId: 1 }">See All</a>
        <div class="rail">
          @for (product of products.rows(); track product.id) {
            <app-product-tile [product]="product" />
          } @empty {
            <app-placeholder-tiles of="product" />
          }
        </div>
      </app-timeline-section>
    }
  `,
})
export class BestSellingProductTimelineComponent {
  /**
   * Set before `products`, as fields are initialized in order, so the loader finds it whenever it
   * is called.
   */
  private readonly api = inject(ApiService);

  protected readonly products = loadedList(memberRegion(), (regionID) => this.api.GetBestSellingProducts(regionID));
}
