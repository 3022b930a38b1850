import { DecimalPipe } from '@angular/common';
import { Component, input } from '@angular/core';
import { IonIcon } from '@ionic/angular';

import { PostModel } from '../../models/post.model';
import { PictureComponent } from '../picture.component';
import { productBuyer } from './product-buyer';

/** A product that its store promotes. */
@Component({
  selector: 'app-product-timeline-card',
  imports: [DecimalPipe, IonIcon, PictureComponent],
  template: `
    @if (post().product; as product) {
      <article class="timeline-card">
        <button type="button" class="picture" (click)="buy(product)">
          <app-picture [src]="product.image" [alt]="product.name" />
        </button>
        <h2>{{ product.brand ? product.brand + ' - ' : '' }}{{ product.name }}</h2>
        <p class="price">{{ product.currency }} {{ product.price | number: '1.0-0' }}</p>
        <p class="rating">
          <ion-icon role="img" aria-label="Rating" name="star-fill" />4.5
          <button type="button" class="icon-button" [attr.aria-label]="'Buy ' + product.name" (click)="buy(product)">
            <ion-icon name="add-box-fill" />
          </button>
        </p>
      </article>
    }
  `,
  styleUrl: './product-timeline.component.scss',
})
export class ProductTimelineComponent {
  readonly post = input.required<PostModel>();

  protected readonly buy = productBuyer();
}
