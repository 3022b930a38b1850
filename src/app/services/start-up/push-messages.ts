import { inject, Service, signal } from '@angular/core';

import { GlobalConstants } from '../../../environments/environment';
import { PushPayload } from '../../models/push-payload.model';
import { Phone } from '../../native/phone';
import { AuthenticationService } from '../authentication.service';
import { Links, PARTNER_APP_PATH } from '../links';
import { MemberSession } from '../member-session';
import { SharedService } from '../shared.service';

/** Milliseconds for the first screen to appear, before the message that was tapped opens another. */
const TIME_TO_SETTLE = 1000;

@Service()
export class PushMessages {
  private readonly authentication = inject(AuthenticationService);
  private readonly links = inject(Links);
  private readonly phone = inject(Phone);
  private readonly shared = inject(SharedService);

  /** The messages that are shown over the screen, the newest last. */
  readonly notices = signal<readonly PushPayload[]>([]);

  constructor() {
    inject(MemberSession).ended.subscribe(() => this.notices.set([]));
  }

  initializeFcm(): void {
    this.phone.pushTapped.subscribe((message) => this.onTapped(payloadOf(message)));
    this.phone.pushToken().then(
      (token) => (GlobalConstants.fcmToken = token),
      (failure: unknown) => console.error('The phone has no push token:', failure),
    );
    void this.phone.requestPushPermission().then((isGranted) => {
      if (isGranted) this.phone.pushReceivedInFront.subscribe((message) => this.onReceivedInFront(payloadOf(message)));
    });
    this.phone.pushTokenRefreshed.subscribe(() => console.log('The next start takes a new push token.'));
  }

  closeNotice(notice: PushPayload): void {
    this.notices.update((notices) => notices.filter((other) => other !== notice));
  }

  private onTapped({ action_url }: PushPayload): void {
    GlobalConstants.isDeepLink = false;
    GlobalConstants.isFirstLaunched = false;
    GlobalConstants.isFCMNotification = true;
    setTimeout(() => this.links.routing(action_url), action_url === PARTNER_APP_PATH ? 0 : TIME_TO_SETTLE);
  }

  private onReceivedInFront(payload: PushPayload): void {
    if (!this.isForMember(payload)) return;
    if (payload.type === 'chat') this.shared.triggerPush(payload);
    else this.notices.update((notices) => [...notices, payload]);
  }

  /** The push service knows the phone, but not who is using it. Only chat messages say whom they are for. */
  private isForMember({ messageInfo }: PushPayload): boolean {
    const { accountID } = this.authentication;
    return (
      !!accountID && (!messageInfo || [messageInfo.recipient_user_id, messageInfo.sender_user_id].includes(accountID))
    );
  }
}

/** Some fields may be missing in the message. */
function payloadOf(message: unknown): PushPayload {
  return { title: '', message: '', action_url: '', ...(message as Partial<PushPayload>) };
}
