/*
 * Shows one question with its writer and age, and below it the answer if there is one. It holds no
 * state and loads nothing: all it shows comes from the one input, and whatever the parent puts
 * between the tags stands at the end.
 */
import { Component, input } from '@angular/core';

import { IconDirective } from '../../../helpers/icon.directive';
import { ProductQAndA } from '../../../models/product.model';
import { DateAgoPipe } from '../../../pipes/date-ago.pipe';

/** A question about a product and, once the store has given one, its answer. What stands between the tags follows. */
@Component({
  selector: 'app-product-question',
  imports: [DateAgoPipe, IconDirective],
  template: `
    <p class="question">
      <ion-icon aria-label="Question" name="help" /><bdi>{{ question().question }}</bdi>
    </p>
    <small class="quiet">
      <bdi>{{ question().member_name }}</bdi> | {{ question().date_created | dateAgo }}
    </small>
    @if (question().answer; as answer) {
      <p class="answer">
        <ion-icon aria-label="Answer" name="forum" /><bdi>{{ answer }}</bdi>
      </p>
    }
    <ng-content />
  `,
  styles: `
    :host {
      display: block;
    }

    p {
      display: flex;
      gap: var(--space-2);
      overflow-wrap: anywhere;
    }

    .question {
      font-weight: 600;
    }

    ion-icon {
      flex: none;
      margin-top: 0.1em;
      color: var(--color-text-quiet);
      font-size: 1.25rem;
    }

    small {
      display: block;
      margin-inline-start: calc(1.25rem + var(--space-2));
      font-size: var(--text-note);
    }

    .answer {
      margin: var(--space-2) 0;
      padding: var(--space-3);
      background: var(--color-surface-quiet);
      border-radius: var(--radius-small);

      ion-icon {
        color: var(--color-accent);
      }
    }
  `,
})
export class ProductQuestionComponent {
  /**
   * An `answer` that is null or empty leaves out the whole answer block, icon included. Question,
   * name and answer each stand in a `bdi`, so that text written from right to left doesn't reorder
   * what is around it.
   */
  readonly question = input.required<ProductQAndA>();
}
