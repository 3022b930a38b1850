import { inject, Service } from '@angular/core';
import { AlertController } from '@ionic/angular';

import { Phone, PictureLimits } from '../../native/phone';
import { blobOf, scalePicture } from '../../native/scale-picture';
import { NotificationService } from '../../services/notification.service';
import { Sheets } from '../../services/sheets';
import { CameraComponent } from './camera.component';

/** Takes a picture, or lets the member choose some. Answers data addresses, and tells the member why there is none. */
@Service()
export class NewPictures {
  private readonly alerts = inject(AlertController);
  private readonly notifications = inject(NotificationService);
  private readonly phone = inject(Phone);
  private readonly sheets = inject(Sheets);

  private isTaking = false;

  /** Undefined when the member takes none. */
  async take(camera: 'front' | 'rear', limits?: PictureLimits): Promise<string | undefined> {
    // A second tap must not end the camera of the first.
    if (this.isTaking) return undefined;
    this.isTaking = true;
    try {
      const data = await this.capture(camera);
      if (!data) return undefined;
      const picture = `data:image/png;base64,${data}`;
      return limits ? `data:image/png;base64,${(await scalePicture(blobOf(picture), limits)).data}` : picture;
    } catch {
      this.notifications.showWarning('The camera is not available.');
      return undefined;
    } finally {
      this.isTaking = false;
    }
  }

  /** Empty when the member chooses none. */
  async choose(limits: PictureLimits): Promise<string[]> {
    try {
      return (await this.phone.pickPictures(limits)).map(({ data }) => `data:image/jpeg;base64,${data}`);
    } catch (failure) {
      const alert = await this.alerts.create({ message: String(failure), buttons: ['OK'] });
      await alert.present();
      return [];
    }
  }

  private async capture(camera: 'front' | 'rear'): Promise<string | undefined> {
    await this.phone.stopCameraPreview();
    await this.phone.startCameraPreview(camera);
    try {
      const options = { label: 'Camera', static: true, cssClass: 'camera' };
      return await this.sheets.open(CameraComponent, {}, options);
    } finally {
      await this.phone.stopCameraPreview();
    }
  }
}
