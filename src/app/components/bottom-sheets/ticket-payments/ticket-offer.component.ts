/*
 * Shows one of four states of the purchase it is given: the choice of the number, a notice that
 * nothing is left, a failure with a button that loads again, or the wait. A loaded event is looked
 * at first, so the failure shows only while there is no event. The chosen number is written
 * straight into the purchase, and the chooser's `next` begins the payment flow.
 */
import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { PleaseWaitComponent } from '../../../common-components/please-wait.component';
import { ticketPurchase } from './ticket-purchase';
import { TicketQuantityComponent } from './ticket-quantity.component';

/** The tickets for an event, as far as it is loaded and has any left. */
@Component({
  selector: 'app-ticket-offer',
  imports: [EmptyStateComponent, IonButton, PleaseWaitComponent, TicketQuantityComponent],
  template: `
    @let offer = purchase().event;
    @if (offer(); as event) {
      @if (event.remainingTickets > 0) {
        <app-ticket-quantity
          [event]="event"
          [currency]="purchase().currency()"
          [(quantity)]="purchase().quantity"
          (next)="purchase().flow.begin()"
        />
      } @else {
        <app-empty-state picture="./assets/img/common/no-tickets.svg" text="Sorry ! All tickets have been sold" />
      }
    } @else if (offer.failed()) {
      <app-empty-state text="Unable to load details. Please try again later.">
        <ion-button (click)="offer.reload()">Try again</ion-button>
      </app-empty-state>
    } @else {
      <app-please-wait heading="Loading ticket details" />
    }
  `,
})
export class TicketOfferComponent {
  /**
   * Created outside and only handed in, so the number chosen here is the one its flow charges for.
   */
  readonly purchase = input.required<ReturnType<typeof ticketPurchase>>();
}
