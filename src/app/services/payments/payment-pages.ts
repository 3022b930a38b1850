import { inject, Service } from '@angular/core';

import { environment } from '../../../environments/environment';
import { accepted } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { Phone } from '../../native/phone';
import { AuthenticationService } from '../authentication.service';
import { Path } from '../rest-client';

/** The pages of the app's web deployment on which members with an iPhone pay: the app itself takes no money there. */
@Service()
export class PaymentPages {
  private readonly authentication = inject(AuthenticationService);
  private readonly phone = inject(Phone);
  private readonly leaving = oneAtATime();

  get areNeeded(): boolean {
    return this.phone.platform === 'ios';
  }

  /** Opens a page in the phone's browser, where a token signs the member in once: path`mobilepay/${contentID}/…`. */
  open(page: Path, deployment = environment.adminPortalUrl): Promise<void> {
    return this.leaving.run(async () => {
      const { data: token } = await accepted(this.authentication.issueHandOffToken());
      const address = new URL(page(), deployment);
      address.searchParams.set('token', token);
      this.phone.openOutside(address.href);
    });
  }
}
