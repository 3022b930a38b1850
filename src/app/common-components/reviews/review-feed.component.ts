/*
 * Shows a paged list of reviews as an endless list with one review card for each row. The parent
 * hands in the list, which supplies both the rows and the refresh action. The product, if there is
 * one, goes on to each card, where it decides whether pictures appear and whether a review can
 * count as the member's own.
 */
import { Component, input } from '@angular/core';

import { ReviewModel } from '../../models/review.model';
import { PagedList } from '../../services/lists/paged-list';
import { EndlessListComponent, RowOfDirective } from '../endless-list.component';
import { PlaceholderRowsComponent } from '../placeholder-rows.component';
import { ReviewCardComponent, ReviewedProduct } from './review-card.component';

/** A page with all reviews of a product or of a store: see `reviewList`. */
@Component({
  selector: 'app-review-feed',
  imports: [EndlessListComponent, PlaceholderRowsComponent, ReviewCardComponent, RowOfDirective],
  template: `
    <app-endless-list
      emptyText="There are no reviews yet."
      [list]="list()"
      [refresh]="list().refresh"
      [rowHeight]="150"
    >
      <app-placeholder-rows placeholder text="Please wait...." />
      <ng-template [appRowOf]="list()" let-review>
        <app-review-card class="card" [review]="review" [product]="product()" />
      </ng-template>
    </app-endless-list>
  `,
  styles: `
    :host {
      display: contents;
    }

    app-review-card {
      margin: 0 var(--space-4) var(--space-3);
    }
  `,
})
export class ReviewFeedComponent {
  /**
   * The template passes `refresh` on without calling it, so it must not rely on being called as a
   * method of the list.
   */
  readonly list = input.required<PagedList<ReviewModel>>();
  /** Missing for a store. */
  readonly product = input<ReviewedProduct>();
}
