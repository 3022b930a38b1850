import { DatePipe, Location } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { Router } from '@angular/router';
import { IonButton, IonContent, NavController } from '@ionic/angular';

import { IconDirective } from '../../helpers/icon.directive';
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
  private readonly location = inject(Location);
  private readonly navigation = inject(NavController);
  private readonly screenBefore = inject(Router).currentNavigation()?.previousNavigation?.finalUrl;

  protected readonly doctor = doctor;
  protected readonly call = new VideoCall();
  protected readonly seesOther = signal(false);
  protected readonly showsControls = signal(false);

  protected cancelSession(): void {
    // Once more in the history, it would take a step back that shows nothing new.
    if (String(this.screenBefore) === '/telehealth') this.location.back();
    else void this.navigation.navigateBack('/telehealth', { replaceUrl: true });
  }
}
