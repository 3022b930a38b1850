/*
 * Loads the reviews of one store page by page and leaves the drawing to the review feed. The
 * store's id arrives as text and becomes a number before the request.
 */
import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';

import { ReviewFeedComponent } from '../../common-components/reviews/review-feed.component';
import { reviewList } from '../../common-components/reviews/review-list';
import { idFrom } from '../../helpers/utils';
import { ApiService } from '../../services/api.service';

/** What members think of a store. */
@Component({
  selector: 'app-channels-reviews',
  imports: [ReviewFeedComponent],
  template: `<app-review-feed [list]="reviews" />`,
})
export class ChannelsReviewsComponent {
  readonly channel_id = input<string>();

  private readonly api = inject(ApiService);

  /**
   * The reply holds its data in an array, of which the list gets the first element, or null if the
   * array is missing or empty. The other fields of the reply stay as they are.
   */
  protected readonly reviews = reviewList(
    () => idFrom(this.channel_id()),
    (storeID, page) =>
      this.api.GetChannelReviews(storeID, page).pipe(map((reply) => ({ ...reply, data: reply.data?.[0] ?? null }))),
  );
}
