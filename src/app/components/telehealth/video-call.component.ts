import { DatePipe } from '@angular/common';
import { Component, inject, signal } from '@angular/core';
import { IonButton, IonContent, IonIcon, NavController } from '@ionic/angular';

import { VideoCall } from '../../services/calls/video-call';
import { doctor } from './appointment-panel.component';

/** Waits for the call of a doctor, over the whole screen, and takes it. */
@Component({
  selector: 'app-video-call',
  imports: [DatePipe, IonButton, IonContent, IonIcon],
  templateUrl: './video-call.component.html',
  styleUrl: './video-call.component.scss',
})
export class VideoCallComponent {
  private readonly navigation = inject(NavController);

  protected readonly doctor = doctor;
  protected readonly call = new VideoCall();
  protected readonly seesOther = signal(false);
  protected readonly showsControls = signal(false);

  protected cancelSession(): void {
    // On the way back through the history nobody means to call again.
    void this.navigation.navigateBack('/telehealth', { replaceUrl: true });
  }
}
