import { inject, Service } from '@angular/core';

import { environment } from '../../environments/environment';
import { Phone } from '../native/phone';

/** The app in which members create stores and communities and go live. */
@Service()
export class PartnerApp {
  private readonly phone = inject(Phone);

  /** Opens the partner app on Android, and its page in the app store on iOS. In a browser it does nothing. */
  switchToPartner(): void {
    switch (this.phone.platform) {
      case 'android':
        this.phone.openOutside('android-app://io.lumavop.pk');
        break;
      case 'ios':
        this.phone.openOutside(`https://apps.apple.com/app/id${environment.partnerAppStoreId}`);
        break;
      case 'browser':
    }
  }
}
