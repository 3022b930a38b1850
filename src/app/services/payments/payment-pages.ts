import { inject, Service } from '@angular/core';
import { take } from 'rxjs';

import { environment } from '../../../environments/environment';
import { accepted } from '../../helpers/accepted';
import { oneAtATime } from '../../helpers/one-at-a-time';
import { Phone } from '../../native/phone';
import { AuthenticationService } from '../authentication.service';
import { Path } from '../rest-client';
import { PaymentTurn } from './payment-turn';

/** The pages of the app's web deployment on which members with an iPhone pay: the app itself takes no money there. */
@Service()
export class PaymentPages {
  private readonly authentication = inject(AuthenticationService);
  private readonly phone = inject(Phone);
  private readonly leaving = oneAtATime();
  private readonly turn = inject(PaymentTurn);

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
      // Nobody tells the app whether the member has paid there.
      this.phone.resumed.pipe(take(1)).subscribe(() => this.turn.countOne());
    });
  }
}
