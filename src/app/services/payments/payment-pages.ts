import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { LoadingController } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { accepted } from '../../helpers/accepted';
import { Phone } from '../../native/phone';
import { AuthenticationService } from '../authentication.service';
import { MemberSession } from '../member-session';
import { oneAtATime } from '../one-at-a-time';
import { Path } from '../rest-client';

/** Opens the payment pages, which are in the app's web deployment. On iOS the app itself takes no money. */
@Service()
export class PaymentPages {
  private readonly authentication = inject(AuthenticationService);
  private readonly loading = inject(LoadingController);
  private readonly phone = inject(Phone);
  private readonly router = inject(Router);
  private readonly session = inject(MemberSession);
  private readonly leaving = oneAtATime();

  get areNeeded(): boolean {
    return this.phone.platform === 'ios';
  }

  /**
   * Opens a page in the phone's browser: path`mobilepay/${contentID}/…`. A token in the address signs the member in, once.
   * `prepare` runs before that, for instance to store what the page needs.
   */
  open(page: Path, deployment = environment.adminPortalUrl, prepare?: () => Promise<void>): Promise<void> {
    return this.leaving.run(async () => {
      const { url } = this.router;
      const waiting = await this.loading.create({ message: 'Please wait' });
      // After the end of the session there is no answer, so the message must be closed here.
      const over = this.session.ended.subscribe(() => void waiting.dismiss());
      await waiting.present();
      const token = await (prepare?.() ?? Promise.resolve())
        .then(() => accepted(this.authentication.issueHandOffToken()))
        .finally(() => waiting.dismiss());
      over.unsubscribe();
      // The member has opened another screen in the meantime.
      if (this.router.url !== url) return;
      const address = new URL(page(), deployment);
      address.searchParams.set('token', token.data);
      this.phone.openOutside(address.href);
    });
  }
}
