import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent, IonSpinner } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { ChipRowComponent } from '../../common-components/chip-row.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { orderCancellation } from '../../helpers/payments/payment-bodies';
import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { PurchaseOrderHead } from '../../models/order.model';
import { EasypaisaInquiry } from '../../models/payments.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList } from '../../services/lists/loaded-list';
import { oneAtATime } from '../../services/one-at-a-time';
import { afterPayments } from '../../services/payments/after-payments';
import { askReason } from '../modals/add-reason-modal.component';
import { OrderCardComponent } from './order-card.component';
import { PaymentCardComponent } from './payment-card.component';
import { purchaseEmails } from './purchase-emails';
import { TicketCardComponent } from './ticket-card.component';
import { VideoCardComponent } from './video-card.component';

/** What the member has bought: orders from the marketplace, payments, tickets and videos. */
@Component({
  selector: 'app-my-marketplace-orders',
  imports: [
    ChipRowComponent,
    EmptyStateComponent,
    IonContent,
    IonSpinner,
    ListStateComponent,
    OrderCardComponent,
    PaymentCardComponent,
    PlaceholderRowsComponent,
    TicketCardComponent,
    VideoCardComponent,
  ],
  templateUrl: './my-marketplace-orders.component.html',
  styleUrl: './my-marketplace-orders.component.scss',
})
export class MyMarketplaceOrdersComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly router = inject(Router);

  protected readonly types = ['Marketplace', 'Payments', 'Tickets', 'Videos'].map((label, value) => ({ label, value }));
  protected readonly typeID = signal(0);
  /** The tabs that the member has opened: each list is loaded only then. */
  private readonly seen = linkedSignal<number, number[]>({
    source: this.typeID,
    computation: (id, before) => [...(before?.value ?? []), id],
  });
  private readonly memberOf = (typeID: number) => () =>
    this.seen().includes(typeID) ? this.authentication.memberID : undefined;
  protected readonly invoices = loadedList(this.memberOf(0), (id) => this.api.GetStorePurchaseOrdersByMember(id));
  protected readonly payments = loadedList(this.memberOf(1), (id) => this.api.GetPaymentDetail(id));
  protected readonly tickets = loadedList(this.memberOf(2), (id) => this.api.GetPurchasedEventsDetail(id));
  protected readonly videos = loadedList(this.memberOf(3), (id) => this.api.GetPurchasedVideosDetail(id));
  protected readonly list = computed(
    () => [this.invoices, this.payments, this.tickets, this.videos][this.typeID()] ?? this.invoices,
  );
  protected readonly inquiring = oneAtATime();
  readonly emails = purchaseEmails();

  constructor() {
    afterPayments(() => this.list().reload());
  }

  /** A tap on a tab always loads its list, even if the tab is open already. */
  protected getType(typeID: number): void {
    this.typeID.set(typeID);
    this.list().reload();
  }

  protected openPurchaseProduct(head_id: number): void {
    void this.router.navigate(['/pruchase-list'], { queryParams: { data: head_id } });
  }

  protected async rejectProduct(order: PurchaseOrderHead): Promise<void> {
    const { currentUserValue: member } = this.authentication;
    if (!member) return;
    if (await askReason(this.dialogs, orderCancellation(member, order))) {
      // The order shows as cancelled, even if the list can't be loaded again.
      const cancelled = { status_id: eMarketplacestatus.Cancelled, status: 'Cancelled' };
      this.invoices.change((row) => (row.id === order.id ? { ...row, ...cancelled } : row));
    }
    // Where there was no answer, only the list tells whether the order is cancelled.
    this.invoices.reload();
  }

  protected checkPaymentStatus(serviceTransactionNumber: string): void {
    this.inquire({ serviceTransactionNumber }, this.invoices);
  }

  checkTicketPaymentStatus(serviceTransactionNumber: string, contentType: string): void {
    this.inquire({ serviceTransactionNumber, contentType }, this.tickets);
  }

  checkVideoPaymentStatus(serviceTransactionNumber: string, contentType: string): void {
    this.inquire({ serviceTransactionNumber, contentType }, this.videos);
  }

  protected marketplace(): void {
    void this.router.navigate(['/marketplace']);
  }

  /** Asks whether a payment has arrived meanwhile. */
  private inquire(payment: EasypaisaInquiry, list: { reload: () => void }): void {
    void this.inquiring.run(async () => {
      try {
        const { status } = await firstValueFrom(this.api.GetEasypaisaTxDetails(payment));
        if (status === 'SUCCESS') list.reload();
      } catch (failure) {
        // The payment may have arrived all the same. The list tells: another inquiry would find nothing new.
        list.reload();
        throw failure;
      }
    });
  }
}
