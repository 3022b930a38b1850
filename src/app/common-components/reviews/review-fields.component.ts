/*
 * Edits a review draft with a star choice and a text box. No copy is kept here: both controls show
 * the `draft` model, and each change sets a new object with one field from the event and the other
 * from the current draft.
 */
import { Component, input, model } from '@angular/core';
import { IonTextarea } from '@ionic/angular';

import { StarsComponent } from '../stars.component';
import { ReviewDraft } from './review-draft';

/** The stars and the words of a review. */
@Component({
  selector: 'app-review-fields',
  imports: [IonTextarea, StarsComponent],
  template: `
    <app-stars
      choosable
      [label]="'Rate this ' + about()"
      [rating]="draft().rating"
      (ratingChange)="draft.set({ rating: $event, review: draft().review })"
    />
    <ion-textarea
      labelPlacement="stacked"
      placeholder="Write your review here..."
      [label]="'Write your review about this ' + about()"
      [maxlength]="500"
      [counter]="true"
      [rows]="4"
      [value]="draft().review"
      (ionInput)="draft.set({ rating: draft().rating, review: $event.detail.value ?? '' })"
    />
  `,
  styles: `
    :host {
      display: block;
    }

    app-stars {
      // The icons, not their targets, begin where the field below them begins.
      margin: 0 calc(-1 * var(--space-2)) var(--space-2);
    }
  `,
})
export class ReviewFieldsComponent {
  readonly about = input.required<'product' | 'store'>();
  /**
   * Replaced, not changed in place, because a signal notices only a new object. A null from the
   * text box becomes '', which `missingIn` reports as a missing review.
   */
  readonly draft = model.required<ReviewDraft>();
}
