import { Location } from '@angular/common';
import { inject, Service } from '@angular/core';
import { AlertController } from '@ionic/angular';

import { pathOf } from '../helpers/frame-for';
import { Phone } from '../native/phone';
import { BackSteps } from './back-steps';
import { NativeEvent, NativeEventService } from './native-event.service';

/** Screens of a live session, which the member leaves by the back button only after a question. */
const liveScreens = ['merchant-live-sale-watch', 'live-sale-merchant-area', 'live_video'];

/** What the phone's own buttons and events do in the app. */
@Service()
export class NativeActions {
  private readonly alerts = inject(AlertController);
  private readonly backSteps = inject(BackSteps);
  private readonly location = inject(Location);
  private readonly nativeEvents = inject(NativeEventService);
  private readonly phone = inject(Phone);

  /** Open, or about to open: two quick presses must not open two. */
  private question?: Promise<HTMLIonAlertElement>;

  configureNativeActions(): void {
    this.phone.paused.subscribe(() => this.nativeEvents.sendEvent(NativeEvent.Pause));
    this.phone.resumed.subscribe(() => this.nativeEvents.sendEvent(NativeEvent.Resume));
    this.phone.backPressed.subscribe(() => this.onBackKeyDown());
    this.nativeEvents.isNativeShell = true;
  }

  private onBackKeyDown(): void {
    this.nativeEvents.sendEvent(NativeEvent.BackButton);
    if (this.backSteps.close('choices') || this.backSteps.close('side menu')) return;
    if (this.backSteps.close('sheet')) {
      this.backSteps.close('dialog');
      return;
    }
    const path = pathOf(this.location.path());
    if (liveScreens.some((screen) => path.includes(screen))) void this.confirmLeaveLiveSession();
    else this.backSteps.leaveScreen();
  }

  /** A second press takes the question back. */
  private async confirmLeaveLiveSession(): Promise<void> {
    if (this.question) return void (await this.question).dismiss();
    this.question = this.alerts.create({
      header: 'Confirm!',
      message: 'Are you sure you want to leave current live session?',
      buttons: [
        { text: 'No', role: 'cancel' },
        { text: 'Yes', handler: () => this.location.back() },
      ],
    });
    const alert = await this.question;
    await alert.present();
    await alert.onWillDismiss();
    this.question = undefined;
  }
}
