import { Component, computed, inject, input } from '@angular/core';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { ProductModel } from '../../../models/product.model';
import { Phone } from '../../../native/phone';

/** A product of a live sale in one row: its picture, its name, and what stands between the tags. */
@Component({
  selector: 'app-sale-product',
  imports: [PictureComponent],
  template: `
    @if (product()?.image; as image) {
      <button type="button" [attr.aria-label]="'Picture of ' + title()" (click)="phone.showPhoto(image)">
        <app-picture [src]="image" [fallback]="defaultLogo" />
      </button>
    } @else {
      <app-picture [src]="defaultLogo" />
    }
    <div>
      <h3>{{ title() }}</h3>
      <ng-content />
    </div>
    <ng-content select="[aside]" />
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-3) 0;
    }

    :host(:not(:first-of-type)) {
      border-top: 1px solid var(--color-line);
    }

    button {
      flex: none;
      padding: 0;
    }

    app-picture {
      flex: none;
      width: var(--picture, 72px);
      height: var(--picture, 72px);
      border-radius: var(--radius-small);
    }

    div {
      flex: 1;
      min-width: 0;
    }

    h3 {
      margin: 0 0 2px;
      overflow: hidden;
      font-size: var(--text-body);
      font-weight: 600;
      text-overflow: ellipsis;
      text-transform: var(--title-case, none);
      white-space: nowrap;
    }
  `,
})
export class SaleProductComponent {
  readonly product = input.required<ProductModel | undefined>();

  protected readonly phone = inject(Phone);

  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly title = computed(() => {
    const { brand, name = '' } = this.product() ?? {};
    return brand ? `${brand} - ${name}` : name;
  });
}
