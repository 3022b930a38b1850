import { Component, input, model, output } from '@angular/core';
import { IonButton, IonSpinner } from '@ionic/angular';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { LoadedValue } from '../../../helpers/lists/loaded-value';
import { EventModel } from '../../../models/event.model';
import { TicketQuantityComponent } from './ticket-quantity.component';

/** The tickets for an event, as far as it is loaded and has any left. */
@Component({
  selector: 'app-ticket-offer',
  imports: [EmptyStateComponent, IonButton, IonSpinner, TicketQuantityComponent],
  template: `
    @if (event()(); as event) {
      @if (event.remainingTickets > 0) {
        <app-ticket-quantity [event]="event" [currency]="currency()" [(quantity)]="quantity" (next)="next.emit()" />
      } @else {
        <app-empty-state text="Sorry ! All tickets have been sold" />
      }
    } @else if (event().failed()) {
      <app-empty-state text="Unable to load details. Please try again later.">
        <ion-button (click)="event().reload()">Try again</ion-button>
      </app-empty-state>
    } @else {
      <div class="waiting" role="status">
        <ion-spinner />
        <h3>Loading ticket details</h3>
        <p class="quiet">Please wait</p>
      </div>
    }
  `,
  styles: `
    .waiting {
      display: flex;
      flex-direction: column;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-7) 0;

      ion-spinner {
        width: 40px;
        height: 40px;
        color: var(--color-accent);
      }
    }

    h3 {
      margin: 0;
      font-size: var(--text-lead);
    }

    p {
      margin: 0;
    }
  `,
})
export class TicketOfferComponent {
  readonly event = input.required<LoadedValue<EventModel>>();
  readonly currency = input.required<string>();
  readonly quantity = model.required<number>();
  readonly next = output();
}
