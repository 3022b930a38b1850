/*
 * Shows a product as a tile that offers two ways to buy it: the picture here, and the button in
 * the line below. Both run a function from `productBuyer`, so both confirm the account before the
 * purchase opens. A missing or empty image is replaced by the default logo.
 */
import { Component, input } from '@angular/core';

import { ProductModel } from '../../models/product.model';
import { NumberTextPipe } from '../../pipes/number-text.pipe';
import { PictureComponent } from '../picture.component';
import { BuyLineComponent } from './buy-line.component';
import { productBuyer } from './product-buyer';

/** A product in a row of products. */
@Component({
  selector: 'app-product-tile',
  imports: [BuyLineComponent, NumberTextPipe, PictureComponent],
  template: `
    <button type="button" class="picture" (click)="buy(product())">
      <app-picture [src]="product().image || './assets/img/common/logo_channel_default.jpg'" [alt]="product().name" />
    </button>
    <div>
      <h3>{{ product().name }}</h3>
      <p>
        <small>{{ product().currency }}</small> {{ product().price }}
      </p>
      <app-buy-line [product]="product()" [rating]="product().rating | numberText: '1.1-1'" />
    </div>
  `,
  styleUrl: './product-tile.component.scss',
})
export class ProductTileComponent {
  readonly product = input.required<ProductModel>();

  /**
   * Shared by nothing else: the line below makes its own.
   */
  protected readonly buy = productBuyer();
}
