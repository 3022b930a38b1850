import { inject, Service } from '@angular/core';

import { parseJson } from '../../helpers/parse-json';
import { Way } from '../../helpers/payments/ways';
import { AuthenticationService, PAYMENT_NOTES } from '../authentication.service';

/** Milliseconds. What has not arrived by then has nothing to do with the next payment any more. */
const DAY = 86_400_000;

/** Milliseconds in which a payment that has arrived may still be missing in the history. */
const TIME_TO_LIST = 60_000;

/** A payment that was sent, and has no clear answer yet. Nothing of the card or the account stands in it. */
export interface PaymentNote {
  readonly memberID: number;
  /** When it was sent, in milliseconds; tells it from all others. */
  readonly at: number;
  /** What it pays for: an event, a film, each product of an order. Empty once another payment for it has arrived. */
  readonly things: readonly string[];
  /** As the member has read it. */
  readonly sum: number | string;
  readonly way: Way | undefined;
  /** The member, the sum and what is paid for, as far as the history names it: payments that share these look alike there. */
  readonly likeness: string;
  /** How many of this likeness the history had before it was sent; null when nobody knows. */
  readonly listedBefore: number | null;
}

/**
 * Each payment is noted before it is sent, and struck out by a clear answer. One that is left may have arrived, or arrive yet:
 * the next try for the same finds it here, also after the sheet, the page or the app has gone, or the member was signed out.
 */
@Service()
export class PaymentNotes {
  private readonly authentication = inject(AuthenticationService);
  /**
   * By likeness, how many the history must have once it lists the latest payment that has arrived. That may take a moment, and
   * then the next payment must not be taken for listed.
   */
  private readonly expected = new Map<string, { readonly count: number; readonly at: number }>();

  /** The member's notes for any of these things, the latest first. */
  of(things: readonly string[]): PaymentNote[] {
    const { memberID } = this.authentication;
    return this.all.filter((note) => note.memberID === memberID && isForSome(note, things));
  }

  add(payment: Omit<PaymentNote, 'memberID' | 'at'>): PaymentNote {
    const { likeness, listedBefore: listed } = payment;
    const latest = this.expected.get(likeness);
    const expected = latest && Date.now() - latest.at < TIME_TO_LIST ? latest.count : 0;
    const listedBefore = listed === null ? null : Math.max(listed, expected);
    const note = { ...payment, listedBefore, memberID: this.authentication.memberID, at: Date.now() };
    this.keep([note, ...this.all]);
    return note;
  }

  /** The payment was refused, or never sent. */
  strike({ at }: PaymentNote): void {
    this.keep(this.all.filter((note) => note.at !== at));
  }

  /**
   * The payment has arrived. It is listed now, and must not be taken for another one that looks the same there. Nobody is asked
   * any more about others for the same, but the page that has sent one may still look for it.
   */
  settle({ memberID, at, things, likeness, listedBefore }: PaymentNote): void {
    if (listedBefore !== null) this.expected.set(likeness, { count: listedBefore + 1, at: Date.now() });
    this.keep(
      this.all
        .filter((note) => note.at !== at)
        .map((note) => ({
          ...note,
          things: note.memberID === memberID && isForSome(note, things) ? [] : note.things,
          listedBefore:
            note.listedBefore !== null && note.likeness === likeness ? note.listedBefore + 1 : note.listedBefore,
        })),
    );
  }

  /** Whether the payment has arrived, where the history has so many of its likeness. */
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
