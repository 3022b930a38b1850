import { computed, DestroyRef, effect, inject, isSignal, signal, untracked } from '@angular/core';
import { identity, Observable, Observer, of, Subscription, switchMap } from 'rxjs';

import { noneIfRefused, unlessRefused } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { A_WHILE, afterAWhile } from '../app-returns';
import { whenOnline } from '../when-online';

export type Key = string | number;

/** The most pages that are loaded to find out what a member has missed. If that is not enough, the list begins at its top. */
const MOST_MISSED = 5;

/** Milliseconds. After a longer absence, members don't look for the place where they were: the list begins at its top. */
const AN_HOUR = 3_600_000;

/**
 * An option for the signal that a list depends on: `signal(all, eachChoice)`. The list is then loaded again even if the same chip
 * is tapped twice.
 */
export const eachChoice = { equal: () => false };

interface Options<Row> {
  readonly firstPage?: number;
  /** These rows are shown until the first page is loaded. */
  readonly known?: readonly Row[];
  /** Identifies a row. If a row comes again, it keeps its place and gets the new data. Rows without a key are always added. */
  readonly key?: (row: Row) => Key | undefined;
  /**
   * Whether `update()` may use a row to compare new pages with the list. False for sections, which always have the same place.
   */
  readonly meets?: (row: Row) => boolean;
  /** Whether a row ends by itself, such as a session on air. `update()` removes it when the back end doesn't list it any more. */
  readonly passes?: (row: Row) => boolean;
}

export type PagedList<Row> = ReturnType<typeof pagedList<Row, unknown>>;

/** What `app-endless-list` needs of a paged list. */
export type ShownList<Row> = Omit<PagedList<Row>, 'change' | 'leftOut' | 'remove'>;

/**
 * The result of `update()`: the first pages as they are now, and the older rows that stay below them. `below` is undefined if the
 * two have no row in common.
 */
interface Renewed<Row> {
  /** The last page that was loaded. */
  readonly page: number;
  readonly top: Row[];
  readonly below?: Row[] | undefined;
}

/**
 * A list that is loaded page by page, for `app-endless-list` and `app-list-state`.
 * - Like a `loadedList`, it is loaded at once, and again when the value changes that it `dependsOn`.
 * - `more()` loads the next page, until one is empty or refused.
 * - Only one request runs at a time. A newer one replaces it, and its reply is dropped.
 * - After a failure nothing changes, and the same page is requested again.
 * - If the back end refuses, the rows stay.
 */
