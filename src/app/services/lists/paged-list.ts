import { computed, DestroyRef, effect, inject, isSignal, signal, untracked } from '@angular/core';
import { map, Observable, Observer, of, Subscription, switchMap } from 'rxjs';

import { noneIfRefused, Refusal, unlessRefused } from '../../helpers/accepted';
import { A_WHILE, afterAWhile } from '../app-returns';
import { Reply } from '../../models/reply.model';
import { whenOnline } from '../when-online';

type Key = string | number;

/** Pages that are loaded at most to find out what a member has missed. Who was away for longer begins at the top. */
const MOST_MISSED = 5;

/** Milliseconds after which nobody looks for the place any more where they were. */
const HOURS = 3_600_000;

/** Of a signal with what a list depends on: the member begins anew by choosing, also the same again. */
export const eachChoice = { equal: () => false };

interface Options<Row> {
  readonly firstPage?: number;
  /** What shows until the first page is there. */
  readonly known?: readonly Row[];
  /** Tells rows apart. A row that comes once more keeps its place and takes the new data; one without a key always counts. */
  readonly key?: (row: Row) => Key | undefined;
  /** By these rows, what has come since meets what shows already: unless given, by all that have a key. */
  readonly meets?: (row: Row) => boolean;
  /** These are only there as long as the back end lists them. */
  readonly passes?: (row: Row) => boolean;
  /** A refused first page changes nothing, too: at first, there is nothing then. Without it, that counts as a failure. */
  readonly keptIfRefused?: boolean;
}

export type PagedList<Row> = ReturnType<typeof pagedList<Row, unknown>>;

/** What a page needs to show one. */
export type ShownList<Row> = Omit<PagedList<Row>, 'change' | 'remove'>;

/** What has come since, and what shows already below it: undefined when the two have nothing in common. */
interface Renewed<Row> {
  /** The last page that was asked for. */
  readonly page: number;
  readonly top: Row[];
  readonly below?: Row[] | undefined;
  /** By so many pages everything has moved down. */
  readonly missed?: number | undefined;
}

/**
 * A list that comes page by page, as `app-endless-list` and `app-list-state` take it. Like a `loadedList`, it begins by itself, and
 * anew when the value changes that it `dependsOn`; `more()` asks for the next page, until one is empty. One request at a time: a
 * reply that another request has overtaken is dropped, and a page that has failed is asked for again. A refused one means that
 * there are no more, and what shows stays.
 */
