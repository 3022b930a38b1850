/*
 * Shows the news of an update, with a button to the store and, where the update may be skipped, a
 * second one. Skipping is only reported through `skipped`; what follows is up to the parent.
 */
import { Component, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { Phone } from '../../native/phone';

/** What the update dialog and the update screen show. */
@Component({
  selector: 'app-update-notice',
  imports: [IonButton],
  template: `
    <div class="news">
      @if (image()) {
        <img class="picture" [src]="image()" alt="" />
      } @else {
        <img class="logo" src="./assets/img/logo.png" alt="Lumavo" />
      }
      <p>{{ message() }}</p>
    </div>
    <div class="form-foot">
      <ion-button expand="block" (click)="openStore()">Update Now</ion-button>
      @if (isSkipable()) {
        <ion-button expand="block" fill="clear" (click)="skipped.emit()">Skip update</ion-button>
      }
    </div>
  `,
  styleUrl: './update-notice.component.scss',
})
export class UpdateNoticeComponent {
  readonly message = input<string>();
  /**
   * Without a picture, or with an empty address, the logo is shown.
   */
  readonly image = input<string>();
  /**
   * False unless the parent says otherwise, so an update counts as required by default.
   */
  readonly isSkipable = input(false);
  readonly skipped = output();

  private readonly phone = inject(Phone);

  protected openStore(): void {
    // The app goes by a different id in each store. Every platform other than 'ios' gets the
    // second one.
    this.phone.openStorePage(this.phone.platform === 'ios' ? 'com.lumavo.ios.app' : 'io.lumavo.pk');
  }
}
