import { Component, computed, inject, input } from '@angular/core';

import { environment } from '../../../environments/environment';
import { ProductModel } from '../../models/product.model';
import { Phone } from '../../native/phone';
import { PictureComponent } from '../picture.component';

/** A product of a live sale: its picture, its name, and what stands between the tags; at the right what is marked `aside`. */
@Component({
  selector: 'app-sale-product',
  imports: [PictureComponent],
  template: `
    @if (opensPicture() && product()?.image; as image) {
      <button type="button" [attr.aria-label]="'Picture of ' + title()" (click)="phone.showPhoto(image)">
        <app-picture [src]="image" [fallback]="defaultLogo" />
      </button>
    } @else {
      <app-picture [src]="product()?.image ?? defaultLogo" [fallback]="defaultLogo" />
    }
    <h3>{{ title() }}</h3>
    <div class="row">
      <div><ng-content /></div>
      <ng-content select="[aside]" />
    </div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template: auto 1fr / auto 1fr;
      column-gap: var(--space-3);
      align-items: center;
      padding: var(--space-3) 0;
    }

    :host(:not(:first-of-type)) {
      border-top: 1px solid var(--color-line);
    }

    button,
    app-picture {
      grid-row: span 2;
    }

    button {
      padding: 0;
    }

    app-picture {
      width: var(--picture, 72px);
      height: var(--picture, 72px);
      border-radius: var(--radius-small);
    }

    // In large text, what stands aside comes below.
    .row {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-3);
      align-items: inherit;
      min-width: 0;
    }

    .row > div:first-child {
      flex: 1 0 6rem;
      min-width: 0;
    }

    // As wide as can be: many begin with the same brand.
    h3 {
      min-width: 0;
      overflow: hidden;
      font-size: var(--text-body);
      font-weight: 600;
      text-align: left;
      text-overflow: ellipsis;
      text-transform: var(--title-case, none);
      white-space: nowrap;
    }
  `,
})
export class SaleProductComponent {
  readonly product = input.required<ProductModel | undefined>();
  /** A tap on the picture opens it. False where a tap anywhere on the product does something else. */
  readonly opensPicture = input(true);
  /** The name begins with the brand. False for the store itself, which knows what it sells. */
  readonly withBrand = input(true);

  protected readonly phone = inject(Phone);

  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly title = computed(() => {
    const { brand, name = '' } = this.product() ?? {};
    return brand && this.withBrand() ? `${brand} - ${name}` : name;
  });
}
