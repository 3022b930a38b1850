import { Component, inject } from '@angular/core';

import { loadedList } from '../../helpers/loaded-list';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { ProductRowComponent } from './product-row.component';
import { ProductTileComponent } from './product-tile.component';

/** The best-selling products of the member's region. Without any it draws nothing. */
@Component({
  selector: 'app-best-selling-product-timeline-card',
  imports: [ProductRowComponent, ProductTileComponent],
  template: `
    @if (products.rows().length) {
      <app-product-row heading="Best selling products" icon="workspace-premium" [typeId]="1">
        <div class="rail">
          @for (product of products.rows(); track product.id) {
            <app-product-tile [product]="product" />
          }
        </div>
      </app-product-row>
    }
  `,
})
export class BestSellingProductTimelineComponent {
  private readonly api = inject(ApiService);

  protected readonly products = loadedList(
    () => inject(AuthenticationService).regionID,
    (regionID) => this.api.GetBestSellingProducts(regionID),
  );
}
