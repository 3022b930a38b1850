/*
 * Tells a member that the account is blocked and offers a mail link to the support address from
 * the environment. The dialog asks nothing and returns no answer; `tellBlocked` opens it and waits
 * until it is closed.
 */
import { Component } from '@angular/core';

import { environment } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { Dialogs } from '../../services/dialogs';
import { injectOverlay } from '../../services/overlays';
import { DialogHeaderComponent } from './dialog-header.component';

@Component({
  selector: 'app-app-block-user-modal',
  imports: [DialogHeaderComponent, IconDirective],
  template: `
    <app-dialog-header heading="" (closed)="dialog.close()" />
    <div class="dialog-result">
      <ion-icon class="dialog-picture" name="person-off" />
      <p>
        Your account is blocked.<br />
        For more information please contact at <a class="link" [href]="'mailto:' + email">{{ email }}</a>
      </p>
    </div>
  `,
})
export class AppBlockUserModalComponent {
  protected readonly dialog = injectOverlay();
  /**
   * Serves as both the link's target and its visible text, so the two can't differ.
   */
  protected readonly email = environment.supportEmail;
}

/** Tells members that they are shut out, and whom to ask. */
export async function tellBlocked(dialogs: Dialogs): Promise<void> {
  // The label repeats the first sentence of the text, because the header's heading is empty.
  await dialogs.open(AppBlockUserModalComponent, {}, { label: 'Your account is blocked.', static: true });
}
