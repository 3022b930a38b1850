/*
 * Frames a payment page and shows one of five states of its LinkSignIn. Their order matters: while
 * the link is loading, has failed or has a question open, isAccepted is false too, so the notice
 * about an invalid link has to come after these three. Angular creates projected content along
 * with the page that writes it, even while main is absent. Pages therefore have to wait for
 * isAccepted themselves before they load what is paid for.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton, NavController } from '@ionic/angular';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { PaymentFlow } from '../../common-components/payment/payment-flow';
import { PleaseWaitComponent } from '../../common-components/please-wait.component';
import { IconDirective } from '../../helpers/icon.directive';
import { AccountNameComponent } from './account-name.component';
import { LinkSignIn } from './link-sign-in';

/** The frame of a payment page. Its content shows as soon as the link has signed the member in. */
@Component({
  selector: 'app-payment-page',
  imports: [
    AccountNameComponent,
    AccountPageComponent,
    EmptyStateComponent,
    IconDirective,
    IonButton,
    PleaseWaitComponent,
  ],
  template: `
    <app-account-page [heading]="heading()">
      @if (signIn().isLoading()) {
        <app-please-wait />
      } @else if (signIn().failed()) {
        <app-empty-state icon="warning" text="Oops: Something went wrong.">
          <ion-button (click)="signIn().tryAgain()">Try again</ion-button>
        </app-empty-state>
      } @else if (signIn().question(); as question) {
        <app-empty-state icon="person" text="Is this the right account?">
          <span>
            This page belongs to <app-account-name [account]="question.member" />. You are signed in as
            <app-account-name [account]="question.owner" />.
          </span>
          <ion-button (click)="signIn().agree(question.member)">Continue</ion-button>
          <ion-button fill="clear" (click)="cancel()">Cancel</ion-button>
        </app-empty-state>
      } @else if (!signIn().isAccepted()) {
        <app-empty-state icon="lock" text="This link is not valid any more.">
          <span>Each link opens once. In the Lumavo app you see what you have paid, and can start again.</span>
        </app-empty-state>
      } @else {
        @if (signIn().member(); as member) {
          <p class="quiet">Account: <app-account-name [account]="member" /></p>
        }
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

    p {
      text-align: center;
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
  /**
   * Made by the page, which shares it with this frame. The buttons here act on that same object: a
   * new try repeats the request with the same member and token, and agreeing clears the question
   * and lets the member in.
   */
  readonly signIn = input.required<LinkSignIn>();
  /**
   * Left out by pages that have no flow to share, which then get no Back button. While the flow is
   * busy the button is there but disabled.
   */
  readonly flow = input<PaymentFlow>();

  private readonly navigation = inject(NavController);

  /** Leads to the home screen of who is signed in. */
  protected cancel(): void {
    // The question stays unanswered, so the member of the link was never let in and the owner
    // remains signed in. With replaceUrl the home screen takes the place of the link in the
    // browser's history, and going back doesn't open it again.
    void this.navigation.navigateRoot('/home_member', { replaceUrl: true });
  }
}
