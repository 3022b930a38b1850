import { inject, Service, signal } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { UpdateAppModel } from '../../models/update-app.model';
import { Phone } from '../../native/phone';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';

/** Milliseconds. The first screen can use the network alone until then. */
const DELAY = 5000;

@Service()
export class UpdateCheck {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly phone = inject(Phone);

  /** The notice for the member, if the published version differs from the installed one. */
  readonly updateAppModel = signal<UpdateAppModel | undefined>(undefined);

  /** The back end knows the version in Android's store only. */
  checkForUpdate(): void {
    if (this.phone.platform !== 'android') return;
    setTimeout(() => {
      // The next start checks again.
      this.compareVersions().catch(() => undefined);
    }, DELAY);
  }

  private async compareVersions(): Promise<void> {
    const version = await firstValueFrom(this.api.getAppVersion());
    if (version.status !== 'success') return;
    if (!isOtherVersion(await this.phone.installedVersionCode(), version.data)) return;
    const { status, data } = await firstValueFrom(this.authentication.GetUpdateAppDetail());
    if (status === 'success') this.updateAppModel.set(data);
  }
}

/** True as well if the installed version is the newer one. False if one of them is not known. */
export function isOtherVersion(installed: string, published: string): boolean {
  return !!Number(installed) && !!published.trim() && Number(installed) !== Number(published);
}
