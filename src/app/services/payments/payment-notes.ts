import { inject, Service } from '@angular/core';

import { parseJson } from '../../helpers/parse-json';
import { Way } from '../../helpers/payments/ways';
import { AuthenticationService, PAYMENT_NOTES } from '../authentication.service';

/** Milliseconds. What has not arrived by then has nothing to do with the next payment any more. */
const DAY = 86_400_000;

/** Milliseconds in which a payment that has arrived may still be missing in the history. */
const TIME_TO_LIST = 60_000;

/** A payment that was sent, and has no clear answer yet. The note has no data of the card or the account. */
export interface PaymentNote {
  readonly memberID: number;
  /** When the payment was sent, in milliseconds. Each note has a different time. */
  readonly at: number;
  /** What it pays for: an event, a film, each product of an order. What another payment has paid since is left out. */
  readonly things: readonly string[];
  /** The sum, as the member has read it. */
  readonly sum: number | string;
  readonly way: Way | undefined;
  /**
   * The member, the sum and what is paid for, as far as the history tells them. Two payments with the same likeness can't be told
   * apart there.
   */
  readonly likeness: string;
  /** How many payments of this likeness the history had before this one was sent, or null if that is not known. */
  readonly listedBefore: number | null;
}

/**
 * Each payment is noted before it is sent, and its note is deleted at a clear answer. If a note is left, the payment may have
 * arrived, or may still arrive. Notes are stored, so they are still there when the app was closed or the member has signed out.
 */
@Service()
export class PaymentNotes {
  private readonly authentication = inject(AuthenticationService);
  /**
   * For each likeness, how many payments the history must have once it lists the last one that has arrived. Until then, the next
   * payment must not be mistaken for that one.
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

  /** Deletes the note of a payment that was refused, or never sent. */
  strike({ at }: PaymentNote): void {
    this.keep(this.all.filter((note) => note.at !== at));
  }

  /**
   * Deletes the note of a payment that has arrived. Other notes with the same likeness have to count it, or they would be
   * mistaken for it. Notes for the same things are kept for the pages that have sent them, but the member is not asked about
   * these things any more. If another page has found the payment before, nothing changes: later ones are still in doubt.
   */
  settle({ at }: PaymentNote): void {
    const settled = this.all.find((note) => note.at === at);
    if (!settled) return;
    const { memberID, things, likeness, listedBefore } = settled;
    if (listedBefore !== null) this.expected.set(likeness, { count: listedBefore + 1, at: Date.now() });
    this.keep(
      this.all
        .filter((note) => note.at !== at)
        .map((note) => ({
          ...note,
          things: note.things.filter((thing) => note.memberID !== memberID || !things.includes(thing)),
          listedBefore:
            note.listedBefore !== null && note.likeness === likeness ? note.listedBefore + 1 : note.listedBefore,
        })),
    );
  }

  /** Whether the payment has arrived. `count` is the number of payments of its likeness in the history. */
  isListed(sent: PaymentNote, count: number): boolean {
    // Another window may have changed the note, or deleted it.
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
