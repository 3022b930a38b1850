import { Component, inject } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonButton, IonContent } from '@ionic/angular';

import { AuthenticationService } from '../../services/authentication.service';

/** Where addresses end that no screen has. Members have the arrow above, which leads back. */
@Component({
  selector: 'app-error',
  imports: [IonButton, IonContent, RouterLink],
  template: `
    <ion-content class="cards">
      <img src="./assets/img/common/no_page_w.png" alt="" />
      <h4>Error Occured</h4>
      @if (!authentication.currentUserValue) {
        <ion-button routerLink="/login">Sign In</ion-button>
      }
    </ion-content>
  `,
  styles: `
    img {
      display: block;
      height: 168px;
      margin: 0 auto;
      padding-top: var(--space-5);
    }

    // 200 px below the top of the page.
    h4 {
      margin: 32px 0 0;
      font-size: var(--text-lead);
      font-weight: 600;
      text-align: center;
    }

    ion-button {
      display: block;
      width: fit-content;
      margin: var(--space-5) auto;
    }
  `,
})
export class ErrorComponent {
  protected readonly authentication = inject(AuthenticationService);
}
