import { inject, Service } from '@angular/core';
import { exhaustMap, throttleTime } from 'rxjs';

import { partMissing } from '../../helpers/late-part';
import { openOverlays } from '../../helpers/pages/open-overlays';
import { NotificationService } from '../notification.service';
import { PaymentLock } from '../payments/payment-lock';

/**
 * Milliseconds. If a part is missing in a page that was loaded less than this ago, a deployment may still be going on. Then the
 * member reads so, and the page is not loaded again and again.
 */
const FRESH = 60_000;

/**
 * Browsers keep a page open for days. A new deployment removes the parts that the old app has not loaded yet. The page is then
 * loaded again.
 */
@Service()
export class PageRenewal {
  private readonly lock = inject(PaymentLock);
  private readonly notifications = inject(NotificationService);

  followDeployments(): void {
    partMissing
      .pipe(
        throttleTime(FRESH),
        exhaustMap(() => isOutdated().catch(() => false)),
      )
      .subscribe((outdated) => {
        if (!outdated) return;
        if (this.holdsWork() || performance.now() < FRESH)
          this.notifications.showWarning('Lumavo has been updated. Please load the page again.');
        else location.reload();
      });
  }

  /** Whether the member would lose something with the page: a payment, an open sheet or a typed text. */
  private holdsWork(): boolean {
    const fields = document.querySelectorAll<HTMLInputElement>('input:not([type=checkbox], [type=radio]), textarea');
    return this.lock.isTaken || !!openOverlays().length || [...fields].some(({ value }) => value);
  }
}

/**
 * Whether there is a newer app: the start page then loads another script. If there is no answer, the part may only be out of
 * reach.
 */
async function isOutdated(): Promise<boolean> {
  const start = await fetch(document.baseURI, { cache: 'no-store' });
  const main = document.querySelector('script[src*="main"]')?.getAttribute('src');
  return start.ok && !!main && !(await start.text()).includes(main);
}
