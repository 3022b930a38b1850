/*
 * Shows the reviews of one product page by page and keeps them up to date with changes made
 * elsewhere in the app. A review published through `SharedService` is merged into the row with the
 * same id.
 */
import { Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';

import { ReviewFeedComponent } from '../../common-components/reviews/review-feed.component';
import { reviewList } from '../../common-components/reviews/review-list';
import { idFrom } from '../../helpers/utils';
import { ApiService } from '../../services/api.service';
import { SharedService } from '../../services/shared.service';

/** What members think of a product. */
@Component({
  selector: 'app-reviews-list',
  imports: [ReviewFeedComponent],
  template: `<app-review-feed [list]="reviews" [product]="product()" />`,
})
export class ReviewsListComponent {
  /** The store that sells it. */
  readonly channel_id = input<string>();
  readonly product_id = input<string>();

  private readonly api = inject(ApiService);

  /**
   * Joins both ids in one value, so the list and the template work with the same product.
   */
  protected readonly product = computed(() => ({
    channel_id: idFrom(this.channel_id()),
    product_id: idFrom(this.product_id()),
  }));
  protected readonly reviews = reviewList(this.product, ({ channel_id, product_id }, page) =>
    this.api.GetReviews(channel_id, product_id, page),
  );

  constructor() {
    // Fields missing from the published review keep their value in the row, and an unknown id
    // changes nothing. `takeUntilDestroyed` without an argument needs an injection context, hence
    // the constructor.
    inject(SharedService)
      .reviewed.pipe(takeUntilDestroyed())
      .subscribe((review) => this.reviews.change((row) => (row.id === review.id ? { ...row, ...review } : row)));
  }
}
