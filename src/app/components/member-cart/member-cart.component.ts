import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular';

import { CheckoutComponent } from '../../common-components/checkout/checkout.component';

/** The member's cart, and the way to pay for it. */
@Component({
  selector: 'app-member-cart',
  imports: [CheckoutComponent, IonContent],
  template: `
    <ion-content>
      <app-checkout class="page" />
    </ion-content>
  `,
})
export class MemberCartComponent {}
