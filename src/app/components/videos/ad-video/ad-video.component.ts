import { Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { IonButton, IonContent, IonSpinner, NavController } from '@ionic/angular';
import { catchError, EMPTY } from 'rxjs';

import { environment, GlobalConstants } from '../../../../environments/environment';
import { onVisit } from '../../../helpers/pages/on-visit';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';

/** An advert over the whole screen, once in a run of the app. Without one the member goes home at once. */
@Component({
  selector: 'app-ad-video',
  imports: [IonButton, IonContent, IonSpinner],
  templateUrl: './ad-video.component.html',
  styleUrl: './ad-video.component.scss',
})
export class AdVideoComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly navigation = inject(NavController);

  protected readonly poster = environment.advertPoster;
  protected readonly ad_video_url = signal('');
  protected readonly videoStarted = signal(false);
  private readonly video = viewChild<ElementRef<HTMLVideoElement>>('video');

  constructor() {
    onVisit((visit) => {
      if (!GlobalConstants.isFirstLaunched) return this.goHome();
      GlobalConstants.isFirstLaunched = false;
      // The push message that has opened the app leads on.
      if (GlobalConstants.isFCMNotification) return;
      visit.add(() => this.video()?.nativeElement.pause());
      visit.add(this.loadAdvert());
    });
  }

  /** When the advert is over, or the member skips it. */
  protected goHome(): void {
    void this.navigation.navigateRoot('/home_member', { replaceUrl: true });
  }

  private loadAdvert() {
    return this.api
      .getLumavoMobileAds(this.authentication.regionID)
      .pipe(catchError(() => EMPTY))
      .subscribe(({ status, data }) => {
        const url = status === 'success' && data?.[0]?.url;
        if (url) this.ad_video_url.set(url);
        else this.goHome();
      });
  }
}
