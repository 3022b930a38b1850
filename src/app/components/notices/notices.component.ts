/*
 * Shows the state of the network, short toasts and push notices over any screen, and opens the
 * dialog for an app update. The data belongs to the injected services; the component only reads
 * their signals and reports a closed notice back. Push notices are hidden while a call is offered,
 * but they stay in the service's list and show again afterwards if they are still in it.
 */
import { Component, effect, inject } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { CallService } from '../../services/calls/call-service';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { NetworkWatch } from '../../services/start-up/network-watch';
import { PushMessages } from '../../services/start-up/push-messages';
import { UpdateCheck } from '../../services/start-up/update-check';
import { showUpdateNotice } from '../modals/app-update-notification-modal.component';
import { InAppPushNotificationModalComponent } from '../modals/in-app-push-notification-modal.component';

/** What the app tells the member by itself, over any screen: no change of screen and no step back removes it. */
@Component({
  selector: 'app-notices',
  imports: [IconDirective, InAppPushNotificationModalComponent],
  template: `
    <div role="status">
      @if (network.showNetworkMessage()) {
        <p class="network" [class.lost]="network.isInternetDisconnected()">
          @if (network.isInternetDisconnected()) {
            <ion-icon name="wifi-off" /> No internet connection.
          } @else {
            <ion-icon name="wifi" /> You're back online.
          }
        </p>
      }
    </div>
    <div class="toasts" role="status">
      @for (toast of notifications.toasts(); track toast) {
        <p class="toast" [class]="toast.kind">{{ toast.message }}</p>
      }
    </div>
    <!-- While somebody calls, the offer of the call stands in this place. -->
    @if (!calls.offer()) {
      @for (notice of pushMessages.notices(); track notice) {
        <app-in-app-push-notification-modal [data]="notice" (closed)="pushMessages.closeNotice(notice)" />
      }
    }
  `,
  styleUrl: './notices.component.scss',
})
export class NoticesComponent {
  private readonly dialogs = inject(Dialogs);
  /**
   * These four are `protected` because the template reads them; `dialogs` serves only the
   * constructor.
   */
  protected readonly calls = inject(CallService);
  protected readonly network = inject(NetworkWatch);
  protected readonly notifications = inject(NotificationService);
  protected readonly pushMessages = inject(PushMessages);

  constructor() {
    const { updateAppModel } = inject(UpdateCheck);
    // An effect needs an injection context, which the constructor provides, and it ends with the
    // component. It runs once at the start and again whenever `updateAppModel` changes.
    effect(() => {
      const release = updateAppModel();
      // Without a release there is nothing to show, as may be the case in the first run. The
      // effect doesn't wait for the dialog, hence the `void`.
      if (release) void showUpdateNotice(this.dialogs, release);
    });
  }
}
