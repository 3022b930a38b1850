/*
 * Takes an e-mail address, checks its form on the device and asks the API to send the reset mail.
 * The member is signed out as soon as the page is created, before anything is typed. The reply
 * decides `emailSent`, and the outcome is told through notifications or a `Refusal` thrown inside
 * the run.
 */
import { Component, inject, signal } from '@angular/core';
import { RouterLink } from '@angular/router';
import { IonInput } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { AccountPageComponent } from '../../common-components/account-page.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { Refusal } from '../../helpers/accepted';
import { validateEmail } from '../../helpers/utils';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { draft } from '../../services/drafts';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';

/** Asks for the e-mail whose link leads to a new password. */
@Component({
  selector: 'app-passwordreset',
  imports: [AccountPageComponent, IonInput, RouterLink, SubmitButtonComponent],
  templateUrl: './passwordreset.component.html',
})
export class PasswordresetComponent {
  private readonly api = inject(ApiService);
  private readonly notifications = inject(NotificationService);

  protected readonly request = oneAtATime();
  protected readonly emailAddress = draft('forgotten address', '');
  protected readonly emailSent = signal(false);

  constructor() {
    inject(AuthenticationService).logout();
  }

  protected submitForm(): void {
    // The trimmed copy is both checked and sent; the draft itself keeps its spaces.
    const emailAddress = this.emailAddress().trim();
    if (!validateEmail(emailAddress)) {
      this.notifications.showError('Invalid Email Address!');
      return;
    }
    void this.request.run(async () => {
      const { status, message } = await firstValueFrom(this.api.passwordReset({ emailAddress, userTypeID: 4 }));
      // Set before the refusal is thrown, so a refused second attempt also takes back the `true`
      // of an earlier one. If the call itself fails, this line isn't reached and the old value
      // stays.
      this.emailSent.set(status === 'success');
      if (status !== 'success') throw new Refusal(message, 'error');
      this.notifications.showSuccess('Email Sent Successfully!');
    });
  }
}
