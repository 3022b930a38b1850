/*
 * Asks for a reason and cancels the order with it, while the dialog is still open. The form hands
 * over the text, the request runs through `cancelling`, and the dialog's answer becomes true only
 * when the request is accepted. `askReason` turns that answer into a plain boolean for its
 * callers.
 */
import { Component, inject, input } from '@angular/core';

import { accepted } from '../../helpers/accepted';
import { MarketPlacePayment } from '../../models/cart.model';
import { ApiService } from '../../services/api.service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay } from '../../services/overlays';
import { ReasonFormComponent } from './reason-form.component';

@Component({
  selector: 'app-add-reason-modal',
  imports: [ReasonFormComponent],
  template: `
    <app-reason-form
      heading="Write Reason"
      placeholder="Reason"
      [busy]="cancelling.running()"
      (submitted)="CencelProduct($event)"
      (closed)="dialog.close()"
    />
  `,
})
export class AddReasonModalComponent {
  readonly MarketPlacePayment = input.required<MarketPlacePayment>();

  private readonly api = inject(ApiService);
  private readonly notifications = inject(NotificationService);

  /**
   * Its `running()` also marks the form as busy while the order is being cancelled.
   */
  protected readonly cancelling = oneAtATime();
  protected readonly dialog = injectOverlay<true>();

  protected CencelProduct(reject_reason: string): void {
    // Without a reason no request is sent and the dialog stays open for another try.
    if (!reject_reason) return this.notifications.showWarning('please enter reason for deleting the order.');
    void this.cancelling.run(async () => {
      // The reason comes after the spread, so it replaces one that the payment may already carry.
      const cancellation = accepted(this.api.CancelOrder({ ...this.MarketPlacePayment(), reject_reason }));
      await this.dialog.closeWith(cancellation.then(() => true));
    });
  }
}

/** Asks why an order is to be cancelled, and cancels it: see `orderCancellation`. Answers whether it is. */
export async function askReason(dialogs: Dialogs, cancellation: MarketPlacePayment): Promise<boolean> {
  const isCancelled: true | undefined = await dialogs.open(
    AddReasonModalComponent,
    { MarketPlacePayment: cancellation },
    { label: 'Write Reason', static: true, registered: true },
  );
  // Closing without cancelling gives undefined, which counts as false.
  return !!isCancelled;
}
