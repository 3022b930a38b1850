/*
 * Signs a member in with a name and a password. Opening the screen logs out whoever was signed in,
 * so the form begins without an account. Submitting checks that both fields are filled, then hands
 * them to `SignIn` inside `request`, whose running state the template reads as `LoginInProcess`. A
 * refusal comes back as text and is shown twice, in the error line and as a notification.
 */
import { Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonInput } from '@ionic/angular';

import { GlobalConstants } from '../../../environments/environment';
import { AccountPageComponent } from '../../common-components/account-page.component';
import { SecretFieldComponent } from '../../common-components/secret-field.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { IconDirective } from '../../helpers/icon.directive';
import { stillHere } from '../../helpers/pages/next-screen';
import { noSwipeBack } from '../../helpers/pages/no-swipe-back';
import { AuthenticationService } from '../../services/authentication.service';
import { draft } from '../../services/drafts';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { SignIn } from '../../services/sign-in';

@Component({
  selector: 'app-login',
  imports: [
    AcceptDirective,
    AccountPageComponent,
    IconDirective,
    IonInput,
    NextKeyDirective,
    RouterLink,
    SecretFieldComponent,
    SubmitButtonComponent,
  ],
  templateUrl: './login.component.html',
  styleUrl: './login.component.scss',
})
export class LoginComponent {
  private readonly notifications = inject(NotificationService);
  private readonly signIn = inject(SignIn);
  private readonly isHere = stillHere();

  private readonly request = oneAtATime();
  /**
   * Both fields are kept as drafts under their own keys, and start as empty strings.
   */
  protected readonly username = draft('name', '');
  protected readonly password = draft('password', '');
  protected readonly LoginInProcess = this.request.running;
  /** The text of the error line, which is hidden without one. */
  protected readonly LoginError = signal('');

  constructor() {
    inject(AuthenticationService).logout();
    noSwipeBack();
  }

  protected submitForm(): void {
    // The keyboards of phones add blanks.
    const username = this.username().trim();
    // The token is read at each submit, not when the screen opens, so one that was set in the
    // meantime is used. The password goes as typed, blanks included.
    const record = { username, password: this.password(), fcmToken: GlobalConstants.fcmToken };
    // This is the password or an empty string, not a boolean. A name of blanks only was trimmed to
    // '' above and counts as missing.
    const complete = record.username && record.password;
    // Also clears the message of an earlier try before the new one starts.
    this.LoginError.set(complete ? '' : 'All fields are required.');
    if (!complete) return;
    void this.request.run(async () => {
      const refusal = await this.signIn.run(record, this.isHere);
      // No text means there was no refusal, and nothing is left to do here.
      if (!refusal) return;
      this.LoginError.set(refusal);
      this.notifications.showWarning(refusal);
    });
  }
}
