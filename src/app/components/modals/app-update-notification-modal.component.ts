/*
 * Shows a notice about an update of the app and closes it when the member skips. The texts and the
 * permission to skip come from the caller's model and are passed on unchanged to the notice
 * component.
 */
import { Component, input } from '@angular/core';

import { UpdateAppModel } from '../../models/update-app.model';
import { Dialogs } from '../../services/dialogs';
import { injectOverlay } from '../../services/overlays';
import { UpdateNoticeComponent } from './update-notice.component';

@Component({
  selector: 'app-update-notification-modal',
  imports: [UpdateNoticeComponent],
  template: `
    <app-update-notice [message]="message()" [image]="image()" [isSkipable]="isSkipable()" (skipped)="dialog.close()" />
  `,
})
export class AppUpdateNotificationModalComponent {
  readonly message = input('');
  readonly image = input('');
  /**
   * False unless the caller says otherwise, so skipping has to be allowed explicitly.
   */
  readonly isSkipable = input(false);

  protected readonly dialog = injectOverlay();
}

/** Stays open, also over the store page, until the member skips the update, if that is allowed. */
export function showUpdateNotice(dialogs: Dialogs, { message, image, isSkipable }: UpdateAppModel): Promise<unknown> {
  // `final` is the reverse of `isSkipable`: a notice that may be skipped is opened with `final:
  // false`.
  return dialogs.open(
    AppUpdateNotificationModalComponent,
    { message, image, isSkipable },
    { label: 'Update', static: true, ofApp: true, final: !isSkipable },
  );
}
