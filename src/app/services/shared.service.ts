import { Service } from '@angular/core';
import { RefresherCustomEvent } from '@ionic/angular';
import { Subject } from 'rxjs';

import { reactiveFields } from '../helpers/reactive-fields';
import { MemberCartItem } from '../models/cart.model';
import { MemberBlockedContent } from '../models/post-reaction.model';
import { ProductModel } from '../models/product.model';
import { PushPayload } from '../models/push-payload.model';
import { ReviewModel } from '../models/review.model';

const flags = reactiveFields({
  isInternetAvailable: true,
  isSideBarVisible: false,
  /** Whether the member has confirmed an e-mail address by a code since the profile was last saved. */
  emailVerified: false,
  phoneVerified: false,
  /** The last pull on a list: a failing request ends its spinner. */
  pullToRefreshEvent: null as RefresherCustomEvent | null,
});

/**
 * Passes events between screens that don't know each other. An event only reaches those who listen at that moment. So first
 * change what the listeners will read, then send the event.
 */
@Service()
export class SharedService extends flags {
  /** The account was confirmed ("1"), or something was bought in a live sale (the number of purchases). */
  readonly change = new Subject<string | number>();
  /** A product was put into the cart or bought outside of a live sale, so fewer units are left. */
  readonly productQuantity = new Subject<MemberCartItem>();
  readonly isEmailVerified = new Subject<boolean>();
  readonly isPhoneVerified = new Subject<boolean>();
  /** The member has typed the right code, which is asked for before an account is closed. */
  readonly isOTPConfirmed = new Subject<boolean>();
  readonly onSideBarVisiblityChange = new Subject<boolean>();
  /** A feed is scrolled: true collapses the row of tabs, false restores it. */
  readonly onHeaderVisibilityChange = new Subject<boolean>();
  /** The counts in the app bar may have changed. */
  readonly getNewNotifications = new Subject<number>();
  readonly getfavouriteContent = new Subject<void>();
  /** The `sqlID` of a post that the member has muted. */
  readonly blockedContent = new Subject<number>();
  /** The id of a channel that the member has muted, or sees again: its pages load it anew. */
  readonly blockedChannel = new Subject<number>();
  /** The member has written or changed a review of a product. */
  readonly reviewed = new Subject<ReviewModel>();
  readonly blockedLiveSession = new Subject<Required<MemberBlockedContent>>();
  /** A chat message arrived while the app is in front. */
  readonly onPushReceived = new Subject<PushPayload>();
  /** The back button was pressed in a live sale. The member is asked before leaving it. */
  readonly onEndStoreLiveSession = new Subject<'confirm'>();
  /** The back button was pressed in any other live session. */
  readonly onLeaveLiveSession = new Subject<void>();
  /** The products that a merchant has chosen to sell in a live sale. */
  readonly changeProduct = new Subject<readonly ProductModel[]>();
  readonly onApiFailure = new Subject<'no-internet'>();
  /** The network is back: what has failed meanwhile is loaded again. */
  readonly onNetworkFound = new Subject<void>();

  emitValue(value: string | number): void {
    this.change.next(value);
  }

  quantityUpdateValue(line: MemberCartItem): void {
    this.productQuantity.next(line);
  }

  setEmailVerified(verified: boolean): void {
    this.isEmailVerified.next(verified);
  }

  setPhoneVerified(verified: boolean): void {
    this.isPhoneVerified.next(verified);
  }

  OTPConfirm(confirmed: boolean): void {
    this.isOTPConfirmed.next(confirmed);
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

  endStoreLiveSession(action: 'confirm'): void {
    this.onEndStoreLiveSession.next(action);
  }

  blockedValue(sqlID: number): void {
    this.blockedContent.next(sqlID);
  }

  blockedLiveValue(muted: Required<MemberBlockedContent>): void {
    this.blockedLiveSession.next(muted);
  }

  setObject(products: readonly ProductModel[]): void {
    this.changeProduct.next(products);
  }

  triggerPush(payload: PushPayload): void {
    this.onPushReceived.next(payload);
  }
}
