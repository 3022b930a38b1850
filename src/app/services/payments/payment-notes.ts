import { inject, Service } from '@angular/core';

import { parseJson } from '../../helpers/parse-json';
import { Way } from '../../helpers/payments/ways';
import { AuthenticationService, PAYMENT_NOTES } from '../authentication.service';

/** Milliseconds. What has not arrived by then has nothing to do with the next payment any more. */
const DAY = 86_400_000;

/** A payment that was sent, and has no clear answer yet. Nothing of the card or the account stands in it. */
export interface PaymentNote {
  readonly memberID: number;
  /** When it was sent, in milliseconds; tells it from all others. */
  readonly at: number;
  /** What it pays for: an event, a film, each line of a cart. */
  readonly things: readonly string[];
  /** As the member has read it. */
  readonly sum: number | string;
  readonly way: Way | undefined;
  /** How many payments like it the member's history had before; null when nobody knows. */
  readonly listedBefore: number | null;
}

/**
 * Each payment is noted before it is sent, and struck out by a clear answer. One that is left may have arrived, or arrive yet:
 * the next try for the same finds it here, also after the sheet, the page or the app has gone, or the member was signed out.
 */
@Service()
export class PaymentNotes {
  private readonly authentication = inject(AuthenticationService);

  /** The member's notes for any of these things, the latest first. */
  of(things: readonly string[]): PaymentNote[] {
    const { memberID } = this.authentication;
    return this.all.filter((note) => note.memberID === memberID && isForSome(note, things));
  }

  add(payment: Pick<PaymentNote, 'things' | 'sum' | 'way' | 'listedBefore'>): PaymentNote {
    const note = { ...payment, memberID: this.authentication.memberID, at: Date.now() };
    this.keep([note, ...this.all]);
    return note;
  }

  /** Unless it was struck out meanwhile. */
  correct({ at }: PaymentNote, listedBefore: number | null): void {
    this.keep(this.all.map((note) => (note.at === at ? { ...note, listedBefore } : note)));
  }

  /** The payment was refused, or never sent. */
  strike({ at }: PaymentNote): void {
    this.keep(this.all.filter((note) => note.at !== at));
  }

  /** The payment has arrived. It is listed now, and must not be taken for another one of the same sum. */
  settle({ memberID, things, sum }: PaymentNote): void {
    const isListedWithIt = (note: PaymentNote) => note.memberID === memberID && Number(note.sum) === Number(sum);
    this.keep(
      this.all
        .filter((note) => note.memberID !== memberID || !isForSome(note, things))
        .map((note) =>
          note.listedBefore !== null && isListedWithIt(note) ? { ...note, listedBefore: note.listedBefore + 1 } : note,
        ),
    );
  }

  private get all(): PaymentNote[] {
    const notes = (parseJson(localStorage.getItem(PAYMENT_NOTES)) as PaymentNote[] | undefined) ?? [];
    return notes.filter(({ at }) => Date.now() - at < DAY);
  }

  private keep(notes: PaymentNote[]): void {
    localStorage.setItem(PAYMENT_NOTES, JSON.stringify(notes));
  }
}

const isForSome = (note: PaymentNote, things: readonly string[]) => note.things.some((thing) => things.includes(thing));
