import { inject } from '@angular/core';
import { firstValueFrom, timeout, timer } from 'rxjs';

import { accepted } from '../../helpers/accepted';
import { Way } from '../../helpers/payments/ways';
import { AuthenticationService } from '../../services/authentication.service';
import { PaymentNote, PaymentNotes } from '../../services/payments/payment-notes';
import { PaymentProfile } from './payment-profile';

/**
 * Milliseconds in which a look at the history has its answer that was sent just before the payment. A later answer may be that
 * of a second try, and have the payment in it.
 */
const FIRST_ANSWER = 400;

/** Milliseconds after which a look at the history has failed: the member waits for it where a payment got no answer. */
const PATIENCE = 10_000;

/** Finds payments that got no answer: their notes say what to look for in the member's history. */
export class PaymentTrace {
  private readonly authentication = inject(AuthenticationService);
  private readonly notes = inject(PaymentNotes);

  /** What the history had of such payments at the last look before the next payment, which may be there itself at a later one. */
  private listed: { sum?: number; count?: number } = {};
  private looking = Promise.resolve();

  constructor(private readonly profile: Pick<PaymentProfile, 'amount' | 'history' | 'things'>) {}

  /** Looks at what is listed already. That is done while the member chooses: no payment waits for it. */
  look(): void {
    const { listed } = this;
    const sum = Number(this.profile.amount());
    this.looking = this.count(sum).then(
      (count) => void Object.assign(listed, { sum, count }),
      () => undefined,
    );
  }

  /** The latest of those for the same that got no answer. */
  get left(): PaymentNote | undefined {
    return this.notes.of(this.profile.things())[0];
  }

  /** Call it just before the payment is sent. */
  note(sum: number | string, way: Way | undefined): PaymentNote {
    const { listed } = this;
    this.listed = {};
    const listedBefore = () => (listed.sum === Number(sum) ? (listed.count ?? null) : null);
    const note = this.notes.add({ things: this.profile.things(), sum, way, listedBefore: listedBefore() });
    // Others may have come from elsewhere since the member began to choose.
    this.looking = Promise.race([this.looking, firstValueFrom(timer(FIRST_ANSWER))]).then(() =>
      this.notes.correct(note, listedBefore()),
    );
    return note;
  }

  /** One of those for the same that is listed by now; undefined also when that can't be told. */
  async findArrived(): Promise<PaymentNote | undefined> {
    const notes = this.notes.of(this.profile.things());
    const haveArrived = await Promise.all(notes.map((note) => this.hasArrived(note)));
    return notes.find((_, at) => haveArrived[at]);
  }

  async hasArrived({ at, sum }: PaymentNote): Promise<boolean> {
    const [count] = await Promise.all([this.count(Number(sum)).catch(() => 0), this.looking]);
    const note = this.notes.of(this.profile.things()).find((known) => known.at === at);
    return count > (note?.listedBefore ?? Infinity);
  }

  private async count(sum: number): Promise<number> {
    const history = this.profile.history(this.authentication.memberID, sum);
    const { data } = await accepted(history.pipe(timeout(PATIENCE)));
    return data.length;
  }
}
