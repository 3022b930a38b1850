/*
 * Shows one order as a card: its number as a heading, the labelled lines from `linesOf`, and its
 * status in the colour from `colourOf`. The card changes nothing itself: it reads its inputs, and
 * a tap on a button goes out through an output for the parent to act on. Buttons appear only when
 * the order holds at least one store's order, and cancelling and inquiring also need the
 * unconfirmed state.
 */
import { Component, computed, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { PurchaseOrderHead } from '../../models/order.model';
import { colourOf, linesOf } from './order-lines';

/** One order from the marketplace, over all its stores. */
@Component({
  selector: 'app-order-card',
  imports: [IonButton],
  template: `
    @if (order().purchase_order_number; as number) {
      <h2>Order No: {{ number }}</h2>
    }
    <dl>
      @for (line of lines(); track line.label) {
        <dt>{{ line.label }}</dt>
        <dd>{{ line.value }}</dd>
      }
    </dl>
    <p [class.urgent]="isUnconfirmed()" [style.color]="colour()">Status: {{ order().status }}</p>
    @if (order().purchase_orders?.length) {
      <div class="buttons">
        <ion-button size="small" (click)="details.emit()">Details</ion-button>
        @if (isUnconfirmed()) {
          <ion-button size="small" fill="outline" (click)="cancelled.emit()">Cancel</ion-button>
          @if (order().serviceName === 'Easypaisa') {
            <ion-button size="small" fill="outline" [disabled]="busy()" (click)="inquiry.emit()"
              >Order Inquiry</ion-button
            >
          }
        }
      </div>
    }
  `,
  styles: `
    h2 {
      margin: 0 0 var(--space-3);
      color: var(--color-accent);
      font-size: var(--text-lead);
      font-weight: 700;
      overflow-wrap: anywhere;
    }

    p {
      margin: var(--space-3) 0 0;
      font-weight: 500;
    }

    .urgent {
      font-weight: 600;
    }
  `,
  host: { class: 'card' },
})
export class OrderCardComponent {
  readonly order = input.required<PurchaseOrderHead>();
  /** An inquiry is on its way. */
  readonly busy = input.required<boolean>();
  /**
   * The outputs carry no value, so the parent has to know which order it bound to the card that
   * reports.
   */
  readonly details = output();
  readonly cancelled = output();
  readonly inquiry = output();

  /**
   * The labels differ from each other, which lets the template use them as the `track` key.
   */
  protected readonly lines = computed(() => linesOf(this.order()));
  protected readonly colour = computed(() => colourOf(this.order().status_id));
  /**
   * Decides three things in the template: the heavier status text, the Cancel button and, for one
   * payment service, the inquiry.
   */
  protected readonly isUnconfirmed = computed(() => this.order().status_id === eMarketplacestatus.UnconfirmedPayment);
}