export function pagedList<Row, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value, page: number) => Observable<Reply<Row[] | null>>,
  { firstPage = 1, known = [], key = () => undefined, meets = () => true, passes = () => false }: Options<Row> = {},
) {
  const rows = signal(known);
  const state = signal<'idle' | 'loading' | 'failed'>('loading');
  let value: Value | undefined;
  /**
   * The page that `more()` loads next. It has a fraction after rows were removed, since later ones have moved up: 2.9 loads page
   * 2. Infinity at the end of the list.
   */
  let next = firstPage;
  /** The highest page that was loaded. */
  let last = firstPage;
  /** The number of rows in a full page. */
  let pageSize = 1;
  /** What was removed while a request is running. Its reply may still have these rows. */
  let removed: ((row: Row) => boolean)[] = [];
  const isThere = (row: Row) => !removed.some((isGone) => isGone(row));
  let running: Subscription | undefined;
  /** When the first page was loaded last, in milliseconds. */
  let cameAt = 0;
  /** For how many milliseconds the member was away. Undefined unless new rows at the top have still to be loaded. */
  let away: number | undefined;
  /** Set by `refresh()`: if the back end refuses the first page, the list becomes empty. */
  let isDoubtful = false;
  /** Whether the first page of the latest choice is loaded. Until then, the rows are those of the choice before, or `known`. */
  let hasTop = false;
  /** Whether further pages and updates can be added to the rows. */
  const canGrow = () => hasTop && rows().length > 0;
  const replaced = signal(0);
  const destroyRef = inject(DestroyRef);
  destroyRef.onDestroy(() => running?.unsubscribe());

  /** Resolves when the reply is there, or when another request has replaced this one. */
  const run = <Answer>(request: (value: Value) => Observable<Answer>, observer: Partial<Observer<Answer>>) =>
    new Promise<void>((done) => {
      if (value === undefined || destroyRef.destroyed) return done();
      running?.unsubscribe();
      removed = [];
      running = request(value).subscribe(observer);
      running.add(done);
    });

  const take = (page: number, found: Row[], isAnew: boolean) => {
    if (isAnew) {
      rows.set([]);
      last = firstPage - 1;
      cameAt = Date.now();
      away = undefined;
      isDoubtful = false;
      hasTop = true;
    }
    // If a page is loaded a second time, its rows without a key are in the list already.
    const added = found.filter((row) => isThere(row) && (page > last || key(row) !== undefined));
    rows.update((shown) => merged(shown, added, key));
    last = Math.max(last, page);
    // If rows were removed during the request, later ones may have moved up into this page. So it is loaded again.
    next = removed.length ? Math.min(next, page) : found.length ? page + 1 : Infinity;
    state.set('idle');
  };
  const ask = (page: number, isAnew = false) =>
    run(
      (wanted) => {
        state.set('loading');
        return load(wanted, page).pipe(isAnew && isDoubtful ? noneIfRefused() : identity);
      },
      {
        next: ({ status, data }) => {
          if (status === 'success') {
            const found = data ?? [];
            pageSize = Math.max(found.length, isAnew ? 1 : pageSize);
            take(page, found, isAnew);
          } else {
            // If rows stay in the list, a refused first page doesn't mean that there are no further pages.
            if (isAnew ? !canGrow() : page === Math.floor(next)) next = Infinity;
            state.set('idle');
          }
        },
        error: () => {
          if (page === firstPage) away ??= 0;
          state.set(next === Infinity ? 'idle' : 'failed');
        },
      },
    );
  const reload = () => ask(firstPage, true);
  const refresh = () => {
    isDoubtful = true;
    return reload();
  };
  const more = async (): Promise<void> => {
    if (state() === 'loading' || next === Infinity) return;
    if (!canGrow()) return reload();
    await ask(Math.floor(next));
    // The member was waiting for this page, so new rows at the top are only loaded now.
    if (away !== undefined) void update();
  };
  const renew = () => {
    rows.set([]);
    next = firstPage;
    return reload();
  };
  const replace = async (load = refresh) => {
    next = firstPage;
    hasTop = false;
    await load();
    replaced.update((times) => times + 1);
  };

  /** Without keys, new rows can't be told from those in the list. */
  const hasKeys = () => rows().some((row) => key(row) !== undefined);
  /** Loads the first page. If the rows are to stay, it goes on until a page has a row that is in the list already. */
  const loadTop = (wanted: Value, stays: boolean, page = firstPage, above: Row[] = []): Observable<Renewed<Row>> =>
    load(wanted, page).pipe(
      page === firstPage ? unlessRefused() : noneIfRefused(),
      switchMap(({ data }) => {
        const top = merged(above, data ?? [], key);
        const below = stays ? rowsBelow(top, rows(), { key, meets }) : undefined;
        // If a row that `passes` is missing, it may only have moved further down. So the next page is loaded before it is
        // removed.
        const isMet = below && !(page < last && below.some(passes));
        const isEnd = !stays || top.length === above.length || page - firstPage >= MOST_MISSED;
        if (!isMet && !isEnd) return loadTop(wanted, stays, page + 1, top);
        return of({ page, top, below });
      }),
    );
  /** The back end lists fewer rows than before, so later ones have moved up, maybe also into a page that is being loaded. */
  const leftOut = (count: number, isGone: (row: Row) => boolean = () => false) => {
    next = Math.max(next - count / pageSize, firstPage);
    removed.push(isGone);
  };
  const remove = (isGone: (row: Row) => boolean) => {
    const left = rows().filter((row) => !isGone(row));
    leftOut(rows().length - left.length, isGone);
    rows.set(left);
  };
  /** The page that comes after all rows of the list. */
  const pageBelow = () => firstPage + rows().length / pageSize;
  const update = (time = 0): Promise<void> => {
    away = time;
    if (state() === 'loading') return Promise.resolve();
    if (!canGrow()) return reload();
    return run((wanted) => loadTop(wanted, time < AN_HOUR && hasKeys()), {
      next: ({ page, top, below }) => {
        if (below) {
          // If rows were removed before, `next` may be a page inside the list, whose rows are not complete. Then it must stay
          // there.
          const isWhole = next >= pageBelow();
          rows.set([...top.filter(isThere), ...below.filter((row) => !passes(row))]);
          if (next < Infinity) next = isWhole ? pageBelow() : Math.min(next, pageBelow());
          cameAt = Date.now();
          away = undefined;
        } else {
          if (hasKeys()) replaced.update((times) => times + 1);
          take(page, top, true);
        }
      },
      error: () => undefined,
    });
  };

  // For a function, only a new value counts. A signal decides by itself what counts as new: see `eachChoice`.
  const wanted = isSignal(dependsOn) ? dependsOn : computed(dependsOn);
  let hasBegun = false;
  effect(() => {
    value = wanted();
    if (value === undefined) return;
    // The first time, `reload` keeps the `known` rows until the reply is there.
    untracked(() => void (hasBegun ? renew() : reload()));
    hasBegun = true;
  });
  whenOnline(() => {
    if (state() === 'failed') void more();
    else if (away !== undefined && running?.closed) void update(away);
  });
  // This may run twice: when the member comes back, and when the phone finds its network. The second time, nothing is loaded
  // again.
  afterAWhile((time) => Date.now() - cameAt >= A_WHILE && update(time));

  return {
    rows: rows.asReadonly(),
    keyOf: (row: Row, index: number): Key => key(row) ?? `at ${index}`,
    isLoading: computed(() => state() === 'loading' && !rows().length),
    isLoadingMore: computed(() => state() === 'loading' && !!rows().length),
    failed: computed(() => state() === 'failed' && !rows().length),
    /** Whether a later page has failed. `more()` requests it again. */
    stopped: computed(() => state() === 'failed' && !!rows().length),
    more,
    /** Loads the first page. The rows stay until the reply is there, and also if it fails or is refused. */
    reload,
    /** Like `reload`, but if the back end refuses, the list becomes empty. */
    refresh,
    /** For another choice, such as a filter: loads the first page, and scrolls to the top. */
    replace,
    /** Removes all rows at once and loads the first page, for rows that are wrong by now. */
    renew,
    /**
     * For a member who comes back: adds new rows above the others, which stay. The member sees no spinner, and nothing if it
     * fails. After an hour, the list begins at its top.
     */
    update,
    /** How often all rows were replaced. At each change, the page scrolls to the top. */
    replaced: replaced.asReadonly(),
    change: (change: (row: Row) => Row) => rows.update((shown) => shown.map(change)),
    remove,
    /**
     * Tells the list that the back end doesn't list some rows any more, although they stay in sight. Otherwise the next page
     * would skip as many.
     */
    leftOut,
  };
}

/**
 * The rows of `shown` that come after `top`, which are the first pages as they are now. Undefined if the two have no row in
 * common.
 */
function rowsBelow<Row>(
  top: Row[],
  shown: readonly Row[],
  { key, meets }: Required<Pick<Options<Row>, 'key' | 'meets'>>,
): Row[] | undefined {
  const keys = new Set(top.map(key));
  keys.delete(undefined);
  const places = new Map(shown.map((row, at) => [meets(row) ? key(row) : undefined, at]));
  places.delete(undefined);
  // The two lists are joined at the last two rows that they have in common. A single one is not enough, since it may have moved
  // up from far below.
  const common = top.flatMap((row) => places.get(key(row)) ?? []).slice(-2);
  const [first = -1] = places.values();
  if (common.length < 2 && common[0] !== first) return undefined;
  const last = Math.min(...common);
  // Sections and rows without a key are in the new pages again, so the old ones are removed.
  const stays = (row: Row, at: number) => at >= top.length || (key(row) !== undefined && meets(row));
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
