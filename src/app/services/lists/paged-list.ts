import { computed, DestroyRef, inject, signal } from '@angular/core';
import { Observable, of, Subscription, switchMap } from 'rxjs';

import { noneIfRefused, Refusal, unlessRefused } from '../../helpers/accepted';
import { afterAWhile } from '../../helpers/pages/after-a-while';
import { Reply } from '../../models/reply.model';
import { whenOnline } from '../when-online';

type Key = string | number;

/** Pages that are loaded at most to find out what a member has missed. Who was away for longer begins at the top. */
const MOST_MISSED = 5;

interface Options<Row> {
  readonly firstPage?: number;
  /** What shows until the first page is there. */
  readonly known?: readonly Row[];
  /** Tells rows apart. A row that comes once more keeps its place and takes the new data; one without a key always counts. */
  readonly key?: (row: Row) => Key | undefined;
  /** By these rows, what has come since meets what shows already: unless given, by all that have a key. */
  readonly meets?: (row: Row) => boolean;
  /** A refused first page means that there is nothing, too. Without it, that counts as a failure. */
  readonly noneIfRefused?: boolean;
}

export type PagedList<Row> = ReturnType<typeof pagedList<Row>>;

/** What a page needs to show one. */
export type ShownList<Row> = Omit<PagedList<Row>, 'change' | 'remove'>;

/**
 * A list that comes page by page, as `app-endless-list` and `app-list-state` take it. `reload()` asks for the first page, whose
 * rows replace all others, `more()` for the next one, until a page is empty. One request at a time: a reply that a reload
 * has overtaken is dropped, and a page that has failed is asked for again. A refused one means that there are no more, and
 * what shows stays.
 */
