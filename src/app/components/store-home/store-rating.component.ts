/*
 * Shows a store's description, its stars and its share of positive reviews, and opens the dialog
 * for rating it. The store comes from the parent; the share is loaded separately by the store's
 * id. The link to the reviews passes the same id on as channel_id.
 */
import { Component, inject, input, signal } from '@angular/core';
import { RouterLink } from '@angular/router';

import { emptyDraft } from '../../common-components/reviews/review-draft';
import { StarsComponent } from '../../common-components/stars.component';
import { ChannelModel } from '../../models/channel.model';
import { ApiService } from '../../services/api.service';
import { Dialogs } from '../../services/dialogs';
import { loadedValue } from '../../services/lists/loaded-value';
import { rateStore } from '../modals/rate-store-modal.component';

/** What a store says of itself and what its customers say, in the header of its page. */
@Component({
  selector: 'app-store-rating',
  imports: [RouterLink, StarsComponent],
  template: `
    @if (store().description; as text) {
      <p class="clamped">{{ text }}</p>
    }
    <div>
      <button type="button" (click)="ShowModal()">
        <app-stars [rating]="store().rating" />
        <span class="link">Rate now</span>
      </button>
      <a class="link" routerLink="/channel-reviews" [queryParams]="{ channel_id: store().id }">
        {{ positive()?.postive_reviews }}% Positive Reviews
      </a>
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 0 max(var(--space-4), 50% - 264px) var(--space-2);
      border-bottom: 1px solid var(--color-line);
    }

    p {
      --lines: 2;
    }

    div {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--space-4);
      align-items: center;
      justify-content: space-between;
    }

    button {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      padding: 0;
    }

    a {
      padding: var(--space-3) 0;
    }
  `,
})
export class StoreRatingComponent {
  readonly store = input.required<ChannelModel>();

  private readonly api = inject(ApiService);
  private readonly dialogs = inject(Dialogs);
  /**
   * Lives in this component and not in the dialog: each opening gets the same signal, so what the
   * dialog writes into it is still there when it is opened again. It starts from the shared empty
   * draft.
   */
  private readonly draft = signal(emptyDraft);

  /** In percent; without any review there is no number. */
  protected readonly positive = loadedValue(
    () => this.store().id,
    (id) => this.api.GetChannelReviewsPercentage(id),
  );

  /**
   * The store's id is read at the click, so the rating goes to the store that is shown then.
   * Nothing here waits for the dialog to end.
   */
  protected ShowModal(): void {
    void rateStore(this.dialogs, this.store().id, this.draft);
  }
}
