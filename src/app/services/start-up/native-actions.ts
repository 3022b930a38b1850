/*
 * Passes pause, resume and the back button of the phone on to the app. A back press goes out as an
 * event first, then the first step that applies handles it: `closeTopmost`, a signal through
 * `SharedService` in a live session, or `leaveScreen`.
 */
import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';

import { pathOf } from '../../helpers/pages/path-of';
import { Phone } from '../../native/phone';
import { BackSteps } from '../back-steps';
import { NativeEvent, NativeEventService } from '../native-event.service';
import { SharedService } from '../shared.service';

/** Live sessions. In these screens, the back button asks the member before it leaves. */
const liveScreens = ['live-sale-merchant-area', 'live_video'];

/** What the phone's own buttons and events do in the app. */
@Service()
export class NativeActions {
  private readonly backSteps = inject(BackSteps);
  private readonly location = inject(Location);
  private readonly nativeEvents = inject(NativeEventService);
  private readonly phone = inject(Phone);
  private readonly shared = inject(SharedService);

  /**
   * Call it once per run: the subscriptions are not ended here, so a second call would handle each
   * back press twice.
   */
  configureNativeActions(): void {
    this.phone.paused.subscribe(() => this.nativeEvents.sendEvent(NativeEvent.Pause));
    this.phone.resumed.subscribe(() => this.nativeEvents.sendEvent(NativeEvent.Resume));
    this.phone.backPressed.subscribe(() => this.onBackKeyDown());
    this.nativeEvents.isNativeShell = true;
  }

  private onBackKeyDown(): void {
    this.nativeEvents.sendEvent(NativeEvent.BackButton);
    if (this.backSteps.closeTopmost()) return;
    const path = pathOf(this.location.path());
    // No entry of `liveScreens` is part of this path, so without its own branch the press would go
    // on to `leaveScreen`.
    if (path.includes('merchant-live-sale-watch')) this.shared.endStoreLiveSession('confirm');
    else if (liveScreens.some((screen) => path.includes(screen))) this.shared.onLeaveLiveSession.next();
    else this.backSteps.leaveScreen();
  }
}
