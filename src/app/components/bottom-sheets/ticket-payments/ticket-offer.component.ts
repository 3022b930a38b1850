import { Component, input, model, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { PleaseWaitComponent } from '../../../common-components/please-wait.component';
import { EventModel } from '../../../models/event.model';
import { LoadedValue } from '../../../services/lists/loaded-value';
import { TicketQuantityComponent } from './ticket-quantity.component';

/** The tickets for an event, as far as it is loaded and has any left. */
@Component({
  selector: 'app-ticket-offer',
  imports: [EmptyStateComponent, IonButton, PleaseWaitComponent, TicketQuantityComponent],
  template: `
    @if (event()(); as event) {
      @if (event.remainingTickets > 0) {
        <app-ticket-quantity [event]="event" [currency]="currency()" [(quantity)]="quantity" (next)="next.emit()" />
      } @else {
        <app-empty-state picture="./assets/img/common/no-tickets.svg" text="Sorry ! All tickets have been sold" />
      }
    } @else if (event().failed()) {
      <app-empty-state text="Unable to load details. Please try again later.">
        <ion-button (click)="event().reload()">Try again</ion-button>
      </app-empty-state>
    } @else {
      <app-please-wait heading="Loading ticket details" />
    }
  `,
})
export class TicketOfferComponent {
  readonly event = input.required<LoadedValue<EventModel>>();
  readonly currency = input.required<string>();
  readonly quantity = model.required<number>();
  readonly next = output();
}
