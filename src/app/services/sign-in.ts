import { inject, Service } from '@angular/core';
import { NavController } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { AuthenticateModel } from '../models/authenticate.model';
import { UserModel } from '../models/user.model';
import { AuthenticationService } from './authentication.service';

/** Milliseconds for the bars around the screens to appear, before the home screen opens. */
const TIME_TO_SETTLE = 300;

/** Signs a member in and opens the home screen, also after the sign-up. */
@Service()
export class SignIn {
  private readonly authentication = inject(AuthenticationService);
  private readonly navigation = inject(NavController);

  /** Answers why the back end refuses, or the empty text. A member who has left the form meanwhile is not signed in. */
  async run(record: AuthenticateModel | Partial<UserModel>, isHere: () => boolean): Promise<string> {
    const reply = await firstValueFrom(this.authentication.login(record));
    if (!isHere()) return '';
    if (!this.authentication.acceptSignIn(reply)) return reply.message;
    await new Promise((resolve) => setTimeout(resolve, TIME_TO_SETTLE));
    // A step back from the home screen does not lead to the form again.
    await this.navigation.navigateRoot('/home_member', { replaceUrl: true });
    return '';
  }
}
