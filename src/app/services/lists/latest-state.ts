import { inject, signal } from '@angular/core';
import { defer, MonoTypeOperatorFunction, tap } from 'rxjs';

import { MemberSession } from '../member-session';
import { UnknownOutcome } from '../rest-client';

/** Some lists send ids as numbers, others as texts. */
type Id = string | number;

/** What a tap changes, worked out from the latest state. */
export type Change<Fields> = (state: Partial<Fields>) => Partial<Fields>;

/**
 * What the member can change on records that several lists and pages show at once, each with a copy of its own: all of them
 * read `latest(record)`. A request that brings a record anew knows better than older changes, but not than one that was made
 * after it was sent, or that the back end has still to hear of.
 */
export class LatestState<Fields extends object> {
  private readonly known = signal<ReadonlyMap<string, Partial<Fields>>>(new Map());
  /** What shows already while the back end has still to answer, in the order of the taps. */
  private readonly ahead = signal<readonly { readonly key: string; readonly change: Change<Fields> }[]>([]);
  /** When the member has changed each last, counted in changes; Infinity while the back end has still to answer. */
  private readonly times = new Map<string, number>();
  private now = 0;

  constructor() {
    // The next member likes and follows other things.
    inject(MemberSession).ended.subscribe(() => {
      this.known.set(new Map());
      this.ahead.set([]);
      this.times.clear();
    });
  }

  isKnown(id: Id): boolean {
    return this.known().has(String(id));
  }

  latest<Row extends { readonly id: Id }>(record: Row): Row {
    const state = this.known().get(String(record.id));
    return state ? { ...record, ...this.withAhead(String(record.id), state) } : record;
  }

  change(id: Id, change: Partial<Fields>): void {
    const key = String(id);
    this.times.set(key, ++this.now);
    this.known.update((known) => new Map(known).set(key, { ...known.get(key), ...change }));
  }

  /** Hands on the answer to a change that is sent to the back end. */
  async tell<Answer>(id: Id, answer: Promise<Answer>): Promise<Answer> {
    this.times.set(String(id), Infinity);
    return answer.finally(() => this.times.set(String(id), ++this.now));
  }

  /**
   * Shows a change of the latest state at once. When it fails it is gone again, and what was changed meanwhile stays. Without an
   * answer nobody knows, and it stays, too.
   */
  async changeAhead<Answer>(id: Id, loaded: Fields, change: Change<Fields>, answer: Promise<Answer>): Promise<Answer> {
    const key = String(id);
    const ahead = { key, change };
    // Lists may bring the record with the change in it, which would then count twice: it starts from what is there now.
    this.known.update((known) => new Map(known).set(key, { ...loaded, ...known.get(key) }));
    this.ahead.update((all) => [...all, ahead]);
    const keep = () => this.change(id, change(this.known().get(key) ?? {}));
    try {
      const answered = await this.tell(id, answer);
      keep();
      return answered;
    } catch (failure) {
      if (failure instanceof UnknownOutcome) keep();
      throw failure;
    } finally {
      this.ahead.update((all) => all.filter((other) => other !== ahead));
    }
  }

  /** For requests that bring records anew. */
  renewedBy<Reply>(recordsIn: (reply: Reply) => (readonly [id: Id, state: Fields])[]): MonoTypeOperatorFunction<Reply> {
    return (request) =>
      defer(() => {
        const asked = this.now;
        return request.pipe(tap((reply) => this.renew(recordsIn(reply), asked)));
      });
  }

  private withAhead(key: string, state: Partial<Fields>): Partial<Fields> {
    return this.ahead()
      .filter((ahead) => ahead.key === key)
      .reduce((latest, { change }) => ({ ...latest, ...change(latest) }), state);
  }

  private renew(records: (readonly [id: Id, state: Fields])[], asked: number): void {
    const renewed = records
      .map(([id, state]) => [String(id), state] as const)
      .filter(([key]) => (this.times.get(key) ?? 0) <= asked && !this.ahead().some((ahead) => ahead.key === key));
    if (renewed.length) this.known.update((known) => new Map([...known, ...renewed]));
  }
}
