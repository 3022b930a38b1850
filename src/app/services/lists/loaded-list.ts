import { computed, ResourceRef } from '@angular/core';
import { map, Observable, OperatorFunction } from 'rxjs';

import { Refusal } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { afterAWhile } from '../app-returns';
import { keptResource } from './kept-resource';

/**
 * A list that a screen shows in an `app-list-state`.
 * - It is loaded at once, and again when the value changes that it `dependsOn`. While that is undefined, the list is empty.
 * - During a reload the rows stay, also if it fails or is refused. If the first request is refused, the list is empty.
 * - Figures of money, and what a page can't do without, need `unlessRefused()` in the request: a refusal is then shown as a
 * failure.
 * - It is also loaded again at the `moments` after which it may have changed, such as `onReturn` or `afterPayments`.
 */
export function loadedList<Row, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Reply<Row[] | null>>,
  ...moments: ((reload: () => void) => void)[]
) {
  const list: ResourceRef<Row[] | undefined> = keptResource(
    dependsOn,
    (value) => load(value).pipe(map(({ status, data }) => (status === 'success' ? (data ?? []) : rows()))),
    // If the same rows come again, they are not replaced, so that what the member has chosen or typed in them stays.
    (one, other) => JSON.stringify(one) === JSON.stringify(other),
  );
  const rows = computed((): Row[] => (list.hasValue() ? list.value() : []));
  const reload = () => {
    // A reply that is still on its way may be older than the member's last change, so it is dropped.
    if (list.hasValue()) list.set(list.value());
    list.reload();
  };
  const renew = () => {
    list.set(undefined);
    list.reload();
  };
  /**
   * Reloads the list after a change. If even the first reply is still on its way, that is dropped, too, since it may be older.
   */
  const reloadChanged = () => (list.hasValue() ? reload() : renew());
  for (const moment of [afterAWhile, ...moments]) moment(reload);
  /** Shows a change before the back end has answered. If it fails, the rows come back, unless the back end has deleted them. */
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
    /** For headings: " (3)", or the empty text while the number is not known. */
    countText: computed(() => (list.hasValue() ? ` (${rows().length})` : '')),
    isLoading: computed(() => list.isLoading() && !list.hasValue()),
    isReloading: computed(() => list.isLoading() && list.hasValue()),
    failed: computed(() => list.status() === 'error'),
    /** The message of the back end, if it has refused the list: what the page is about may be deleted. */
    refusal: computed(() => {
      const failure = list.error();
      return failure instanceof Refusal ? failure.message || 'Something went wrong' : undefined;
    }),
    reload,
    /** Removes all rows at once and loads the list again, for rows that are wrong by now. */
    renew,
    reloadChanged,
    /** Reloads the list after a change, also if that got no answer: then only the list shows whether it was carried out. */
    reloadAfter: <Result>(change: Promise<Result>) => change.finally(reloadChanged),
    /** Adds a row at the end. If the list is not loaded yet, it is loaded instead, and has the row already. */
    add: (row: Row) => {
      if (list.hasValue()) list.set([...list.value(), row]);
      else renew();
    },
    set: (rows: Row[]) => list.set(rows),
    change: (change: (row: Row) => Row) => list.set(rows().map(change)),
    remove: (isGone: (row: Row) => boolean) => list.set(rows().filter((row) => !isGone(row))),
    /** Removes rows before the back end has answered. */
    removeAhead: (isGone: (row: Row) => boolean, removal: Promise<unknown>) =>
      changeAhead((rows) => rows.filter((row) => !isGone(row)), removal),
    changeAhead,
  };
}

/** For a list that is a single record: `this.api.GetWallet(id).pipe(oneRow())`. */
export function oneRow<Data>(): OperatorFunction<Reply<Data | null>, Reply<Data[]>> {
  return map((reply) => ({ ...reply, data: reply.status === 'success' && reply.data ? [reply.data] : [] }));
}

/**
 * For a page that is about the one thing in the list. If the back end refuses that, `failed` is false, since another try would
 * not help.
 */
export function orGone<List extends Pick<ReturnType<typeof loadedList>, 'failed' | 'refusal'>>(list: List): List {
  return { ...list, failed: computed(() => list.failed() && !list.refusal()) };
}
