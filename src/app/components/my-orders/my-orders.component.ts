import { Component, inject, signal } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { ChipRowComponent } from '../../common-components/chip-row.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList } from '../../services/lists/loaded-list';
import { afterPayments } from '../../services/payments/after-payments';
import { purchaseEmails } from './purchase-emails';
import { TicketCardComponent } from './ticket-card.component';
import { VideoCardComponent } from './video-card.component';

type Tab = 'videos' | 'tickets';

/** The videos and tickets that the member has bought, as the merchant area shows them. */
@Component({
  selector: 'app-my-orders',
  imports: [
    ChipRowComponent,
    EmptyStateComponent,
    IonContent,
    ListStateComponent,
    TicketCardComponent,
    VideoCardComponent,
  ],
  template: `
    <app-chip-row class="tabs" aria-label="Purchases" [chips]="tabs" [chosen]="tab()" (choose)="tab.set($event)" />
    <ion-content class="cards">
      @if (tab() === 'videos') {
        <app-list-state [list]="videos">
          @for (video of videos.rows(); track $index) {
            <app-video-card merchant [video]="video" />
          } @empty {
            <app-empty-state icon="video-library" text="No Video Purchased yet." />
          }
        </app-list-state>
      } @else {
        <app-list-state [list]="tickets">
          @for (ticket of tickets.rows(); track $index) {
            <app-ticket-card merchant [ticket]="ticket" />
          } @empty {
            <app-empty-state icon="confirmation-number" text="No Tickets Purchased yet." />
          }
        </app-list-state>
      }
    </ion-content>
  `,
  styles: `
    app-chip-row {
      background: var(--color-surface);
    }
  `,
})
export class MyOrdersComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  private readonly memberID = () => this.authentication.memberID;
  protected readonly videos = loadedList(this.memberID, (id) => this.api.GetPurchasedVideosDetail(id), afterPayments);
  protected readonly tickets = loadedList(this.memberID, (id) => this.api.GetPurchasedEventsDetail(id), afterPayments);

  protected readonly tabs: { value: Tab; label: string }[] = [
    { value: 'videos', label: 'PURCHASED VIDEOS' },
    { value: 'tickets', label: 'TICKETS' },
  ];
  protected readonly tab = signal<Tab>('videos');
  readonly emails = purchaseEmails();
}
