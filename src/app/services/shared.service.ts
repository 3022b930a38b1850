import { Service } from '@angular/core';
import { RefresherCustomEvent } from '@ionic/angular';
import { Subject } from 'rxjs';

import { reactiveFields } from '../helpers/reactive-fields';
import { PushPayload } from '../models/push-payload.model';

/** What a member has blocked in a list of live sessions. */
export interface LiveBlock {
  type: 'Channel' | 'LiveSession';
  channelID: number;
  contentID: string;
  reason: string;
  memberID: number;
}

const flags = reactiveFields({
  isInternetAvailable: true,
  /** The side menu is open. */
  isSideBarVisible: false,
  /** An e-mail address was verified by one-time code since the profile was last saved. */
  emailVerified: false,
  phoneVerified: false,
  /** The last pull on a list: a failing request ends its spinner. */
  pullToRefreshEvent: null as RefresherCustomEvent | null,
});

/**
 * Where screens that do not know each other meet. An event reaches those who listen at that moment and is kept for
 * nobody, so change what listeners read before raising it.
 */
@Service()
export class SharedService extends flags {
  /** The account was confirmed ("1"), or something was bought in a live sale (the number of purchases). */
  readonly change = new Subject<string | number>();
  readonly isEmailVerified = new Subject<boolean>();
  readonly isPhoneVerified = new Subject<boolean>();
  readonly onSideBarVisiblityChange = new Subject<boolean>();
  /** A feed is scrolled: true collapses the row of tabs, false restores it. */
  readonly onHeaderVisibilityChange = new Subject<boolean>();
  /** The counts in the app bar may have changed. */
  readonly getNewNotifications = new Subject<number>();
  readonly getfavouriteContent = new Subject<void>();
  /** The id of a blocked post or channel. */
  readonly blockedContent = new Subject<number>();
  readonly blockedLiveSession = new Subject<LiveBlock>();
  /** A chat message arrived while the app is in front. */
  readonly onPushReceived = new Subject<PushPayload>();
  readonly onApiFailure = new Subject<'no-internet'>();

  emitValue(value: string | number): void {
    this.change.next(value);
  }

  setEmailVerified(verified: boolean): void {
    this.isEmailVerified.next(verified);
  }

  setPhoneVerified(verified: boolean): void {
    this.isPhoneVerified.next(verified);
  }

  toggleSidebar(visible: boolean): void {
    this.onSideBarVisiblityChange.next(visible);
  }

  toggleHeaderVisibility(hide: boolean): void {
    this.onHeaderVisibilityChange.next(hide);
  }

  getNotifications(): void {
    this.getNewNotifications.next(0);
  }

  getfavouritesContent(): void {
    this.getfavouriteContent.next();
  }

  blockedValue(id: number): void {
    this.blockedContent.next(id);
  }

  blockedLiveValue(block: LiveBlock): void {
    this.blockedLiveSession.next(block);
  }

  triggerPush(payload: PushPayload): void {
    this.onPushReceived.next(payload);
  }
}
