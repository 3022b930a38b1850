/*
 * Keeps the signed-in member in a field, signs them out and uses the kept member to request the
 * confirmation e-mail again. Without a signed-in member there is nobody to send to, and the page
 * gives way to the login. The order matters: the member has to be read before the logout.
 */
import { Component, inject } from '@angular/core';
import { Router, RouterLink } from '@angular/router';
import { IonButton, IonRouterLink } from '@ionic/angular';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { accepted } from '../../helpers/accepted';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';

/** Sends the confirmation e-mail again to the member who was signed in until now. */
@Component({
  selector: 'app-resendemailconfirmation',
  imports: [AccountPageComponent, IonButton, IonRouterLink, RouterLink],
  template: `
    <app-account-page heading="A confirmation email has been sent to your registered email address.">
      <p class="lead">
        Please check the inbox in your email and follow the instructions in the email to activate your account. Once you
        have activate your account, you will be able to sign in to Lumavo.
      </p>
      <p class="lead">If you haven't received email yet please click on Resend Button.</p>
      <div class="buttons">
        <ion-button expand="block" [disabled]="request.running()" (click)="resendEmail()">Resend Email</ion-button>
        <ion-button expand="block" fill="outline" routerLink="/login">Navigate to Login</ion-button>
      </div>
    </app-account-page>
  `,
  styles: `
    .buttons {
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: var(--space-3);
    }

    ion-button {
      --padding-start: var(--space-1);
      --padding-end: var(--space-1);
      font-size: var(--text-body);
    }
  `,
})
export class ResendemailconfirmationComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);
  private readonly router = inject(Router);

  /**
   * Field initialisers run before the constructor body, so this still sees the member whom the
   * constructor then signs out. Reading `currentUserValue` later, in `resendEmail`, would come
   * after the logout.
   */
  private readonly userModel = this.authentication.currentUserValue;
  protected readonly request = oneAtATime();

  constructor() {
    if (this.userModel) this.authentication.logout();
    else void this.router.navigate(['/login']);
  }

  protected resendEmail(): void {
    // The local constant keeps its narrowed type inside the async function below, which a property
    // of `this` would not.
    const { userModel } = this;
    if (!userModel) return;
    void this.request.run(async () => {
      // A refusal rejects here, so the success notice appears only for an accepted request, with
      // the server's own words.
      const { message } = await accepted(this.authentication.emailConfirmation(userModel));
      this.notifications.showSuccess(message);
    });
  }
}
