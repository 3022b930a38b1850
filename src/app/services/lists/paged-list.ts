import { computed, DestroyRef, effect, inject, isSignal, signal, untracked } from '@angular/core';
import { identity, Observable, Observer, of, Subscription, switchMap } from 'rxjs';

import { noneIfRefused, unlessRefused } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { A_WHILE, afterAWhile } from '../app-returns';
import { whenOnline } from '../when-online';

export type Key = string | number;

/** Pages that are loaded at most to find out what a member has missed. Who was away for longer begins at the top. */
const MOST_MISSED = 5;

/** Milliseconds. Who was away for longer doesn't look for the place any more where they were: the list begins at its top. */
const AN_HOUR = 3_600_000;

/** For a signal that a list depends on: `signal(all, eachChoice)` loads it anew also when the same chip is tapped again. */
export const eachChoice = { equal: () => false };

interface Options<Row> {
  readonly firstPage?: number;
  /** What shows until the first page is there. */
  readonly known?: readonly Row[];
  /** Tells rows apart. A row that comes once more keeps its place and takes the new data; one without a key always counts. */
  readonly key?: (row: Row) => Key | undefined;
  /** `update()` compares new pages with what shows by these rows only. Sections with a fixed place must not count. */
  readonly meets?: (row: Row) => boolean;
  /** Rows that end by themselves, as sessions on air do: `update()` drops them when the back end lists them no more. */
  readonly passes?: (row: Row) => boolean;
}

export type PagedList<Row> = ReturnType<typeof pagedList<Row, unknown>>;

/** What `app-endless-list` needs of a paged list. */
export type ShownList<Row> = Omit<PagedList<Row>, 'change' | 'leftOut' | 'remove'>;

/** The answer to `update()`: the new first pages, and what stays below them: undefined when the two have nothing in common. */
interface Renewed<Row> {
  /** The last page that was asked for. */
  readonly page: number;
  readonly top: Row[];
  readonly below?: Row[] | undefined;
}

/**
 * A list that comes page by page, as `app-endless-list` and `app-list-state` take it. Like a `loadedList`, it begins by itself, and
 * anew when the value changes that it `dependsOn`; `more()` asks for the next page, until one is empty. One request at a time: a
 * reply that another request has overtaken is dropped. A failure changes nothing: the same is asked for again. A refused page means
 * that there are no more, and what shows stays, at first nothing.
 */
