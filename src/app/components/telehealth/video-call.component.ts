import { DatePipe, Location } from '@angular/common';
import { afterRenderEffect, Component, computed, ElementRef, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonContent, NavController } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
import { endFullScreen } from '../../helpers/pages/end-full-screen';
import { showAtOnce } from '../../helpers/pages/remember-focus';
import { whileVisited } from '../../helpers/pages/while-visited';
import { BackSteps } from '../../services/back-steps';
import { VideoCall } from '../../services/calls/video-call';
import { doctor } from './appointment-panel.component';

/** Waits for the call of a doctor, over the whole screen, and takes it. */
@Component({
  selector: 'app-video-call',
  imports: [DatePipe, IconDirective, IonButton, IonContent],
  templateUrl: './video-call.component.html',
  styleUrl: './video-call.component.scss',
})
export class VideoCallComponent {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly location = inject(Location);
  private readonly navigation = inject(NavController);
  private readonly screenBefore = inject(Router).currentNavigation()?.previousNavigation?.finalUrl;

  protected readonly doctor = doctor;
  protected readonly call = new VideoCall();
  protected readonly showsControls = signal(false);

  constructor() {
    const backSteps = inject(BackSteps);
    const isRinging = computed(() => !!this.call.offer() || undefined);
    whileVisited(isRinging, (_, stay) => stay.add(backSteps.closesFirst(() => this.call.rejectCall())));
    afterRenderEffect(() => {
      // The offer of a call comes first: a doctor doesn't wait long for an answer.
      if (!this.call.offer() && this.call.stage() === 'connecting') return;
      showAtOnce(this.host.querySelector('.offer:not([inert]), .call:not([hidden]), section:not([hidden]) > h1'));
    });
  }

  togglefullScreen(fullScreen: boolean): void {
    if (fullScreen) void this.host.requestFullscreen();
    else endFullScreen();
  }

  protected cancelSession(): void {
    // If the member has come from that page, a second entry in the history would make a step back that changes nothing.
    if (String(this.screenBefore) === '/telehealth') this.location.back();
    else void this.navigation.navigateBack('/telehealth', { replaceUrl: true });
  }
}
