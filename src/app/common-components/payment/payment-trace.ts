import { inject } from '@angular/core';
import { timeout } from 'rxjs';

import { accepted } from '../../helpers/accepted';
import { Way } from '../../helpers/payments/ways';
import { AuthenticationService } from '../../services/authentication.service';
import { MemberSession } from '../../services/member-session';
import { PaymentNote, PaymentNotes } from '../../services/payments/payment-notes';
import { PaymentProfile } from './payment-profile';

/** Milliseconds that a payment waits for the last look at the history before it: a later answer may have the payment in it. */
const FIRST_ANSWER = 1500;

/** Milliseconds after which a look at the history has failed: the member waits for it where a payment got no answer. */
const PATIENCE = 10_000;

/** Finds payments that got no answer: their notes say what to look for in the member's history. */
export class PaymentTrace {
  private readonly authentication = inject(AuthenticationService);
  private readonly notes = inject(PaymentNotes);
  private readonly session = inject(MemberSession);

  /** How many payments of a `likeness` the history had at the last look, before the next one is sent. */
  private listed: { likeness?: string; count?: number } = {};
  private looking = Promise.resolve();

  constructor(private readonly profile: Pick<PaymentProfile, 'amount' | 'history' | 'isListedBySum' | 'things'>) {}

  /** Looks at what is listed already: while the member chooses, and once more before the payment, for what other devices paid. */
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

  /** Call it just before the payment is sent. */
  note(sum: number | string, way: Way | undefined): PaymentNote {
    const { listed, likeness } = this;
    // A later answer may have this payment in it.
    this.listed = {};
    const listedBefore = listed.likeness === likeness ? (listed.count ?? null) : null;
    return this.notes.add({ things: this.profile.things(), sum, way, likeness, listedBefore });
  }

  /** Waits for the last look, though not for long: then the one before it counts. */
  async ready(): Promise<void> {
    await this.session.within(FIRST_ANSWER, this.looking);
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
    const { data } = await accepted(history.pipe(timeout(PATIENCE)));
    return data.length;
  }
}
