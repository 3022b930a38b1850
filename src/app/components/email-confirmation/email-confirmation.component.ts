/*
 * Checks the token of a confirmation link and tells the outcome. Opening the page first logs out
 * whoever is signed in, then ngOnInit starts the check, and the button 'Try again' starts it anew.
 * The template reads isAuthentic, which is set from the answer's status, and the state of check,
 * which tells a running or failed request from a refused link.
 */
import { Component, inject, input, OnInit, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonButton, IonRouterLink, IonSpinner } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { oneAtATime } from '../../services/one-at-a-time';

/** Opened by the link of the confirmation e-mail. */
@Component({
  selector: 'app-email-confirmation',
  imports: [AccountPageComponent, IonButton, IonRouterLink, IonSpinner, RouterLink],
  template: `
    <app-account-page heading="Email Confirmation">
      @if (isAuthentic()) {
        <p class="lead" role="status">Account Activated!</p>
        <ion-button expand="block" routerLink="/login">Sign-In</ion-button>
      } @else if (check.running()) {
        <ion-spinner class="checking" aria-label="The link is being checked" />
      } @else if (check.failed()) {
        <p class="lead">
          There was no answer. Your account may be active already: try to
          <a class="link" routerLink="/login">sign in</a>.
        </p>
        <ion-button expand="block" (click)="getAuthentication()">Try again</ion-button>
      } @else {
        <p class="lead">
          You can no longer use this link, kindly send another confirmation email by entering your credentials
          <a class="link" routerLink="/login">here</a>!
        </p>
      }
    </app-account-page>
  `,
})
export class EmailConfirmationComponent implements OnInit {
  /** The token of the link. */
  readonly ywqatugy = input<string>();

  private readonly api = inject(ApiService);

  protected readonly check = oneAtATime();
  protected readonly isAuthentic = signal(false);

  constructor() {
    // Comes before the check, so the sign-in that follows an activation doesn't meet an old
    // session.
    inject(AuthenticationService).logout();
  }

  /**
   * The token is an input, which Angular sets after the constructor and before this hook.
   */
  ngOnInit(): void {
    this.getAuthentication();
  }

  protected getAuthentication(): void {
    void this.check.run(async () => {
      const link = { userToken: this.ywqatugy() };
      const { status } = await firstValueFrom(this.api.getEmailConfirmationDetails(link));
      // An answer with another status is no failure of the run: the template falls through to its
      // last branch, which offers another e-mail.
      this.isAuthentic.set(status === 'success');
    });
  }
}
