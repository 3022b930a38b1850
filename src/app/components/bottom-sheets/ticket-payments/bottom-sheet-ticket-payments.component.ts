/*
 * Sells tickets for an event in a sheet that leads from the offer through the payment to the
 * thanks. `ticketPurchase` holds the state, and the stage of its `flow` picks the content: 'start'
 * the offer, 'paid' the thanks, and any other stage the payment. An effect watches the same state
 * and closes the sheet once the event is over.
 */
import { Component, effect, inject, input } from '@angular/core';

import { PaymentComponent } from '../../../common-components/payment/payment.component';
import { ticketReference } from '../../../helpers/payments/transaction-reference';
import { Payable } from '../../../models/payable.model';
import { ApiService } from '../../../services/api.service';
import { NotificationService } from '../../../services/notification.service';
import { injectOverlay } from '../../../services/overlays';
import { SheetFrameComponent } from '../sheet-frame.component';
import { TicketOfferComponent } from './ticket-offer.component';
import { OVER, ticketPurchase } from './ticket-purchase';
import { TicketThanksComponent } from './ticket-thanks.component';

/** Tickets for an event. */
@Component({
  selector: 'app-bottom-sheets-ticket-payment',
  imports: [PaymentComponent, SheetFrameComponent, TicketOfferComponent, TicketThanksComponent],
  template: `
    @let flow = purchase.flow;
    <app-sheet-frame
      closable
      tall
      heading="Buy Tickets"
      icon="confirmation-number"
      [canGoBack]="flow.canGoBack()"
      (back)="flow.goBack()"
    >
      @switch (flow.stage()) {
        @case ('start') {
          <app-ticket-offer [purchase]="purchase" />
        }
        @case ('paid') {
          <app-ticket-thanks
            [purchase]="purchase"
            [wayOn]="flow.way() === 'request' && flow.hadCard() ? 'Continue' : 'Close'"
            (goOn)="sheet.close()"
          />
        }
        @default {
          <app-payment [flow]="flow" />
        }
      }
    </app-sheet-frame>
  `,
})
export class BottomSheetTicketPaymentsComponent {
  readonly content = input.required<Required<Payable>>();

  private readonly api = inject(ApiService);
  private readonly notifications = inject(NotificationService);
  protected readonly sheet = injectOverlay();

  /**
   * Takes the `content` signal itself, not its value: a required input cannot be read yet while
   * the fields are being set up.
   */
  protected readonly purchase = ticketPurchase({
    content: this.content,
    load: ({ contentID, postID }) => this.api.GetEventByPostID(Number(contentID), String(postID)),
    purpose: () => 'content',
    source: 'Mobile',
    newReference: ticketReference,
  });

  constructor() {
    // Once the event is over, the stage is tracked as well. If that happens during 'paying', the
    // sheet stays open, but should the stage return to 'start', the effect runs again, warns and
    // closes.
    effect(() => {
      const { isOver, flow } = this.purchase;
      // A member who has paid, or is paying, still reads what has become of it.
      if (!isOver() || ['paying', 'unknown', 'paid'].includes(flow.stage())) return;
      this.notifications.showWarning(OVER);
      this.sheet.close();
    });
  }
}
