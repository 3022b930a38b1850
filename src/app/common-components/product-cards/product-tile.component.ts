import { DecimalPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { ProductModel } from '../../models/product.model';
import { PictureComponent } from '../picture.component';
import { productBuyer } from './product-buyer';

/** A product in a row of products. */
@Component({
  selector: 'app-product-tile',
  imports: [DecimalPipe, IonIcon, PictureComponent],
  template: `
    <button type="button" class="picture" (click)="buy(product())">
      <app-picture [src]="product().image || './assets/img/common/logo_channel_default.jpg'" [alt]="product().name" />
    </button>
    <div>
      <h3>{{ product().name }}</h3>
      <p>
        <small>{{ product().currency }}</small> {{ product().price }}
      </p>
      <p class="rating">
        <ion-icon role="img" aria-label="Rating" name="star-fill" />{{ product().rating | number: '1.1-1' }}
        <button type="button" class="icon-button" [attr.aria-label]="'Buy ' + product().name" (click)="buy(product())">
          <ion-icon name="add-box-fill" />
        </button>
      </p>
    </div>
  `,
  styleUrl: './product-tile.component.scss',
})
export class ProductTileComponent {
  readonly product = input.required<ProductModel>();

  protected readonly buy = productBuyer();
}
