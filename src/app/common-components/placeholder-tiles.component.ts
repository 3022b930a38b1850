/*
 * Draws three grey tiles whose size hangs on the one input. The host is `display: contents`, so
 * the tiles take part in the layout of the rail around it as if they were its own children.
 */
import { Component, input } from '@angular/core';
import { IonSkeletonText } from '@ionic/angular';

/** Grey tiles in a rail that loads, as high as those to come. */
@Component({
  selector: 'app-placeholder-tiles',
  imports: [IonSkeletonText],
  template: `
    @for (tile of [1, 2, 3]; track tile) {
      <ion-skeleton-text [class]="of()" [animated]="true" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }

    ion-skeleton-text {
      flex: none;
      margin: 0;
      border-radius: var(--radius);
    }

    .session {
      width: 170px;
      height: calc(170px + var(--space-2) + var(--lines, 1) * 1.4 * var(--text-note));
    }

    .trend {
      width: 140px;
      height: calc(140px + 2 * var(--space-2) + 1.45 * var(--text-note));
    }

    .store {
      width: 115px;
      height: calc(84px + var(--space-2) + 1.45 * var(--text-note) + var(--target));
    }

    // As high as a product: its picture, two lines of text, and a line with a button.
    .product,
    .upright {
      width: 115px;
      height: calc(var(--picture, 110px) + var(--space-2) + 2 * 1.45 * var(--text-body) + var(--target) - 16px);
    }

    .upright {
      --picture: 160px;
      width: auto;
    }

    .wide {
      width: 215px;
      height: 86px;
    }
  `,
})
export class PlaceholderTilesComponent {
  /**
   * The value is set as the class of each tile, so each name here needs a rule of the same name in
   * the styles; without one, a tile would have no size of its own. `upright` shares the height of
   * `product`, but counts with a picture of 160px instead of 110px.
   */
  readonly of = input.required<'session' | 'trend' | 'store' | 'product' | 'upright' | 'wide'>();
}
