import { inject, Service } from '@angular/core';
import { exhaustMap, throttleTime } from 'rxjs';

import { partMissing } from '../../helpers/late-part';
import { openOverlays } from '../../helpers/pages/open-overlays';
import { NotificationService } from '../notification.service';
import { PaymentLock } from '../payments/payment-lock';

/**
 * Milliseconds. While a deployment goes on, a page that was just loaded may find parts missing, too: the member reads so, and
 * the page is not loaded again and again.
 */
const FRESH = 60_000;

/** Browsers keep a page for days. Once a newer app is deployed, the parts that the old one has still to load are gone. */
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

  /** What the member would lose with the page. */
  private holdsWork(): boolean {
    const fields = document.querySelectorAll<HTMLInputElement>('input:not([type=checkbox], [type=radio]), textarea');
    return this.lock.isTaken || !!openOverlays().length || [...fields].some(({ value }) => value);
  }
}

/** Whether the start page loads other scripts by now. Without an answer, the part may only be out of reach. */
async function isOutdated(): Promise<boolean> {
  const start = await fetch(document.baseURI, { cache: 'no-store' });
  const main = document.querySelector('script[src*="main"]')?.getAttribute('src');
  return start.ok && !!main && !(await start.text()).includes(main);
}
