/*
 * Draws one saved card from a single input, from which the picture and the expiry are derived. A
 * card without a type is titled "CARD", because the fallback is put in capitals too.
 */
import { Component, computed, input } from '@angular/core';

import { cardPicture } from '../helpers/payments/card-picture';
import { SavedCard } from '../models/saved-card.model';

/** A saved card, as its owner recognises it: type, last digits and expiry. */
@Component({
  selector: 'app-saved-card',
  template: `
    <img [src]="picture()" alt="" />
    <div>
      <strong>{{ (card().card_type || 'Card').toUpperCase() }} ending in {{ card().card_number }}</strong>
      <span class="quiet">Expires: {{ expiry() }}</span>
      @if (card().is_default) {
        <span class="tag">Default</span>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      flex: 1;
      gap: var(--space-4);
      align-items: center;
      min-width: 0;
    }

    img {
      flex: none;
      width: 56px;
    }

    div {
      display: flex;
      flex: 1;
      flex-direction: column;
      align-items: flex-start;
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class SavedCardComponent {
  /**
   * The template prints `card_number` whole after "ending in", so it has to hold just the last
   * digits.
   */
  readonly card = input.required<SavedCard>();

  protected readonly picture = computed(() => cardPicture(this.card().card_type));
  protected readonly expiry = computed(() => {
    const { card_expiry_month, card_expiry_year } = this.card();
    // Month 3 and year 2030 give "03/2030", while month 12 stays as it is. `String` is needed
    // because numbers have no `padStart`.
    return `${String(card_expiry_month).padStart(2, '0')}/${card_expiry_year}`;
  });
}
