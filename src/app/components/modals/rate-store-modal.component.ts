/*
 * Asks the member to rate a store and sends the review. The draft lives in a signal of the page
 * that opens the dialog, so that closing the dialog half way loses nothing. Submitting checks the
 * draft, sends it, and only after success empties the draft and closes.
 */
import { Component, inject, input, WritableSignal } from '@angular/core';

import { emptyDraft, missingIn, ReviewDraft, sendReview } from '../../common-components/reviews/review-draft';
import { ReviewFieldsComponent } from '../../common-components/reviews/review-fields.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay } from '../../services/overlays';
import { DialogHeaderComponent } from './dialog-header.component';

@Component({
  selector: 'app-rate-store-modal',
  imports: [DialogHeaderComponent, ReviewFieldsComponent, SubmitButtonComponent],
  template: `
    <app-dialog-header heading="Rate Now" (closed)="dialog.close()" />
    <form class="form" (submit)="$event.preventDefault(); submit()">
      <app-review-fields about="store" [draft]="draft()()" (draftChange)="draft().set($event)" />
      <app-submit-button class="form-foot" [busy]="sending.running()">{{
        sending.running() ? 'Processing' : 'Submit'
      }}</app-submit-button>
    </form>
  `,
})
export class RateStoreModalComponent {
  readonly channel_id = input.required<number>();
  /**
   * The signal itself is passed, not its value, because the form writes into it. Hence `draft()()`
   * in the template: the first call reads the input, the second the draft.
   */
  readonly draft = input.required<WritableSignal<ReviewDraft>>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  protected readonly dialog = injectOverlay();
  protected readonly sending = oneAtATime();

  protected submit(): void {
    const draft = this.draft();
    // A text that names what is missing, or something empty when the draft is complete. With a
    // text nothing is sent and the dialog stays open.
    const missing = missingIn(draft());
    if (missing) return this.notifications.showWarning(missing);
    const { memberID: member_id } = this.authentication;
    // A copy of the draft as it is at the tap, so that later typing does not change what is sent.
    // The fields after the spread win over those of the draft: `review_images` goes out as an
    // empty list in any case.
    const review = { ...draft(), review_images: [], member_id, channel_id: this.channel_id() };
    void this.sending.run(async () => {
      // If sending fails, this line throws and the two below are skipped: the draft and the dialog
      // stay, and the member can submit again.
      this.notifications.showSuccess(await sendReview(this.api.AddChannelRatings(review)));
      // Must wait for the success above, because the page's own copy is this same signal and the
      // text would be gone.
      draft.set(emptyDraft);
      this.dialog.close();
    });
  }
}

/** "Rate Now". The page keeps what the member has begun to write: `private readonly draft = signal(emptyDraft)`. */
export async function rateStore(
  dialogs: Dialogs,
  channel_id: number,
  draft: WritableSignal<ReviewDraft>,
): Promise<void> {
  await dialogs.open(RateStoreModalComponent, { channel_id, draft }, { label: 'Rate Now', registered: true });
}
