import { inject, signal } from '@angular/core';

import { whileVisited } from '../../helpers/pages/while-visited';
import { onAppReturn } from '../app-returns';
import { PaymentLock } from './payment-lock';

/**
 * Reloads a list that payments change: when a payment ends, when the member comes back to the app, and at each later visit. Many
 * payments are made or approved elsewhere, and some arrive late. With an old list, the member might pay a second time.
 */
export function afterPayments(refresh: () => void): void {
  const { ended } = inject(PaymentLock);
  const returns = signal(0);
  onAppReturn(() => returns.update((count) => count + 1));
  whileVisited(() => ended() + returns() || undefined, refresh);
}
