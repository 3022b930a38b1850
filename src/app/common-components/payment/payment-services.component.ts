/*
 * Lets the member settle on a service and the account to charge, while the choice itself is kept
 * in the `PaymentFlow` passed in. Going on hands control to that flow, and this component only
 * steps in when the account number is still empty.
 */
import { Component, computed, input, viewChild } from '@angular/core';

import { AccountFieldComponent } from '../account-field.component';
import { EmptyStateComponent } from '../empty-state.component';
import { ListStateComponent } from '../list-state.component';
import { PictureComponent } from '../picture.component';
import { PayFootComponent } from './pay-foot.component';
import { leftToDo, PaymentFlow } from './payment-flow';
import { RequestNoteComponent } from './request-note.component';

/** The services from which the member chooses one to pay with. */
@Component({
  selector: 'app-payment-services',
  imports: [
    AccountFieldComponent,
    EmptyStateComponent,
    ListStateComponent,
    PictureComponent,
    RequestNoteComponent,
    PayFootComponent,
  ],
  templateUrl: './payment-services.component.html',
  styleUrl: './payment-services.component.scss',
  // On the host, the label is there before the services are loaded.
  host: { role: 'group', 'aria-label': 'Select a payment method' },
})
export class PaymentServicesComponent {
  readonly flow = input.required<PaymentFlow>();

  /**
   * With `isTransferred` it reads "Transaction ID/Number", whatever service is chosen. Otherwise a
   * service named "Easypaisa" gives "Easypaisa ID/Number".
   */
  protected readonly accountLabel = computed(() => {
    const { profile, service } = this.flow();
    return `${profile.isTransferred ? 'Transaction' : (service()?.serviceName ?? '')} ID/Number`;
  });

  protected readonly leftToDo = leftToDo;
  private readonly account = viewChild(AccountFieldComponent);

  protected goOn(): void {
    this.flow().selectPaymentMethod();
    // Read after the call above, so that a number the flow has filled in counts. The field may not
    // be rendered, hence the `?.`.
    if (!this.flow().paymentServiceCustomerID()) this.account()?.focus();
  }
}
