import { inject } from '@angular/core';
import { timeout } from 'rxjs';

import { accepted } from '../../helpers/accepted';
import { Way } from '../../helpers/payments/ways';
import { AuthenticationService } from '../../services/authentication.service';
import { MemberSession } from '../../services/member-session';
import { PaymentNote, PaymentNotes } from '../../services/payments/payment-notes';
import { PaymentProfile } from './payment-profile';

/** Milliseconds that a payment waits for the last look at the history. A later answer may have the payment itself in it. */
const LAST_LOOK = 1500;

/** Milliseconds after which a look at the history has failed: after a payment without an answer, the member waits for it. */
const PATIENCE = 10_000;

/** Finds out whether a payment without an answer has arrived: then the member's history has one more that looks like it. */
export class PaymentTrace {
  private readonly authentication = inject(AuthenticationService);
  private readonly notes = inject(PaymentNotes);
  private readonly session = inject(MemberSession);

  /** How many payments like the next one the history had at the last look. */
  private listed: { likeness?: string; count?: number } = {};
  private looking = Promise.resolve();

  constructor(private readonly profile: Pick<PaymentProfile, 'amount' | 'history' | 'isListedBySum' | 'things'>) {}

  /** Looks at the history at each step towards the payment: where the last answer is late, the one before it counts. */
  look(): void {
    const { listed, likeness } = this;
    this.looking = this.count(Number(this.profile.amount()), this.profile.things()).then(
      (count) => void Object.assign(listed, { likeness, count }),
      () => undefined,
    );
  }

  /** The latest payment for the same that got no answer. */
  get left(): PaymentNote | undefined {
    return this.notes.of(this.profile.things())[0];
  }

  /** Waits for the last look, and notes the payment. It has to be sent right after that. */
  async note(sum: number | string, way: Way | undefined): Promise<PaymentNote> {
    // Read before the wait: the member may close the sheet meanwhile, and then its prices are gone.
    const { listed, likeness } = this;
    const things = this.profile.things();
    await this.session.within(LAST_LOOK, this.looking);
    // An answer that is still to come belongs to the time before this payment: the next one must not use it.
    this.listed = {};
    const listedBefore = listed.likeness === likeness ? (listed.count ?? null) : null;
    return this.notes.add({ things, sum, way, likeness, listedBefore });
  }

  /** A payment for the same that got no answer, and is in the history now. Undefined also when the history can't be loaded. */
  async findArrived(): Promise<PaymentNote | undefined> {
    const notes = this.notes.of(this.profile.things());
    const haveArrived = await Promise.all(notes.map((note) => this.hasArrived(note)));
    return notes.find((_, at) => haveArrived[at]);
  }

  async hasArrived(note: PaymentNote): Promise<boolean> {
    const count = await this.count(Number(note.sum), note.things).catch(() => 0);
    return this.notes.isListed(note, count);
  }

  private get likeness(): string {
    const { amount, isListedBySum, things } = this.profile;
    return [this.authentication.memberID, Number(amount()), ...(isListedBySum ? ['donation'] : things())].join();
  }

  private async count(sum: number, things: readonly string[]): Promise<number> {
    const history = this.profile.history(this.authentication.memberID, sum, things);
    // After a sign-out there is no failure either: the next member would read of this one's payment.
    const { data } = await accepted(history.pipe(timeout(PATIENCE), this.session.bound()));
    return data.length;
  }
}
