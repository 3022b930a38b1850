/*
 * Asks for consent to the terms before a donation and reports it through the value with which the
 * sheet closes. Ticking the box enables the button, and the button closes the sheet with `true`.
 */
import { Component, signal } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { injectOverlay } from '../../../services/overlays';
import { SheetFrameComponent } from '../sheet-frame.component';

/** Stands before every donation. Answers true when the member has agreed. */
@Component({
  selector: 'app-proceed-to-payment',
  imports: [IonButton, SheetFrameComponent],
  template: `
    <app-sheet-frame closable heading="Terms & Conditions">
      <label class="tick">
        <input #agree type="checkbox" (change)="isChecked.set(agree.checked)" />
        <span>
          Click here to indicate that you have read and agree to the
          <a class="link" target="_blank" [href]="site + '/donation-termsandconditions'">Terms And Condition</a> and
          <a class="link" target="_blank" [href]="site + '/privacypolicy'">Privacy Policy</a> of Lumavo Media LLC.
        </span>
      </label>
      <ion-button expand="block" [disabled]="!isChecked()" (click)="sheet.close(true)">Proceed to Pay</ion-button>
    </app-sheet-frame>
  `,
  styles: `
    ion-button {
      margin-top: var(--space-4);
    }
  `,
})
export class ProceedToPaymentComponent {
  /**
   * `true` is the only value typed as an answer. Closing the sheet another way gives no `true`,
   * and `PayingSheets.donate` then stops before any payment sheet or page opens.
   */
  protected readonly sheet = injectOverlay<true>();
  protected readonly site = environment.publicSiteUrl;
  /**
   * Starts unticked and follows the box both ways, so removing the tick disables the button again.
   */
  protected readonly isChecked = signal(false);
}
