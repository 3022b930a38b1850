/*
 * Shows the product that a post carries, as a card of the timeline. The article is positioned, so
 * the stretched button of `app-buy-line` ends at its edges. The picture is a button of its own and
 * lies above that layer through its `z-index`, so a tap on it runs `buy` here, and a tap elsewhere
 * runs the one in the line.
 */
import { Component, input } from '@angular/core';

import { PostModel } from '../../models/post.model';
import { NumberTextPipe } from '../../pipes/number-text.pipe';
import { PictureComponent } from '../picture.component';
import { BuyLineComponent } from './buy-line.component';
import { productBuyer } from './product-buyer';

/** A product that its store promotes. */
@Component({
  selector: 'app-product-timeline-card',
  imports: [BuyLineComponent, NumberTextPipe, PictureComponent],
  template: `
    @if (post().product; as product) {
      <article class="timeline-card">
        <button type="button" class="picture" (click)="buy(product)">
          <app-picture [src]="product.image" [alt]="product.name" />
        </button>
        <h2>{{ product.brand ? product.brand + ' - ' : '' }}{{ product.name }}</h2>
        <p class="price">{{ product.currency }} {{ product.price | numberText: '1.0-0' }}</p>
        <app-buy-line rating="4.5" [product]="product" />
      </article>
    }
  `,
  styles: `
    article,
    .picture {
      position: relative;
    }

    .picture {
      z-index: 1;
    }

    app-picture {
      --fit: contain;
      height: 300px;
    }

    h2 {
      text-transform: capitalize;
    }

    .price {
      overflow: hidden;
      margin: 0;
      padding: 0 var(--space-4);
      font-size: var(--text-title);
      font-weight: 700;
      text-overflow: ellipsis;
      white-space: nowrap;
    }

    app-buy-line {
      --icon: 32px;
      padding: var(--space-2) var(--space-4) var(--space-3);
    }
  `,
})
export class ProductTimelineComponent {
  /**
   * A post without a `product` draws nothing. With brand A and name B the heading reads "A - B",
   * and without a brand just "B".
   */
  readonly post = input.required<PostModel>();

  protected readonly buy = productBuyer();
}
