/*
 * Gives the member buttons to close the camera, switch it or take a picture. The sheet's result is
 * the picture as a string, or nothing if the member closes it.
 */
import { Component, inject, ViewEncapsulation } from '@angular/core';

import { IconDirective } from '../../helpers/icon.directive';
import { Phone } from '../../native/phone';
import { oneAtATime } from '../../services/one-at-a-time';
import { injectOverlay } from '../../services/overlays';

/** The controls over the camera's picture, which the phone shows behind the page. */
@Component({
  selector: 'app-camera',
  imports: [IconDirective],
  template: `
    <button type="button" class="icon-button" aria-label="Close" (click)="closeCapture()">
      <ion-icon name="close" />
    </button>
    <button type="button" class="icon-button" aria-label="Switch camera" (click)="switchCamera()">
      <ion-icon name="cameraswitch" />
    </button>
    <button type="button" class="shutter" aria-label="Take the picture" (click)="capture()"></button>
  `,
  styleUrl: './camera.component.scss',
  // The whole page has to become transparent.
  encapsulation: ViewEncapsulation.None,
})
export class CameraComponent {
  private readonly phone = inject(Phone);
  private readonly sheet = injectOverlay<string>();

  /**
   * Switching and capturing share this one runner, so that they don't get in each other's way.
   * Closing does not go through it and works at any time.
   */
  private readonly request = oneAtATime();

  protected closeCapture(): void {
    this.sheet.close();
  }

  protected switchCamera(): void {
    void this.request.run(() => this.phone.switchCamera());
  }

  protected capture(): void {
    // The sheet closes only once the phone has delivered the picture. If `capturePicture` rejects,
    // `close` is not reached.
    void this.request.run(async () => this.sheet.close(await this.phone.capturePicture()));
  }
}
