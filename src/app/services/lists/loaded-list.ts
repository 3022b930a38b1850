import { computed, ResourceRef } from '@angular/core';
import { map, Observable, OperatorFunction } from 'rxjs';

import { Refusal } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { afterAWhile } from '../app-returns';
import { keptResource } from './kept-resource';

/**
 * A list that a screen shows, as `app-list-state` takes it. It is loaded at once and each time the value that it
 * `dependsOn` changes; while that is undefined, it stays empty. What is there stays in sight while it is loaded again, and also
 * when that fails. A refusal changes nothing, and at first there is nothing. What a page can't do without, and figures of money
 * end their request with `unlessRefused()`: then it counts as a failure. It also comes anew at the `moments` after which others
 * may have changed it, such as `onReturn` or `afterPayments`.
 */
export function loadedList<Row, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Reply<Row[] | null>>,
  ...moments: ((reload: () => void) => void)[]
) {
  const list: ResourceRef<Row[] | undefined> = keptResource(
    dependsOn,
    (value) => load(value).pipe(map(({ status, data }) => (status === 'success' ? (data ?? []) : rows()))),
    // What the member has chosen or typed about a row stays when the same comes again.
    (one, other) => JSON.stringify(one) === JSON.stringify(other),
  );
  const rows = computed((): Row[] => (list.hasValue() ? list.value() : []));
  const reload = () => {
    // A reply on its way may be older than what the member has just changed: it is dropped.
    if (list.hasValue()) list.set(list.value());
    list.reload();
  };
  const renew = () => {
    list.set(undefined);
    list.reload();
  };
  /** For what has just been changed. The first reply, if it is still on its way, may be older: it is dropped, too. */
  const reloadChanged = () => (list.hasValue() ? reload() : renew());
  for (const moment of [afterAWhile, ...moments]) moment(reload);
  /** Shows at once what is asked for. When that fails the rows are back, as far as the back end still has them. */
  const changeAhead = async <Result>(change: (rows: Row[]) => Row[], request: Promise<Result>) => {
    const before = rows();
    list.set(change(before));
    try {
      return await request;
    } catch (failure) {
      list.set(before);
      list.reload();
      throw failure;
    }
  };
  return {
    rows,
    /** For headings: " (3)", and nothing while nobody knows. */
    countText: computed(() => (list.hasValue() ? ` (${rows().length})` : '')),
    isLoading: computed(() => list.isLoading() && !list.hasValue()),
    isReloading: computed(() => list.isLoading() && list.hasValue()),
    failed: computed(() => list.status() === 'error'),
    /** What the back end says where it refuses: the thing that a page is about may be gone. */
    refusal: computed(() => {
      const failure = list.error();
      return failure instanceof Refusal ? failure.message || 'Something went wrong' : undefined;
    }),
    reload,
    /** The same for what is not true any more: it goes at once, and placeholders show. */
    renew,
    reloadChanged,
    /** Also without an answer: then only the list tells whether the change was carried out. */
    reloadAfter: <Result>(change: Promise<Result>) => change.finally(reloadChanged),
    /** Puts a row last. A list that is not there yet is asked for, and has it. */
    add: (row: Row) => {
      if (list.hasValue()) list.set([...list.value(), row]);
      else renew();
    },
    set: (rows: Row[]) => list.set(rows),
    change: (change: (row: Row) => Row) => list.set(rows().map(change)),
    remove: (isGone: (row: Row) => boolean) => list.set(rows().filter((row) => !isGone(row))),
    /** The same before the back end has answered. */
    removeAhead: (isGone: (row: Row) => boolean, removal: Promise<unknown>) =>
      changeAhead((rows) => rows.filter((row) => !isGone(row)), removal),
    changeAhead,
  };
}

/** For a list that is a single record: `this.api.GetWallet(id).pipe(oneRow())`. */
export function oneRow<Data>(): OperatorFunction<Reply<Data | null>, Reply<Data[]>> {
  return map((reply) => ({ ...reply, data: reply.status === 'success' && reply.data ? [reply.data] : [] }));
}

/** For a page that is about the one thing in the list: where the back end refuses it, another try would not help. */
export function orGone<List extends Pick<ReturnType<typeof loadedList>, 'failed' | 'refusal'>>(list: List): List {
  return { ...list, failed: computed(() => list.failed() && !list.refusal()) };
}
