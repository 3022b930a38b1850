import { inject, Service } from '@angular/core';

import { parseJson } from '../../helpers/parse-json';
import { Way } from '../../helpers/payments/ways';
import { AuthenticationService, PAYMENT_NOTES } from '../authentication.service';

/** Milliseconds. What has not arrived by then has nothing to do with the next payment any more. */
const DAY = 86_400_000;

/** Milliseconds after which the history has a payment that has arrived. */
const LISTED = 60_000;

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
  /** By this the member's history tells it from others. */
  readonly likeness: string;
  /** How many of this likeness were listed before; null when nobody knows. */
  readonly listedBefore: number | null;
}

/**
 * Each payment is noted before it is sent, and struck out by a clear answer. One that is left may have arrived, or arrive yet:
 * the next try for the same finds it here, also after the sheet, the page or the app has gone, or the member was signed out.
 */
@Service()
export class PaymentNotes {
  private readonly authentication = inject(AuthenticationService);
  /** By likeness, how many the history will have: the last ones may be listed late, and must not be taken for the next. */
  private readonly known = new Map<string, number>();

  /** The member's notes for any of these things, the latest first. */
  of(things: readonly string[]): PaymentNote[] {
    const { memberID } = this.authentication;
    return this.all.filter((note) => note.memberID === memberID && isForSome(note, things));
  }

  add(payment: Omit<PaymentNote, 'memberID' | 'at'>): PaymentNote {
    const { likeness, listedBefore: listed } = payment;
    const listedBefore = listed === null ? null : Math.max(listed, this.known.get(likeness) ?? 0);
    const note = { ...payment, listedBefore, memberID: this.authentication.memberID, at: Date.now() };
    this.keep([note, ...this.all]);
    return note;
  }

  /** The payment was refused, or never sent. */
  strike({ at }: PaymentNote): void {
    this.keep(this.all.filter((note) => note.at !== at));
  }

  /** The payment has arrived. It is listed now, and must not be taken for another one that looks the same there. */
  settle({ memberID, things, likeness, listedBefore }: PaymentNote): void {
    if (listedBefore !== null) {
      this.known.set(likeness, listedBefore + 1);
      setTimeout(() => this.known.delete(likeness), LISTED);
    }
    this.keep(
      this.all
        .filter((note) => note.memberID !== memberID || !isForSome(note, things))
        .map((note) =>
          note.listedBefore !== null && note.likeness === likeness
            ? { ...note, listedBefore: note.listedBefore + 1 }
            : note,
        ),
    );
  }

  /** Whether it is among so many of its likeness. */
  isListed(sent: PaymentNote, count: number): boolean {
    // Another window may have found it, and struck it out.
    const { listedBefore } = this.all.find(({ at }) => at === sent.at) ?? sent;
    return listedBefore !== null && count > listedBefore;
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
