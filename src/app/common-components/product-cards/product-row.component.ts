import { Component, input } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonIcon } from '@ionic/angular';

/** Products that stand between the posts of a timeline, and the way to all others. */
@Component({
  selector: 'app-product-row',
  imports: [IonIcon, RouterLink],
  template: `
    <header>
      <ion-icon aria-hidden="true" [name]="icon()" />
      <h2>{{ heading() }}</h2>
      <a class="link" routerLink="/products-explorer" [queryParams]="{ _typeId: typeId() }">See All</a>
    </header>
    <ng-content />
  `,
  host: { class: 'timeline-card' },
  styles: `
    header {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      padding: var(--space-2) var(--space-4);
    }
  `,
})
export class ProductRowComponent {
  readonly heading = input.required<string>();
  readonly icon = input.required<string>();
  /** What the explorer starts with: 1 the best selling, 2 the latest. */
  readonly typeId = input.required<1 | 2>();
}