export function pagedList<Row>(
  load: (page: number) => Observable<Reply<Row[] | null>>,
  {
    firstPage = 1,
    known = [],
    key = () => undefined,
    meets = () => true,
    noneIfRefused: isNone = false,
  }: Options<Row> = {},
) {
  const rows = signal(known);
  const state = signal<'idle' | 'loading' | 'failed' | 'complete'>('loading');
  /** The one that `more()` asks for. */
  let next = firstPage;
  let pageSize = known.length;
  /** Rows that have gone: as many others have moved up from the next page. */
  let gone = 0;
  /** What has gone while a page was on its way, which may still have it. */
  let goneMeanwhile: ((row: Row) => boolean)[] = [];
  const isThere = (row: Row) => !goneMeanwhile.some((isGone) => isGone(row));
  let running: Subscription | undefined;
  const replaced = signal(0);
  inject(DestroyRef).onDestroy(() => running?.unsubscribe());
  whenOnline(() => state() === 'failed' && more());

  const take = (page: number, found: Row[]) => {
    // Of a page that comes once more, all rows without a key are there.
    const isNew = page === firstPage || page >= next;
    const left = found.filter((row) => (isNew || key(row) !== undefined) && isThere(row));
    rows.update((shown) => merged(page === firstPage ? [] : shown, left, key));
    next = found.length ? page + 1 : page;
    if (page === firstPage) pageSize = found.length;
    state.set(found.length ? 'idle' : 'complete');
  };
  const fail = (page: number, failure: unknown) => {
    if (!(failure instanceof Refusal) || (page === firstPage && !isNone)) state.set('failed');
    else state.set(page < next ? 'idle' : 'complete');
  };
  /** Resolves when the reply has come, and also when a reload takes its place. */
  const ask = (page: number) =>
    new Promise<void>((done) => {
      running?.unsubscribe();
      state.set('loading');
      goneMeanwhile = [];
      const goneBefore = gone;
      const answered = ({ data }: Reply<Row[] | null>) => {
        take(page, data ?? []);
        gone -= goneBefore;
      };
      running = load(page)
        .pipe(unlessRefused())
        .subscribe({ next: answered, error: (failure) => fail(page, failure) });
      running.add(done);
    });

  const more = () => {
    if (state() === 'loading' || state() === 'complete') return Promise.resolve();
    return ask(gone ? Math.max(next - Math.ceil(gone / pageSize), firstPage) : next);
  };
  /** Else nothing tells what is new. */
  const hasKeys = () => rows().some((row) => key(row) !== undefined);
  /** The first page and as many others as have come since: up to one that meets what shows, if any does. */
  const loadTop = (page = firstPage, above: Row[] = []): Observable<{ page: number; top: Row[]; below?: Row[] }> =>
    load(page).pipe(
      page === firstPage ? unlessRefused() : noneIfRefused(),
      switchMap(({ data }) => {
        const top = merged(above, data ?? [], key).filter(isThere);
        const below = rowsBelow(top, rows(), (page - firstPage + 1) * pageSize, { key, meets });
        const isEnough = below ?? (!hasKeys() || top.length === above.length || page - firstPage >= MOST_MISSED);
        return isEnough ? of({ page, top, below }) : loadTop(page + 1, top);
      }),
    );
  /** Pages that come anew while the member is elsewhere in the list: nothing shows that they are asked for, or have failed. */
  const renewTop = () => {
    if (!rows().length) return ask(firstPage);
    if (state() === 'loading') return Promise.resolve();
    goneMeanwhile = [];
    return new Promise<void>((done) => {
      running = loadTop().subscribe({
        next: ({ page, top, below }) => {
          if (below) {
            next += page - firstPage;
          } else {
            next = page + 1;
            state.set(top.length ? 'idle' : 'complete');
            if (hasKeys()) replaced.update((times) => times + 1);
          }
          rows.set([...top, ...(below ?? [])]);
        },
        error: () => undefined,
      });
      running.add(done);
    });
  };

  afterAWhile(renewTop);

  return {
    rows: rows.asReadonly(),
    keyOf: (row: Row, index: number): Key => key(row) ?? `at ${index}`,
    isLoading: computed(() => state() === 'loading' && !rows().length),
    isLoadingMore: computed(() => state() === 'loading' && !!rows().length),
    failed: computed(() => state() === 'failed' && !rows().length),
    /** A later page has failed: `more()` asks for it again. */
    stopped: computed(() => state() === 'failed' && !!rows().length),
    more,
    /** What is there stays in sight until the reply has come, and for good when it fails. */
    reload: () => ask(firstPage),
    /** Like `reload()`, after another choice: what still shows is not of it, and nothing is added to that. */
    replace: () => {
      next = firstPage;
      return ask(firstPage);
    },
    /** Asks anew for the last page that is there, into which rows move up when others go. All others keep their place. */
    renew: () => ask(Math.max(next - 1, firstPage)),
    /** For a member who comes back: what has come since stands above all that is there, which stays. */
    renewTop,
    /** How often that has found nothing in common: then the list begins at its top. */
    replaced: replaced.asReadonly(),
    /** Shows placeholders until the first page is there again. */
    restart: () => {
      rows.set([]);
      next = firstPage;
      return ask(firstPage);
    },
    change: (change: (row: Row) => Row) => rows.update((shown) => shown.map(change)),
    remove: (isGone: (row: Row) => boolean) => {
      const left = rows().filter((row) => !isGone(row));
      gone += rows().length - left.length;
      goneMeanwhile.push(isGone);
      rows.set(left);
    },
  };
}

/** The same list as a grid with so many columns: each row is a line of it. */
export function inLines<Row>(list: PagedList<Row>, columns: number): ShownList<readonly Row[]> {
  const rows = computed(() => {
    const all = list.rows();
    return Array.from({ length: Math.ceil(all.length / columns) }, (_, at) =>
      all.slice(at * columns, (at + 1) * columns),
    );
  });
  const keyOf = ([first]: readonly Row[], at: number) => (first === undefined ? at : list.keyOf(first, at));
  return { ...list, rows, keyOf };
}

/**
 * What follows on the first pages, which have come anew with so many rows. Theirs may have moved down since. Undefined when the
 * two have nothing in common.
 */
function rowsBelow<Row>(
  top: Row[],
  shown: readonly Row[],
  renewed: number,
  { key, meets }: Required<Pick<Options<Row>, 'key' | 'meets'>>,
): Row[] | undefined {
  const keys = new Set(top.map(key));
  keys.delete(undefined);
  const last = shown.map((row) => keys.has(key(row)) && meets(row)).lastIndexOf(true);
  if (last < 0) return undefined;
  // What has no place of its own stands on the pages above anew.
  const stays = (row: Row, at: number) => at >= renewed || (key(row) !== undefined && meets(row));
  return shown.filter((row, at) => at > last && !keys.has(key(row)) && stays(row, at));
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
