/*
 * Shows a rating and a button whose `::after` is stretched with `inset: 0`, which makes the
 * tappable area much larger than the icon. That layer fills the nearest positioned ancestor, so
 * the card around this line has to be positioned, or the area would reach beyond it.
 */
import { Component, input } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { ProductModel } from '../../models/product.model';
import { productBuyer } from './product-buyer';

/** The last line of a product: its rating, and the button that buys it. A tap anywhere else on its card buys it, too. */
@Component({
  selector: 'app-buy-line',
  imports: [IconDirective],
  template: `
    <ion-icon class="star" aria-label="Rating" name="star-fill" />
    {{ rating() }}
    <button type="button" class="icon-button" [attr.aria-label]="'Buy ' + product().name" (click)="buy(product())">
      <ion-icon name="add-box-fill" />
    </button>
  `,
  styles: `
    :host {
      --icon: 24px;
      display: flex;
      gap: var(--space-1);
      align-items: center;
      color: var(--color-text-quiet);
      font-size: var(--text-note);
      font-weight: 600;
    }

    .star {
      color: var(--color-star);
    }

    .icon-button {
      // Only the icon ends where the line does: the area for the finger is larger.
      margin: -8px calc((var(--icon) - var(--target)) / 2) -8px auto;
      color: var(--color-accent);
      font-size: var(--icon);

      &::after {
        position: absolute;
        inset: 0;
        content: '';
      }
    }
  `,
})
export class BuyLineComponent {
  readonly product = input.required<ProductModel>();
  /**
   * Shown as it comes, so the caller formats it. Null leaves the place beside the star blank.
   */
  readonly rating = input.required<string | null>();

  /**
   * Created here because `productBuyer` injects services, which a click handler couldn't do.
   */
  protected readonly buy = productBuyer();
}
