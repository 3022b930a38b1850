/*
 * Shows either the payment or, when the services have loaded and there are none, a notice with an
 * optional button. The button only emits returned; the page around it decides where that leads.
 */
import { booleanAttribute, Component, computed, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { PaymentComponent } from '../../common-components/payment/payment.component';
import { PaymentFlow } from '../../common-components/payment/payment-flow';

/** The stages of a payment. Where nothing can be paid with, a way back to the post takes their place. */
@Component({
  selector: 'app-page-payment',
  imports: [EmptyStateComponent, IonButton, PaymentComponent],
  template: `
    @if (hasNoService()) {
      <app-empty-state icon="payments" [text]="empty()">
        @if (canReturn()) {
          <ion-button (click)="returned.emit()">Continue To Post</ion-button>
        }
      </app-empty-state>
    } @else {
      <app-payment [flow]="flow()"><ng-content /></app-payment>
    }
  `,
})
export class PagePaymentComponent {
  readonly flow = input.required<PaymentFlow>();
  /**
   * Written without a value, as in `canReturn`, the attribute arrives as an empty text, which
   * booleanAttribute turns into true.
   */
  readonly canReturn = input(false, { transform: booleanAttribute });
  readonly empty = input('No payment method available');
  readonly returned = output();

  /**
   * A list that is loading or has failed may have no rows either, so both are ruled out first and
   * the payment stays in place meanwhile.
   */
  protected readonly hasNoService = computed(() => {
    const { services } = this.flow().profile;
    return this.flow().stage() === 'services' && !services.isLoading() && !services.failed() && !services.rows().length;
  });
}
