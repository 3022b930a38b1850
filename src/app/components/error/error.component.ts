import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

/** The page for addresses that no screen has. */
@Component({
  selector: 'app-error',
  imports: [IonContent],
  template: `<ion-content class="cards"><h4>Error Occured</h4></ion-content>`,
  styles: `
    h4 {
      margin: 200px 0 0;
      font-size: var(--text-lead);
      font-weight: 600;
      text-align: center;
    }
  `,
})
export class ErrorComponent {}
