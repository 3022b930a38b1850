import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

/** Nothing is known here yet of what the store has sold. */
@Component({
  selector: 'app-merchant-orders',
  imports: [IonContent],
  template: `<ion-content><p>merchant-orders works!</p></ion-content>`,
  styles: `
    p {
      margin: var(--space-4);
    }
  `,
})
export class MerchantOrdersComponent {}
