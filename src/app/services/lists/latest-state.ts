import { inject, signal } from '@angular/core';
import { defer, MonoTypeOperatorFunction, tap } from 'rxjs';

import { MemberSession } from '../member-session';
import { UnknownOutcome } from '../rest-client';

/** Some lists send ids as numbers, others as texts. */
type Id = string | number;

/** A change by a tap, computed from the latest state. */
export type Change<Fields> = (state: Partial<Fields>) => Partial<Fields>;

/**
 * What the member can change on records, such as their likes. Several lists and pages show the same record, each with its own
 * copy: all of them read `latest(record)`. When a record is loaded again, its data replaces older changes. It does not replace a
 * change that was made after that request, or that the back end has not answered yet.
 */
export class LatestState<Fields extends object> {
  private readonly known = signal<ReadonlyMap<string, Partial<Fields>>>(new Map());
  /** Changes that are shown before the back end has answered, in the order of the taps. */
  private readonly ahead = signal<readonly { readonly key: string; readonly change: Change<Fields> }[]>([]);
  /** For each record, the number of its last change. Infinity while the back end has not answered yet. */
  private readonly times = new Map<string, number>();
  private now = 0;

  constructor() {
    // These changes belong to the member, so the next one must not see them.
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

  /** Notes that a change is sent to the back end, and answers what the back end does. */
  async tell<Answer>(id: Id, answer: Promise<Answer>): Promise<Answer> {
    this.times.set(String(id), Infinity);
    return answer.finally(() => this.times.set(String(id), ++this.now));
  }

  /**
   * Shows a change before the back end has answered. If it fails, it is undone, and later changes stay. If there is no answer, it
   * stays, since it may have been carried out.
   */
  async changeAhead<Answer>(id: Id, loaded: Fields, change: Change<Fields>, answer: Promise<Answer>): Promise<Answer> {
    const key = String(id);
    const ahead = { key, change };
    // The change is always added to the state as it is now. If a list is loaded meanwhile, its data may already contain the
    // change, which would count twice.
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

  /** For requests that load such records: the newer state is shown everywhere. */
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