export function pagedList<Row, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value, page: number) => Observable<Reply<Row[] | null>>,
  {
    firstPage = 1,
    known = [],
    key = () => undefined,
    meets = () => true,
    passes = () => false,
    keptIfRefused = false,
  }: Options<Row> = {},
) {
  const rows = signal(known);
  const state = signal<'idle' | 'loading' | 'failed' | 'complete'>('loading');
  let value: Value | undefined;
  /** The page that is on its way, or was last. */
  let asked = firstPage;
  /** The one that `more()` asks for. */
  let next = firstPage;
  let pageSize = known.length;
  /** Rows that have gone: as many others have moved up from the next page. */
  let gone = 0;
  /** What has gone while a page was on its way, which may still have it. */
  let goneMeanwhile: ((row: Row) => boolean)[] = [];
  const isThere = (row: Row) => !goneMeanwhile.some((isGone) => isGone(row));
  let running: Subscription | undefined;
  /** When its top has come, in milliseconds. */
  let cameAt = 0;
  /** What has come since is on its way, and nothing shows that. */
  let updating: Promise<void> | undefined;
  const replaced = signal(0);
  const destroyRef = inject(DestroyRef);
  destroyRef.onDestroy(() => running?.unsubscribe());

  /** Resolves when the reply has come, and also when another request takes its place. */
  const run = <Answer>(request: (value: Value) => Observable<Answer>, observer: Partial<Observer<Answer>>) =>
    new Promise<void>((done) => {
      running?.unsubscribe();
      goneMeanwhile = [];
      if (value === undefined) return done();
      running = request(value).subscribe(observer);
      running.add(done);
    });

  const take = (found: Row[]) => {
    // Of a page that comes once more, all rows without a key are there.
    const isNew = asked === firstPage || asked >= next;
    const left = found.filter((row) => (isNew || key(row) !== undefined) && isThere(row));
    rows.update((shown) => merged(asked === firstPage ? [] : shown, left, key));
    next = found.length ? asked + 1 : asked;
    if (asked === firstPage) {
      pageSize = found.length;
      cameAt = Date.now();
    }
    state.set(found.length ? 'idle' : 'complete');
  };
  const fail = (failure: unknown) => {
    const isEnd = failure instanceof Refusal && (asked > firstPage || keptIfRefused);
    if (isEnd) {
      state.set(asked < next ? 'idle' : 'complete');
    } else {
      next = asked;
      state.set('failed');
    }
  };
  const ask = (page: number) => {
    state.set('loading');
    asked = page;
    const goneBefore = gone;
    return run((wanted) => load(wanted, page).pipe(unlessRefused()), {
      next: ({ data }) => {
        take(data ?? []);
        gone -= goneBefore;
      },
      error: fail,
    });
  };
  const more = (): Promise<void> => {
    if (destroyRef.destroyed || state() === 'loading' || state() === 'complete') return Promise.resolve();
    if (updating) return updating.then(more);
    return ask(gone ? Math.max(next - Math.ceil(gone / pageSize), firstPage) : next);
  };
  const reload = () => ask(firstPage);
  const renew = () => {
    rows.set([]);
    next = firstPage;
    return reload();
  };

  /** Else nothing tells what is new. */
  const hasKeys = () => rows().some((row) => key(row) !== undefined);
  const loadFirst = (wanted: Value): Observable<Renewed<Row>> =>
    load(wanted, firstPage).pipe(
      unlessRefused(),
      map(({ data }) => ({ page: firstPage, top: (data ?? []).filter(isThere) })),
    );
  /** The first page and as many others as have come since: up to one that meets what shows, if any does. */
  const loadTop = (wanted: Value, page = firstPage, above: Row[] = [], before?: number): Observable<Renewed<Row>> =>
    load(wanted, page).pipe(
      page === firstPage ? unlessRefused() : noneIfRefused(),
      switchMap(({ data }) => {
        const top = merged(above, data ?? [], key).filter(isThere);
        const below = rowsBelow(top, rows(), (page - firstPage + 1) * pageSize, { key, meets });
        const missed = before ?? (below && page - firstPage);
        // What passes may only have moved down, to a page that was there already.
        const isMet = below && !(page + 1 < next && below.some(passes));
        const isEnd = !hasKeys() || top.length === above.length || page - firstPage >= MOST_MISSED;
        if (!isMet && !isEnd) return loadTop(wanted, page + 1, top, missed);
        return of({ page, top, missed, below: below?.filter((row) => !passes(row)) });
      }),
    );
  const update = (away = 0): Promise<void> => {
    if (state() === 'loading') {
      // What shows may be of an earlier choice.
      if (asked === firstPage) return Promise.resolve();
      state.set('idle');
    }
    if (next === firstPage || !rows().length) return reload();
    const answered = run(away < HOURS ? (wanted) => loadTop(wanted) : loadFirst, {
      next: ({ page, top, below, missed = 0 }) => {
        cameAt = Date.now();
        if (below) {
          next += missed;
        } else {
          next = page + 1;
          state.set(top.length ? 'idle' : 'complete');
          if (hasKeys()) replaced.update((times) => times + 1);
        }
        rows.set([...top, ...(below ?? [])]);
      },
      error: () => undefined,
    });
    updating = answered;
    return answered.then(() => {
      if (updating === answered) updating = undefined;
    });
  };

  // What a function reads may change without its answer. A signal tells by itself when it counts.
  const wanted = isSignal(dependsOn) ? dependsOn : computed(dependsOn);
  let hasBegun = false;
  effect(() => {
    value = wanted();
    if (value === undefined) return;
    // What is known already shows until then.
    untracked(() => void (hasBegun ? renew() : reload()));
    hasBegun = true;
  });
  whenOnline(() => state() === 'failed' && more());
  // The second time, when the network is found, is for what has not come the first time.
  afterAWhile((away) => Date.now() - cameAt >= A_WHILE && update(away));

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
    /** The same for what is not true any more: it goes at once, and placeholders show. */
    renew,
    /**
     * For a member who comes back: what has come since stands above all that is there, which stays. Nothing shows that it is
     * asked for, or has failed. After hours, the list begins at its top.
     */
    update,
    /** How often that has found nothing in common: then the list begins at its top. */
    replaced: replaced.asReadonly(),
    change: (change: (row: Row) => Row) => rows.update((shown) => shown.map(change)),
    remove: (isGone: (row: Row) => boolean) => {
      const left = rows().filter((row) => !isGone(row));
      gone += rows().length - left.length;
      goneMeanwhile.push(isGone);
      rows.set(left);
    },
  };
}

/** The same list as a grid with so many columns: each row is a line of it. What is `wide` has a line to itself. */
export function inLines<Row>(
  list: PagedList<Row>,
  columns: () => number,
  isWide: (row: Row) => boolean = () => false,
): ShownList<readonly Row[]> {
  const rows = computed(() => {
    const lines: Row[][] = [];
    let open: Row[] = [];
    for (const row of list.rows()) {
      if (!open.length || open.length === columns() || isWide(row)) lines.push((open = []));
      open.push(row);
      if (isWide(row)) open = [];
    }
    return lines;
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
