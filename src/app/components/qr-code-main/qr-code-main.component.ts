import { Component, computed, ElementRef, input, viewChild } from '@angular/core';
import { IonButton, IonContent } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { IconDirective } from '../../helpers/icon.directive';
import { latePart } from '../../helpers/late-part';
import { oneAtATime } from '../../services/one-at-a-time';
import { qrCode, QrCodePictureComponent } from '../modals/qr-code/qr-code-picture.component';

/** The page in a browser on which a QR code can be saved as a picture. */
@Component({
  selector: 'app-qr-code-main',
  imports: [IconDirective, IonButton, IonContent, QrCodePictureComponent],
  templateUrl: './qr-code-main.component.html',
  styleUrl: './qr-code-main.component.scss',
})
export class QRCodeMainComponent {
  readonly url = input<string>();
  readonly community_name = input<string>();

  private readonly picture = viewChild.required<ElementRef<HTMLElement>>('picture');

  /** Anybody can write the address of this page: its codes lead to what is published here, nowhere else. */
  protected readonly link = computed(() =>
    this.url()?.startsWith(`${environment.publicSiteUrl}/`) ? this.url() : undefined,
  );
  protected readonly code = qrCode(this.link);
  protected readonly saving = oneAtATime();

  protected saveToGallery(): void {
    void this.saving.run(async () => {
      const { toPng } = await latePart(() => import('html-to-image'));
      const link = document.createElement('a');
      link.href = await toPng(this.picture().nativeElement, { pixelRatio: 2 });
      link.download = `${this.community_name() ?? ''}.png`;
      link.click();
    });
  }
}