export function pagedList<Row, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value, page: number) => Observable<Reply<Row[] | null>>,
  { firstPage = 1, known = [], key = () => undefined, meets = () => true, passes = () => false }: Options<Row> = {},
) {
  const rows = signal(known);
  const state = signal<'idle' | 'loading' | 'failed'>('loading');
  let value: Value | undefined;
  /** The page that `more()` asks for. Less by a fraction after rows have moved up: 2.9 asks for page 2. Infinity at the end. */
  let next = firstPage;
  /** The furthest page that has come. */
  let last = firstPage;
  /** The rows of a whole page. */
  let pageSize = 1;
  /** What was removed while a request is on its way: its reply may still have it. */
  let removed: ((row: Row) => boolean)[] = [];
  const isThere = (row: Row) => !removed.some((isGone) => isGone(row));
  let running: Subscription | undefined;
  /** When the first page has come last, in milliseconds. */
  let cameAt = 0;
  /** Set while new rows at the top are still to be asked for: for how many milliseconds the member was away. */
  let away: number | undefined;
  /** Set by `refresh()`: if the back end refuses the first page, the list becomes empty. */
  let isDoubtful = false;
  /** The first page of the latest choice has come. Until then, what shows belongs to the choice before, or was `known`. */
  let hasTop = false;
  /** There are rows that further pages and updates can be added to. */
  const canGrow = () => hasTop && rows().length > 0;
  const replaced = signal(0);
  const destroyRef = inject(DestroyRef);
  destroyRef.onDestroy(() => running?.unsubscribe());

  /** Resolves when the reply has come, and also when another request takes its place. */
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
    // When a page comes a second time, its rows without a key are on the screen already.
    const added = found.filter((row) => isThere(row) && (page > last || key(row) !== undefined));
    rows.update((shown) => merged(shown, added, key));
    last = Math.max(last, page);
    // Rows were removed while this page was on its way. Others may have moved up into it: it is loaded once more.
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
            // Where rows stay in sight, a refused first page says nothing about those that follow on them.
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
    // New rows at the top come only now: the member has waited for the next page. Without a time, the list keeps its place.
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

  /** Without keys, new rows can't be told from those that show. */
  const hasKeys = () => rows().some((row) => key(row) !== undefined);
  /** Loads the first page and, if what shows is to stay, the next ones until one of them has a row that shows already. */
  const loadTop = (wanted: Value, stays: boolean, page = firstPage, above: Row[] = []): Observable<Renewed<Row>> =>
    load(wanted, page).pipe(
      page === firstPage ? unlessRefused() : noneIfRefused(),
      switchMap(({ data }) => {
        const top = merged(above, data ?? [], key);
        const below = stays ? rowsBelow(top, rows(), { key, meets }) : undefined;
        // A row that `passes` and is missing here may only have moved further down: look there before it is dropped.
        const isMet = below && !(page < last && below.some(passes));
        const isEnd = !stays || top.length === above.length || page - firstPage >= MOST_MISSED;
        if (!isMet && !isEnd) return loadTop(wanted, stays, page + 1, top);
        return of({ page, top, below });
      }),
    );
  /** The back end lists so many rows less: others have moved up, maybe also into a page that is on its way. */
  const leftOut = (count: number, isGone: (row: Row) => boolean = () => false) => {
    next = Math.max(next - count / pageSize, firstPage);
    removed.push(isGone);
  };
  const remove = (isGone: (row: Row) => boolean) => {
    const left = rows().filter((row) => !isGone(row));
    leftOut(rows().length - left.length, isGone);
    rows.set(left);
  };
  /** The page that follows on what shows. */
  const pageBelow = () => firstPage + rows().length / pageSize;
  const update = (time = 0): Promise<void> => {
    away = time;
    if (state() === 'loading') return Promise.resolve();
    if (!canGrow()) return reload();
    return run((wanted) => loadTop(wanted, time < AN_HOUR && hasKeys()), {
      next: ({ page, top, below }) => {
        if (below) {
          // After a removal, `next` lies before the end of what shows: rows in between are still to be loaded.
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

  // A plain function counts only when its answer changes. A signal decides that by itself: see `eachChoice`.
  const wanted = isSignal(dependsOn) ? dependsOn : computed(dependsOn);
  let hasBegun = false;
  effect(() => {
    value = wanted();
    if (value === undefined) return;
    // At first, `reload`: what is `known` shows until the reply.
    untracked(() => void (hasBegun ? renew() : reload()));
    hasBegun = true;
  });
  whenOnline(() => {
    if (state() === 'failed') void more();
    else if (away !== undefined && running?.closed) void update(away);
  });
  // It runs twice: at the return, and when the phone finds its network. What came the first time is not asked for again.
  afterAWhile((time) => Date.now() - cameAt >= A_WHILE && update(time));

  return {
    rows: rows.asReadonly(),
    keyOf: (row: Row, index: number): Key => key(row) ?? `at ${index}`,
    isLoading: computed(() => state() === 'loading' && !rows().length),
    isLoadingMore: computed(() => state() === 'loading' && !!rows().length),
    failed: computed(() => state() === 'failed' && !rows().length),
    /** A later page has failed: `more()` asks for it again. */
    stopped: computed(() => state() === 'failed' && !!rows().length),
    more,
    /** From the first page on. What is there stays in sight until the reply has come, and for good when it fails. */
    reload,
    /** The same, unless the back end refuses: then there is nothing. */
    refresh,
    /** For another choice: the list then begins at its top. When it fails, the next try is for that choice, too. */
    replace,
    /** For what is not true any more: it goes at once, and placeholders show. */
    renew,
    /**
     * For a member who comes back: puts new rows above those that show, which stay. It works unseen, also when it fails or is
     * refused. After an hour, the list begins at its top.
     */
    update,
    /** Counts how often all rows were replaced: the page then scrolls to the top. */
    replaced: replaced.asReadonly(),
    change: (change: (row: Row) => Row) => rows.update((shown) => shown.map(change)),
    remove,
    /** For rows that stay in sight though the back end lists them no more: without their number, the next page would skip as many. */
    leftOut,
  };
}

/** The rows of `shown` that follow on `top`, the first pages as they are now. Undefined when the two have nothing in common. */
function rowsBelow<Row>(
  top: Row[],
  shown: readonly Row[],
  { key, meets }: Required<Pick<Options<Row>, 'key' | 'meets'>>,
): Row[] | undefined {
  const keys = new Set(top.map(key));
  keys.delete(undefined);
  const places = new Map(shown.map((row, at) => [meets(row) ? key(row) : undefined, at]));
  places.delete(undefined);
  // They meet where the last two rows of `top` stand that show already: one alone may have risen from far below.
  const common = top.flatMap((row) => places.get(key(row)) ?? []).slice(-2);
  const [first = -1] = places.values();
  if (common.length < 2 && common[0] !== first) return undefined;
  const last = Math.min(...common);
  // Sections and rows without a key come again with the pages above: their old ones go.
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
