import { Component, input } from '@angular/core';
import { IonButton, IonIcon } from '@ionic/angular';

import { SavedCardComponent } from '../saved-card.component';
import { PayFootComponent } from './pay-foot.component';
import { PaymentRoad } from './payment-road';

/** The bank cards that the member has saved: one of them pays, or a new one. */
@Component({
  selector: 'app-saved-cards',
  imports: [IonButton, IonIcon, SavedCardComponent, PayFootComponent],
  template: `
    <form class="form" (submit)="$event.preventDefault(); road().payWithSavedCard()">
      <h3>Select your card to pay</h3>
      <div class="options" role="radiogroup" aria-label="Card">
        @for (card of road().cards.rows(); track card.id) {
          <label class="option">
            <app-saved-card [card]="card" />
            <input
              type="radio"
              name="payment-card"
              [checked]="card === road().cards.chosen()"
              (change)="road().cards.chosen.set(card)"
            />
          </label>
        }
      </div>
      <ion-button fill="outline" expand="block" (click)="road().addNewCard()">
        <ion-icon slot="start" name="add" />Add new card
      </ion-button>
      <app-pay-foot label="Pay Now" [road]="road()" />
    </form>
  `,
})
export class SavedCardsComponent {
  readonly road = input.required<PaymentRoad>();
}
