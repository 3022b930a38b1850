import { inject, signal } from '@angular/core';

import { whileVisited } from '../../helpers/pages/while-visited';
import { onAppReturn } from '../app-returns';
import { PaymentLock } from './payment-lock';

/**
 * Runs when a payment ends or the member is back in the app, since many are made or approved elsewhere, and at each visit from
 * then on, since some arrive late: who has just paid must not find the list of what is paid as it was before, and pay once more.
 */
export function afterPayments(refresh: () => void): void {
  const { ended } = inject(PaymentLock);
  const returns = signal(0);
  onAppReturn(() => returns.update((count) => count + 1));
  whileVisited(() => ended() + returns() || undefined, refresh);
}
