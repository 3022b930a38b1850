import { booleanAttribute, Component, computed, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { PictureComponent } from '../../common-components/picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { PurchasedEvent } from '../../models/purchase.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { Sheets } from '../../services/sheets';
import { openTicketDetailsSheet } from '../bottom-sheets/ticket/bottom-sheet-ticket-details.component';

/** The tickets that the member has bought for an event at one time. */
@Component({
  selector: 'app-ticket-card',
  imports: [DateTextPipe, IconDirective, IonButton, PictureComponent],
  templateUrl: './ticket-card.component.html',
  styleUrl: './purchase-card.scss',
  host: { class: 'card' },
})
export class TicketCardComponent {
  readonly ticket = input.required<PurchasedEvent>();
  /** As the merchant area lists them: with the time, the place and the invoice. */
  readonly merchant = input(false, { transform: booleanAttribute });

  private readonly sheets = inject(Sheets);

  /** The merchant area counts the numbers; a ticket without one is one ticket. */
  protected readonly count = computed(() => {
    const { noOfTickets, ticketNumberList } = this.ticket();
    return this.merchant() ? Math.max(ticketNumberList.length, 1) : noOfTickets;
  });

  protected openDetails(): void {
    void openTicketDetailsSheet(this.sheets, this.ticket().eventID);
  }
}
