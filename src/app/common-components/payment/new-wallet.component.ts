/*
 * Lets the member type a wallet account and pay with it. Input and ticks go through `change` into
 * the `newWallet` signal of the flow, and submitting the form calls `payWithNewWallet`, which
 * refuses an empty number. Since the flow holds the values, the number is still there when the
 * member comes back after a refusal.
 */
import { Component, input } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { MobilePaymentAccount } from '../../models/payments.model';
import { PayFootComponent } from './pay-foot.component';
import { PaymentFlow } from './payment-flow';

/** An Easypaisa account that the member types. */
@Component({
  selector: 'app-new-wallet',
  imports: [AcceptDirective, IonInput, PayFootComponent],
  template: `
    <form class="form" (submit)="$event.preventDefault(); flow().payWithNewWallet()">
      <ion-input
        label="Easypaisa Number *"
        labelPlacement="stacked"
        placeholder="03XXXXXXXXX"
        helperText="Enter Easypaisa Number"
        type="tel"
        appAccept="0-9"
        takes="Digits only."
        [value]="flow().newWallet().mobileAccountNo"
        (ionInput)="change({ mobileAccountNo: $event.detail.value ?? '' })"
      />
      <label class="tick">
        <input
          #save
          type="checkbox"
          [checked]="flow().newWallet().saveAccountInfo"
          (change)="change({ saveAccountInfo: save.checked })"
        />
        Securely save this account for faster payments
      </label>
      @if (flow().newWallet().saveAccountInfo) {
        <label class="tick">
          <input
            #default
            type="checkbox"
            [checked]="flow().newWallet().isDefault"
            (change)="change({ isDefault: default.checked })"
          />
          Make it my default account
        </label>
      }
      <app-pay-foot label="Pay Now" [flow]="flow()" />
    </form>
  `,
  host: { role: 'group', 'aria-label': 'New account' },
})
export class NewWalletComponent {
  /**
   * The parent hands in the flow that it pays with; the foot below gets the same one.
   */
  readonly flow = input.required<PaymentFlow>();

  /**
   * Replaces only the given fields. Unticking "save" hides the second box but leaves `isDefault`
   * as it was; `payWithNewWallet` sends it only together with `saveAccountInfo`.
   */
  protected change(part: MobilePaymentAccount): void {
    this.flow().newWallet.update((typed) => ({ ...typed, ...part }));
  }
}
