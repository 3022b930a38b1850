import { computed, DestroyRef, inject, signal } from '@angular/core';
import { Observable, Subscription } from 'rxjs';

import { Reply } from '../models/reply.model';
import { unlessRefused } from './accepted';

type Key = string | number;

interface Options<Row> {
  readonly firstPage?: number;
  /** Tells rows apart. A row that comes once more keeps its place and takes the new data; one without a key always counts. */
  readonly key?: (row: Row) => Key | undefined;
}

export type PagedList<Row> = ReturnType<typeof pagedList<Row>>;

/**
 * A list that comes page by page, as `app-feed` and `app-list-state` take it. `reload()` asks for the first page, whose
 * rows replace all others, `more()` for the next one, until a page is empty. One request at a time: a reply that a reload
 * has overtaken is dropped, and a page that has failed or was refused is asked for again. Where a refusal means that there
 * is nothing, `load` makes it an empty page.
 */
export function pagedList<Row>(
  load: (page: number) => Observable<Reply<Row[] | null>>,
  { firstPage = 1, key = () => undefined }: Options<Row> = {},
) {
  const rows = signal<readonly Row[]>([]);
  const state = signal<'idle' | 'loading' | 'failed' | 'complete'>('loading');
  let page = firstPage;
  let running: Subscription | undefined;
  inject(DestroyRef).onDestroy(() => running?.unsubscribe());

  const take = (found: Row[]) => {
    rows.update((shown) => (page === firstPage ? merged([], found, key) : merged(shown, found, key)));
    page++;
    state.set(found.length ? 'idle' : 'complete');
  };
  /** Resolves when the reply has come, and also when a reload takes its place. */
  const ask = () =>
    new Promise<void>((done) => {
      running?.unsubscribe();
      state.set('loading');
      running = load(page)
        .pipe(unlessRefused())
        .subscribe({ next: ({ data }) => take(data ?? []), error: () => state.set('failed') });
      running.add(done);
    });

  return {
    rows: rows.asReadonly(),
    keyOf: (row: Row, index: number): Key => key(row) ?? `at ${index}`,
    isLoading: computed(() => state() === 'loading' && !rows().length),
    isLoadingMore: computed(() => state() === 'loading' && !!rows().length),
    failed: computed(() => state() === 'failed' && !rows().length),
    /** A later page has failed: `more()` asks for it again. */
    stopped: computed(() => state() === 'failed' && !!rows().length),
    more: () => (state() === 'loading' || state() === 'complete' ? Promise.resolve() : ask()),
    reload: () => {
      page = firstPage;
      return ask();
    },
    /** Shows placeholders until the first page is there again. */
    restart: () => {
      rows.set([]);
      page = firstPage;
      return ask();
    },
    change: (change: (row: Row) => Row) => rows.update((shown) => shown.map(change)),
    remove: (isGone: (row: Row) => boolean) => rows.update((shown) => shown.filter((row) => !isGone(row))),
  };
}

function merged<Row>(shown: readonly Row[], found: Row[], key: (row: Row) => Key | undefined): Row[] {
  const rows = [...shown];
  const places = new Map(shown.map((row, at) => [key(row), at]));
  for (const row of found) {
    const name = key(row);
    const place = name === undefined ? undefined : places.get(name);
    if (place === undefined) places.set(name, rows.push(row) - 1);
    else rows[place] = row;
  }
  return rows;
}
