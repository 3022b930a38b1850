/*
 * Shows the flow's cards as radio buttons and keeps no choice of its own. A change writes the card
 * into `cards.chosen`, and submitting calls `payWithSavedCard()` without an argument, so the
 * choice reaches the payment only through the flow.
 */
import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { SavedCardComponent } from '../saved-card.component';
import { PayFootComponent } from './pay-foot.component';
import { PaymentFlow } from './payment-flow';

/** The bank cards that the member has saved: one of them pays, or a new one. */
@Component({
  selector: 'app-saved-cards',
  imports: [IonButton, IconDirective, SavedCardComponent, PayFootComponent],
  template: `
    <form class="form" (submit)="$event.preventDefault(); flow().payWithSavedCard()">
      <h3>Select your card to pay</h3>
      <div class="options" role="radiogroup" aria-label="Card">
        @for (card of flow().cards.rows(); track card.id) {
          <label class="option">
            <app-saved-card [card]="card" />
            <input
              type="radio"
              name="payment-card"
              [checked]="card === flow().cards.chosen()"
              (change)="flow().cards.chosen.set(card)"
            />
          </label>
        }
      </div>
      <ion-button fill="outline" expand="block" (click)="flow().addNewCard()">
        <ion-icon slot="start" name="add" />Add new card
      </ion-button>
      <app-pay-foot label="Pay Now" [flow]="flow()" />
    </form>
  `,
})
export class SavedCardsComponent {
  /**
   * Its `cards.chosen` has to hold an object out of `cards.rows()`: the radio buttons compare with
   * `===`, so a copy with the same `id` would leave them all unchecked.
   */
  readonly flow = input.required<PaymentFlow>();
}
