import { Component, input } from '@angular/core';
import { IonButton, IonIcon, IonSpinner } from '@ionic/angular';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { PaymentRoad } from '../../common-components/payment/payment-road';
import { LinkSignIn } from './link-sign-in';

/** The frame of a payment page. Its content shows as soon as the link has signed the member in. */
@Component({
  selector: 'app-payment-page',
  imports: [AccountPageComponent, EmptyStateComponent, IonButton, IonIcon, IonSpinner],
  template: `
    <app-account-page [heading]="heading()">
      @if (signIn().isLoading()) {
        <div class="waiting" role="status">
          <ion-spinner />
          <p class="quiet">Please wait</p>
        </div>
      } @else if (signIn().failed()) {
        <app-empty-state text="Oops: Something went wrong.">
          <ion-button (click)="signIn().tryAgain()">Try again</ion-button>
        </app-empty-state>
      } @else if (!signIn().isAccepted()) {
        <app-empty-state icon="lock" text="This link is not valid any more.">
          <span>Each link opens once. In the Lumavo app you see what you have paid, and can start again.</span>
        </app-empty-state>
      } @else {
        @if (road()?.canGoBack()) {
          <button type="button" class="back link" [disabled]="road()?.busy()" (click)="road()?.goBack()">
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

    .waiting {
      display: flex;
      flex-direction: column;
      gap: var(--space-3);
      align-items: center;
      padding: var(--space-7) 0;
    }

    ion-spinner {
      width: 40px;
      height: 40px;
      color: var(--color-accent);
    }

    p {
      margin: 0;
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
  readonly road = input<PaymentRoad>();
}
