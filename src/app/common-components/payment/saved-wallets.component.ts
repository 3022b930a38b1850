/*
 * Offers the flow's wallets as radio buttons, whose changes go straight into `wallets.chosen`.
 * Submitting stops the browser's own form handling and calls `payWithSavedWallet()`, which gets no
 * wallet passed and depends on that shared state. Adding an account instead leaves the choice as
 * it is and hands over to `addNewAccount()`.
 */
import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { PayFootComponent } from './pay-foot.component';
import { PaymentFlow } from './payment-flow';

/** The Easypaisa accounts that the member has saved: one of them pays, or a new one. */
@Component({
  selector: 'app-saved-wallets',
  imports: [IconDirective, IonButton, PayFootComponent],
  template: `
    <form class="form" (submit)="$event.preventDefault(); flow().payWithSavedWallet()">
      <h3>{{ flow().profile.accountsHeading ?? 'Select your account to pay' }}</h3>
      <div class="options" role="radiogroup" aria-label="Easypaisa account">
        @for (wallet of flow().wallets.rows(); track wallet.unique_id) {
          <label class="option">
            <span>
              <strong>{{ wallet.mobile_account_no }}</strong><br />
              <span class="quiet">{{ wallet.email_address }}</span>
              @if (wallet.is_default) {
                <br /><span class="tag">Default</span>
              }
            </span>
            <input
              type="radio"
              name="payment-wallet"
              [checked]="wallet === flow().wallets.chosen()"
              (change)="flow().wallets.chosen.set(wallet)"
            />
          </label>
        }
      </div>
      <ion-button fill="outline" expand="block" (click)="flow().addNewAccount()">
        <ion-icon slot="start" name="add" />Add new account
      </ion-button>
      <app-pay-foot label="Pay Now" [flow]="flow()" />
    </form>
  `,
})
export class SavedWalletsComponent {
  /**
   * Which radio button is checked follows from `wallets.chosen` alone, by object identity.
   * `is_default` merely adds the tag, so a default wallet is not preselected here: the flow has to
   * set it.
   */
  readonly flow = input.required<PaymentFlow>();
}
