import { inject } from '@angular/core';

import { whileVisited } from '../../helpers/pages/while-visited';
import { PaymentLock } from './payment-lock';

/**
 * Runs when a payment ends, and at each visit from then on, since some arrive late: who has just paid must not find the list
 * of what is paid as it was before, and pay once more.
 */
export function afterPayments(refresh: () => void): void {
  const { ended } = inject(PaymentLock);
  whileVisited(() => ended() || undefined, refresh);
}
