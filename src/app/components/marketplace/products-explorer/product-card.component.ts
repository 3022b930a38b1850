/*
 * Shows one product with its picture, name, old and current price and a line for buying. A press
 * on the picture hands the product to the function from productBuyer, while the buy line gets the
 * product and its rating as text.
 */
import { Component, input } from '@angular/core';

import { PictureComponent } from '../../../common-components/picture.component';
import { BuyLineComponent } from '../../../common-components/product-cards/buy-line.component';
import { productBuyer } from '../../../common-components/product-cards/product-buyer';
import { ProductModel } from '../../../models/product.model';
import { NumberTextPipe } from '../../../pipes/number-text.pipe';

/** A product of the grid. */
@Component({
  selector: 'app-product-card',
  host: { class: 'panel' },
  imports: [BuyLineComponent, NumberTextPipe, PictureComponent],
  template: `
    <button type="button" class="to-edge" (click)="buy(product())">
      <app-picture [src]="product().image" [alt]="product().name" />
      <span class="corner-tag">-25%</span>
    </button>
    <div>
      <h3 class="clamped">{{ product().name }}</h3>
      <s>{{ product().currency }} {{ product().original_price }}</s>
      <strong>{{ product().currency }} {{ product().price }}</strong>
      <app-buy-line [product]="product()" [rating]="product().rating ?? 0 | numberText: '1.1-1'" />
    </div>
  `,
  styles: `
    :host {
      position: relative;
      display: flex;
      flex-direction: column;
      min-width: 0;
      overflow: hidden;
    }

    button {
      position: relative;
      z-index: 1;
      padding: 0;
    }

    app-picture {
      height: 235px;
    }

    div {
      display: flex;
      flex: 1;
      flex-direction: column;
      padding: var(--space-3);
    }

    h3 {
      --lines: 2;
      margin: 0 0 auto;
      font-size: var(--text-body);
      font-weight: 500;
      line-height: 1.3;
    }

    s {
      margin-top: var(--space-2);
      color: var(--color-text-quiet);
      font-size: var(--text-small);
    }

    strong {
      color: var(--color-accent);
      font-size: var(--text-lead);
      line-height: 1.3;
      overflow-wrap: anywhere;
    }

    app-buy-line {
      margin-top: var(--space-1);
    }
  `,
})
export class ProductCardComponent {
  /**
   * Required, so the template reads it without checking for undefined. Its rating may be absent:
   * ?? binds tighter than the pipe, so numberText gets 0 then. The name's automatic bottom margin
   * takes up spare height, which keeps the prices at the foot of the card when a neighbour in the
   * row is taller.
   */
  readonly product = input.required<ProductModel>();

  /**
   * Made once per card in a field initializer, where injection is possible; the click then calls
   * the function that came back with the product of that moment.
   */
  protected readonly buy = productBuyer();
}
