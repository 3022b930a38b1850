/*
 * Draws a warning box with a button that starts the phone verification. It holds no state and
 * doesn't check whether the number is verified already, so a screen that always includes it would
 * always show it.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { Dialogs } from '../../services/dialogs';
import { verifyAccount } from '../modals/verify-account/verify-account-modal.component';

/** Asks the member to verify the phone number. Whether it shows is up to the screen around it. */
@Component({
  selector: 'app-confirm-account',
  imports: [IconDirective, IonButton],
  template: `
    <h3><ion-icon name="info" /> Phone Verification</h3>
    <p>You must verify your phone number to use all the features.</p>
    <ion-button (click)="openAcctVerificationModal()">Verify now</ion-button>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4);
      color: var(--color-warning);
      background: var(--color-warning-soft);
      border-radius: var(--radius);
    }

    h3 {
      display: flex;
      gap: var(--space-2);
      align-items: center;
      font-size: var(--text-lead);
      font-weight: 600;
    }

    p {
      margin: var(--space-1) 0 var(--space-3);
    }

    ion-button {
      --background: var(--color-warning);
      margin: 0;
    }
  `,
})
export class ConfirmAccountComponent {
  private readonly dialogs = inject(Dialogs);

  /**
   * The result is not awaited: this component neither hides itself nor reports success afterwards.
   * `verifyAccount` is a plain function that gets the injected `Dialogs` as its argument.
   */
  protected openAcctVerificationModal(): void {
    void verifyAccount(this.dialogs);
  }
}
