import { Component, inject, input, untracked } from '@angular/core';

import { loadedList } from '../../helpers/loaded-list';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { ProductRowComponent } from './product-row.component';
import { ProductTileComponent } from './product-tile.component';

/** Five products of the member's region. Without any it draws nothing. */
@Component({
  selector: 'app-random-product-timeline-card',
  imports: [ProductRowComponent, ProductTileComponent],
  template: `
    @if (products.rows().length) {
      <app-product-row heading="More from marketplace" icon="shopping-bag" [typeId]="2">
        <div class="grid">
          @for (product of products.rows().slice(2); track product.id) {
            <app-product-tile [product]="product" />
          }
        </div>
        <div class="rail">
          @for (product of products.rows().slice(0, 2); track product.id) {
            <app-product-tile class="wide" [product]="product" />
          }
        </div>
      </app-product-row>
    }
  `,
})
export class RandomProductTimelineComponent {
  /** The page of the timeline when the row is drawn: each shows others. */
  readonly index = input(1);

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  protected readonly products = loadedList(
    () => untracked(() => ({ region: this.authentication.regionID, page: this.index() })),
    ({ region, page }) => this.api.GetRandomProducts(5, region, page),
  );
}
