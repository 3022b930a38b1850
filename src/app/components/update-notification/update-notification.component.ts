/*
 * Fills the update notice with the message and picture that the authentication service answers,
 * and marks it as loading until then. Both inputs are undefined as long as there is no answer, so
 * the notice has to be able to stand without them. Skipping leads out of the screen by way of the
 * router.
 */
import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { AuthenticationService } from '../../services/authentication.service';
import { loadedValue } from '../../services/lists/loaded-value';
import { UpdateNoticeComponent } from '../modals/update-notice.component';

/** The update notice as a screen, which only links and push messages open. It can always be skipped. */
@Component({
  selector: 'app-update-notification',
  imports: [IonContent, UpdateNoticeComponent],
  template: `
    <ion-content>
      <app-update-notice
        [class.loading]="updateAppModel.isLoading()"
        [message]="updateAppModel()?.message"
        [image]="updateAppModel()?.image"
        [isSkipable]="true"
        (skipped)="skipUpdate()"
      />
    </ion-content>
  `,
  styles: `
    app-update-notice {
      min-height: 100%;
      max-width: 480px;
      margin: 0 auto;
      padding: var(--space-5);
    }
  `,
})
export class UpdateNotificationComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  protected readonly updateAppModel = loadedValue(
    () => true,
    () => this.authentication.GetUpdateAppDetail(),
  );

  protected skipUpdate(): void {
    // The target is chosen at the moment of the skip: /home_member with a current user, /login
    // without one.
    void this.router.navigate([this.authentication.currentUserValue ? '/home_member' : '/login']);
  }
}
