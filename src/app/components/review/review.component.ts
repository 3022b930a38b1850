/*
 * Collects a review of a product, its pictures and, for a new review, an optional rating of the
 * store. `review_model` is the base, either the stored review or a blank one for the ordered item,
 * and the editable signals are derived from it. `submit` validates, uploads the new pictures,
 * sends the review and only then the store rating. At the end it publishes the review through
 * `SharedService` and leaves the screen.
 */
import { Component, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { IonContent } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { emptyDraft, missingIn, ReviewDraft, sendReview } from '../../common-components/reviews/review-draft';
import { ReviewFieldsComponent } from '../../common-components/reviews/review-fields.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { accepted } from '../../helpers/accepted';
import { stillHere } from '../../helpers/pages/next-screen';
import { idFrom } from '../../helpers/utils';
import { ReviewImagesModel, ReviewModel } from '../../models/review.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { BackSteps } from '../../services/back-steps';
import { loadedList } from '../../services/lists/loaded-list';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { PictureUpload } from '../../services/picture-upload';
import { UnknownOutcome } from '../../services/rest-client';
import { sentOnce } from '../../services/sent-once';
import { SharedService } from '../../services/shared.service';
import { MOST_PICTURES, ReviewPicture, ReviewPicturesComponent } from './review-pictures.component';

/** Where members review what they have bought, and the store with it, or change such a review later. */
@Component({
  selector: 'app-review',
  imports: [
    EmptyStateComponent,
    IonContent,
    ListStateComponent,
    ReviewFieldsComponent,
    ReviewPicturesComponent,
    SubmitButtonComponent,
  ],
  templateUrl: './review.component.html',
  styleUrl: './review.component.scss',
})
export class ReviewComponent {
  /** The store that has sold the product. */
  readonly channel_id = input<string>();
  readonly product_id = input<string>();
  /** The item of the order. */
  readonly po_item_id = input<string>();
  /** The order. */
  readonly head_id = input<string>();
  /** The review to change; without it the member writes a new one. */
  readonly id = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly backSteps = inject(BackSteps);
  private readonly isHere = stillHere();
  private readonly notifications = inject(NotificationService);
  private readonly shared = inject(SharedService);
  private readonly uploads = inject(PictureUpload);

  /**
   * 0 means a new review. This one value decides whether something is loaded, whether the store is
   * rated and whether the order is asked about an arrival.
   */
  protected readonly storedID = computed(() => idFrom(this.id()));
  protected readonly stored = loadedList(
    () => this.storedID() || undefined,
    (id) => this.api.GetReviewsByID(id),
  );
  /**
   * For a new review there is no row, so the blank one is built from the inputs. For a change, the
   * blank one serves until the stored review has loaded, and then the signals below are computed
   * anew.
   */
  private readonly review_model = computed<Omit<ReviewModel, 'member_id'>>(
    () =>
      this.stored.rows()[0] ?? {
        ...emptyDraft,
        review_images: [],
        product_id: idFrom(this.product_id()),
        channel_id: idFrom(this.channel_id()),
        po_item_id: idFrom(this.po_item_id()),
      },
  );

  /**
   * A writable copy of the two fields that the member edits. It starts over whenever
   * `review_model` changes, which drops what was typed before.
   */
  protected readonly product = linkedSignal<ReviewDraft>(() => {
    const { rating, review } = this.review_model();
    return { rating, review };
  });
  /**
   * Starts empty for a stored review too, because that holds nothing about the store. The source
   * merely makes it start over along with the others.
   */
  protected readonly store = linkedSignal({ source: this.review_model, computation: () => emptyDraft });
  protected readonly pictures = linkedSignal<readonly ReviewPicture[]>(() => this.review_model().review_images ?? []);

  protected readonly newPictures = computed(() => this.pictures().filter(({ isNew }) => isNew));
  protected readonly uploadSuccessCount = signal(0);
  protected readonly sending = oneAtATime();
  /**
   * Hands `sentOnce` the means to find out from the order whether a review has reached the server.
   */
  private readonly send = sentOnce(() => this.hasArrived());

  protected submit(): void {
    const problem = this.ValidateData();
    if (problem) return this.notifications.showWarning(problem);
    // The order of the spreads counts: the edited rating and text replace those of the model. It
    // is put together before the run, so later typing doesn't alter what is sent.
    const review = { ...this.review_model(), ...this.product(), member_id: this.authentication.memberID };
    // Includes stored pictures that were removed, which carry `is_active: false`; leaving them out
    // would keep the removal from the server. Removed new pictures are already gone from the list.
    const kept = this.pictures().filter(({ isNew }) => !isNew);
    void this.sending.run(async () => {
      // The uploads come first because the review has to contain the addresses they yield.
      const added = await this.uploadImages(this.newPictures());
      const complete = { ...review, review_images: [...kept, ...added] };
      const message = await this.send(() => sendReview(this.api.AddReviews(complete)));
      // Only after the review is accepted, and only for a new one. It isn't awaited, so a slow or
      // failed store rating holds up neither the notice nor the way back.
      if (!this.storedID()) void this.submit_store(review);
      this.shared.reviewed.next(complete);
      this.notifications.showSuccess(message ?? 'Your review has been saved.');
      // An empty address marks a failed upload. The review is stored by now, so this is a warning
      // and not an error.
      if (added.some(({ url }) => !url)) {
        this.notifications.showWarning('Not all pictures could be uploaded. Edit your review to add them again.');
      }
      // The member may have moved on during the uploads; stepping back then would close a
      // different screen.
      if (this.isHere()) this.backSteps.leaveScreen();
    });
  }

  /** Only the order can tell of a new review. A changed one can be sent again. */
  private async hasArrived(): Promise<boolean> {
    if (this.storedID()) return false;
    const { data } = await accepted(this.api.GetOrderDetailsByPOHeadID(idFrom(this.head_id())));
    const itemID = idFrom(this.po_item_id());
    // With `po_item_id` 42, it is true once item 42 is marked as reviewed in one of the returned
    // orders. Orders without items count as no.
    return data.some(({ purchase_order_items }) =>
      purchase_order_items?.some(({ id, is_review }) => id === itemID && is_review),
    );
  }

  /**
   * Returns the first problem found, or `undefined` if the review can go out.
   */
  private ValidateData(): string | undefined {
    const missing = missingIn(this.product());
    if (missing) return missing;
    // Stored pictures don't count here: six new ones pass, a seventh is refused.
    if (this.newPictures().length > MOST_PICTURES) return 'You can only add six images';
    const { rating, review } = this.store();
    // The store needs both parts or neither. Text without a rating stops here, a rating of 4
    // without text stops at the next line, and an untouched draft passes.
    if (review && !rating) return 'Please select a rating for store';
    return rating && !review ? 'Please write a review for store' : undefined;
  }

  /** Uploads one picture after the other. One that can't be stored gets an empty address. */
  private async uploadImages(pictures: readonly ReviewPicture[]): Promise<ReviewImagesModel[]> {
    // Starts from 0 again, as a failed sending may be followed by another attempt.
    this.uploadSuccessCount.set(0);
    const stored: ReviewImagesModel[] = [];
    for (const picture of pictures) {
      // The `catch` turns a failure into '', so one bad picture ends neither the loop nor the
      // sending.
      const url = await firstValueFrom(this.uploads.upload('_productreviews', picture.url)).catch(() => '');
      stored.push({ url, is_active: true });
      // Counts finished attempts, failed ones included: three pictures give 1, 2, 3 even if the
      // second could not be stored.
      this.uploadSuccessCount.set(stored.length);
    }
    return stored;
  }

  /** The member need not rate the store, and does not wait for it. */
  private async submit_store({ channel_id, member_id }: ReviewModel): Promise<void> {
    // An incomplete draft ends this silently, since the rating is optional.
    const store = this.store();
    if (missingIn(store)) return;
    try {
      await sendReview(this.api.AddChannelRatings({ review_images: [], ...store, member_id, channel_id }));
    } catch (failure) {
      // After an `UnknownOutcome` the rating may have arrived, so the wording stays open. The
      // failure is handled here because the caller doesn't wait and could not catch it.
      const outcome = failure instanceof UnknownOutcome ? 'may not be' : 'is not';
      this.notifications.showWarning(
        `Your review is saved, but your rating of the store ${outcome}. You can rate it on its page.`,
      );
    }
  }
}
