import { Service } from '@angular/core';

/**
 * One payment at a time, in the whole app: a member who closes a sheet while its payment is on its way, opens it again and
 * pays once more would pay twice.
 */
@Service()
export class PaymentTurn {
  private current: Promise<void> | undefined;

  get isTaken(): boolean {
    return !!this.current;
  }

  async take(payment: () => Promise<void>): Promise<void> {
    this.current = payment();
    try {
      await this.current;
    } finally {
      this.current = undefined;
    }
  }

  /** Waits until it is known how the payment on its way has ended. */
  async end(): Promise<void> {
    await this.current?.catch(() => undefined);
  }
}
