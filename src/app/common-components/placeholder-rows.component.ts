import { Component, computed, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

/** Grey rows in the shape of a list that is loading. */
@Component({
  selector: 'app-placeholder-rows',
  imports: [IonSkeletonText],
  template: `
    @for (row of numbers(); track row) {
      <div class="row">
        <ion-skeleton-text class="picture" [animated]="true" />
        <div class="lines">
          <ion-skeleton-text class="title" [animated]="true" />
          <ion-skeleton-text [animated]="true" />
        </div>
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    .row {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-3) var(--space-4);
    }

    .picture {
      flex: none;
      width: 48px;
      height: 48px;
      border-radius: var(--radius);
    }

    .lines {
      flex: 1;
    }

    .title {
      width: 50%;
    }
  `,
  host: { 'aria-busy': 'true', 'aria-label': 'Loading' },
})
export class PlaceholderRowsComponent {
  readonly rows = input(6);

  protected readonly numbers = computed(() => Array.from({ length: this.rows() }, (_, row) => row));
}
