import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { CheckoutComponent } from '../../common-components/checkout/checkout.component';

/** The member's cart, and the way to pay for it. */
@Component({
  selector: 'app-member-cart',
  imports: [CheckoutComponent, IonContent],
  template: `
    <ion-content>
      <app-checkout />
    </ion-content>
  `,
  styles: `
    app-checkout {
      display: block;
      max-width: 560px;
      margin: auto;
      padding: var(--space-4);
    }
  `,
})
export class MemberCartComponent {}
