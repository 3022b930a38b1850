import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

/** Nothing is known here yet of what the store has sold. */
@Component({
  selector: 'app-merchant-orders',
  imports: [IonContent],
  template: `<ion-content class="ion-padding"><p>merchant-orders works!</p></ion-content>`,
})
export class MerchantOrdersComponent {}
