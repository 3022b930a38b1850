import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

/** Where addresses end that no screen has. The arrow above leads back. */
@Component({
  selector: 'app-error',
  imports: [IonContent],
  template: `
    <ion-content class="cards">
      <img src="./assets/img/common/no_page_w.png" alt="" />
      <h4>Error Occured</h4>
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
  `,
})
export class ErrorComponent {}
