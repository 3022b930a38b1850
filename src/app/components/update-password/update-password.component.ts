import { Component, inject, input, OnInit, signal, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonButton, IonRouterLink, IonSpinner } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { PasswordStrengthBarComponent, WEAK_PASSWORD } from '../../common-components/password-strength-bar.component';
import { SecretFieldComponent } from '../../common-components/secret-field.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { accepted } from '../../helpers/accepted';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { PasswordResetModel } from '../../models/password-reset.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { sentOnce } from '../../services/sent-once';

/** Takes a new password from a member who has followed the link in the e-mail. */
@Component({
  selector: 'app-update-password',
  imports: [
    AccountPageComponent,
    IonButton,
    IonRouterLink,
    IonSpinner,
    NextKeyDirective,
    PasswordStrengthBarComponent,
    RouterLink,
    SecretFieldComponent,
    SubmitButtonComponent,
  ],
  templateUrl: './update-password.component.html',
})
export class UpdatePasswordComponent implements OnInit {
  /** The token of the link. */
  readonly ywqatugy = input<string>();

  private readonly api = inject(ApiService);
  private readonly notifications = inject(NotificationService);

  private readonly passwordStrenghtComponent = viewChild(PasswordStrengthBarComponent);
  /** What the back end knows of the link. It wants all of it back, whatever is in it. */
  private reset: PasswordResetModel = {};

  protected readonly check = oneAtATime();
  protected readonly update = oneAtATime();
  /** If there was no answer, the link tells: it can't be used again once the new password is stored. */
  private readonly send = sentOnce(async () => !(await this.readLink()));
  protected readonly password = signal('');
  protected readonly password2 = signal('');
  protected readonly isAuthentic = signal(false);
  protected readonly isFinished = signal(false);
  protected readonly longest = 30;

  constructor() {
    inject(AuthenticationService).logout();
  }

  ngOnInit(): void {
    this.getAuthentication();
  }

  protected getAuthentication(): void {
    void this.check.run(async () => {
      const reset = await this.readLink();
      if (!reset) return;
      this.reset = reset;
      this.isAuthentic.set(true);
    });
  }

  protected submitForm(): void {
    const password = this.password();
    const password2 = this.password2();
    if (!this.passwordStrenghtComponent()?.isStrong()) {
      this.notifications.showWarning(WEAK_PASSWORD);
      return;
    }
    if (password !== password2) {
      this.notifications.showWarning('Passwords do not match.');
      return;
    }
    void this.update.run(async () => {
      await this.send(() => accepted(this.api.updatePassword({ ...this.reset, password, password2 }), 'error'));
      this.isFinished.set(true);
      this.notifications.showSuccess('Password has been updated successfully!');
    });
  }

  /** Answers what the back end knows of the link, or nothing when it can't be used any more. */
  private async readLink(): Promise<PasswordResetModel | undefined> {
    const { status, data } = await firstValueFrom(this.api.getPasswordResetDetails({ userToken: this.ywqatugy() }));
    return status === 'success' ? data : undefined;
  }
}
