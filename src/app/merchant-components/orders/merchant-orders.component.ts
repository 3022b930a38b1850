import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

/** Keeps the place of the orders that the store has received. */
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
