import { Component, inject, input, OnInit, signal, viewChild } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonButton, IonRouterLink } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { SecretFieldComponent } from '../../common-components/secret-field.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { NextKeyDirective } from '../../helpers/next-key.directive';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { PasswordResetModel } from '../../models/password-reset.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { PasswordStrengthBarComponent, WEAK_PASSWORD } from '../password-strength-bar/password-strength-bar.component';

/** Takes a new password from a member who has followed the link in the e-mail. */
@Component({
  selector: 'app-update-password',
  imports: [
    AccountPageComponent,
    IonButton,
    IonRouterLink,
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
  protected readonly password = signal('');
  protected readonly password2 = signal('');
  protected readonly isAuthentic = signal(false);
  protected readonly isFinished = signal(false);
  protected readonly longest = 16;

  constructor() {
    inject(AuthenticationService).logout();
  }

  ngOnInit(): void {
    this.getAuthentication();
  }

  protected getAuthentication(): void {
    void this.check.run(async () => {
      const link = { userToken: this.ywqatugy() };
      const { status, data } = await firstValueFrom(this.api.getPasswordResetDetails(link));
      if (status !== 'success') return;
      this.reset = data;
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
      const { status, message } = await firstValueFrom(this.api.updatePassword({ ...this.reset, password, password2 }));
      this.isFinished.set(status === 'success');
      if (this.isFinished()) this.notifications.showSuccess('Password has been updated successfully!');
      else this.notifications.showError(message);
    });
  }
}
