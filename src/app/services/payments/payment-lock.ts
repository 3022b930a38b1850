import { inject, Service, signal } from '@angular/core';

import { MemberSession } from '../member-session';
import { NotificationService } from '../notification.service';

export const ON_ITS_WAY = 'Your last payment is still on its way. Please wait a moment.';

/**
 * Allows only one payment at a time in the whole app. Otherwise a member could close a sheet during a payment, open it again and
 * pay twice.
 */
@Service()
export class PaymentLock {
  private current: Promise<void> | undefined;
  private readonly count = signal(0);

  /** The number of payments that have ended since the start of the app, whether they have worked or not. */
  readonly ended = this.count.asReadonly();

  constructor() {
    const notifications = inject(NotificationService);
    inject(MemberSession).ended.subscribe(() => {
      if (this.current) {
        notifications.showWarning(
          'You were signed out while you paid. Look at what you have bought before you pay again.',
        );
      }
      this.current = undefined;
      this.count.set(0);
    });
  }

  get isTaken(): boolean {
    return !!this.current;
  }

  async take(payment: () => Promise<void>): Promise<void> {
    this.current = payment();
    try {
      await this.current;
    } finally {
      this.current = undefined;
      this.count.update((count) => count + 1);
    }
  }

  /** Waits until the payment that is running has ended. */
  async end(): Promise<void> {
    await this.current?.catch(() => undefined);
  }
}
