/*
 * Shows a product's picture as a button that passes the product to the buying function, with the
 * parent's own content below it. By default the picture fills the width and is 300px high; a host
 * with the class tile is 120px wide and keeps that width in a row that scrolls.
 */
import { Component, input } from '@angular/core';

import { PictureComponent } from '../../common-components/picture.component';
import { productBuyer } from '../../common-components/product-cards/product-buyer';
import { ProductModel } from '../../models/product.model';

/** The picture of a product, which sells it, and what stands below. */
@Component({
  selector: 'app-store-product',
  imports: [PictureComponent],
  template: `
    <button type="button" (click)="buy(product())">
      <app-picture [src]="product().image" [alt]="product().name || 'Product'" />
    </button>
    <ng-content />
  `,
  styles: `
    button {
      display: block;
      width: 100%;
      padding: 0;
    }

    app-picture {
      --fit: contain;
      height: 300px;
    }

    :host(.tile) {
      flex: none;
      width: 120px;

      app-picture {
        --fit: cover;
        height: 120px;
        border-radius: var(--radius-small);
      }
    }
  `,
})
export class StoreProductComponent {
  readonly product = input.required<ProductModel>();

  protected readonly buy = productBuyer();
}
