import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { PaymentFlow } from '../../common-components/payment/payment-flow';
import { PleaseWaitComponent } from '../../common-components/please-wait.component';
import { IconDirective } from '../../helpers/icon.directive';
import { LinkSignIn } from './link-sign-in';

/** The frame of a payment page. Its content shows as soon as the link has signed the member in. */
@Component({
  selector: 'app-payment-page',
  imports: [AccountPageComponent, EmptyStateComponent, IconDirective, IonButton, PleaseWaitComponent],
  template: `
    <app-account-page [heading]="heading()">
      @if (signIn().isLoading()) {
        <app-please-wait />
      } @else if (signIn().failed()) {
        <app-empty-state icon="warning" text="Oops: Something went wrong.">
          <ion-button (click)="signIn().tryAgain()">Try again</ion-button>
        </app-empty-state>
      } @else if (!signIn().isAccepted()) {
        <app-empty-state icon="lock" text="This link is not valid any more.">
          <span>Each link opens once. In the Lumavo app you see what you have paid, and can start again.</span>
        </app-empty-state>
      } @else {
        @if (flow()?.canGoBack()) {
          <button type="button" class="back link" [disabled]="flow()?.busy()" (click)="flow()?.goBack()">
            <ion-icon name="arrow-back" />Back
          </button>
        }
        <main><ng-content /></main>
      }
    </app-account-page>
  `,
  styles: `
    :host {
      --space-above: var(--space-5);
      display: contents;
    }

    main {
      margin-top: var(--space-4);
    }

    .back {
      display: flex;
      gap: var(--space-1);
      align-items: center;
      align-self: flex-start;
      padding: 0;
    }
  `,
})
export class PaymentPageComponent {
  readonly heading = input.required<string>();
  readonly signIn = input.required<LinkSignIn>();
  readonly flow = input<PaymentFlow>();
}
