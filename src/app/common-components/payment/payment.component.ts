import { afterRenderEffect, Component, ElementRef, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { PleaseWaitComponent } from '../please-wait.component';
import { SubmitButtonComponent } from '../submit-button.component';
import { NewCardComponent } from './new-card.component';
import { NewWalletComponent } from './new-wallet.component';
import { PaymentFlow } from './payment-flow';
import { PaymentServicesComponent } from './payment-services.component';
import { SavedCardsComponent } from './saved-cards.component';
import { SavedWalletsComponent } from './saved-wallets.component';

/**
 * The stages of a payment, from the choice of a service to the waiting for an answer. What stands between the tags is shown
 * below the services.
 */
@Component({
  selector: 'app-payment',
  imports: [
    IonButton,
    IconDirective,
    PleaseWaitComponent,
    NewCardComponent,
    NewWalletComponent,
    PaymentServicesComponent,
    SavedCardsComponent,
    SavedWalletsComponent,
    SubmitButtonComponent,
  ],
  templateUrl: './payment.component.html',
  styleUrl: './payment.component.scss',
})
export class PaymentComponent {
  readonly flow = input.required<PaymentFlow>();

  constructor() {
    const { nativeElement } = inject<ElementRef<HTMLElement>>(ElementRef);
    afterRenderEffect(() => {
      // Each stage shows its upper end first, where a refusal stands, too.
      this.flow().stage();
      nativeElement.closest('.ion-content-scroll-host')?.scrollTo(0, 0);
      void nativeElement.closest('ion-content')?.scrollToTop();
    });
  }
}
