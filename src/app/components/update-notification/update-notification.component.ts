import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';
import { catchError, EMPTY, filter, map } from 'rxjs';

import { AuthenticationService } from '../../services/authentication.service';
import { UpdateNoticeComponent } from '../modals/update-notice.component';

/** The update notice as a screen, which only links and push messages open. It can always be skipped. */
@Component({
  selector: 'app-update-notification',
  imports: [IonContent, UpdateNoticeComponent],
  template: `
    <ion-content>
      <app-update-notice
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
      padding: var(--space-5) var(--space-5) 0;
    }
  `,
})
export class UpdateNotificationComponent {
  private readonly authentication = inject(AuthenticationService);
  private readonly router = inject(Router);

  protected readonly updateAppModel = toSignal(
    this.authentication.GetUpdateAppDetail().pipe(
      filter(({ status }) => status === 'success'),
      map(({ data }) => data),
      catchError(() => EMPTY),
    ),
  );

  protected skipUpdate(): void {
    void this.router.navigate([this.authentication.currentUserValue ? '/home_member' : '/login']);
  }
}
