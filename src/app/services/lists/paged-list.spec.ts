/*
 * Drives a paged list by hand through scrolling, reloads, returns, removals and failures. `setUp`
 * starts a list whose requests wait as subjects. A test answers or fails them in an order of its
 * own, then compares the pages that were requested and the rows that show. The page numbers matter
 * as much as the rows: a wrong one would skip rows or load them in vain.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of, Subject } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { RequestFailure } from '../rest-client';
import { SharedService } from '../shared.service';
import { pagedList } from './paged-list';

interface Row {
  id: number;
  price?: number;
  isLive?: boolean;
}

// One test stops the clock. Without this, the tests after it would run with fake timers, too.
afterEach(() => vi.useRealTimers());

function setUp() {
  const wanted = signal<string | undefined>('all');
  // All requests in the order they were made. `answer` and `fail` take a place in this array, not
  // a page number: after a reload, page 1 may be at 2.
  const asked: { page: number; reply: Subject<Reply<Row[]>> }[] = [];
  const list = TestBed.runInInjectionContext(() =>
    pagedList(
      wanted,
      (_, page) => {
        const reply = new Subject<Reply<Row[]>>();
        asked.push({ page, reply });
        return reply;
      },
      // Rows with an id below zero stand for sections, which always have the same place.
      { key: ({ id }) => id, meets: ({ id }) => id > 0, passes: ({ isLive = false }) => isLive },
    ),
  );
  // Runs the effect that loads the first page, so each test begins with request 0 for page 1 on
  // its way.
  TestBed.tick();
  const answer = async (at: number, data: Row[], status = 'success') => {
    asked[at]?.reply.next({ status, message: '', data });
    asked[at]?.reply.complete();
    // `more()` goes on in a microtask once its request is done, and may then start an update.
    // Waiting for one here lets that request be in `asked` before the test continues.
    await Promise.resolve();
  };
  const fail = (at: number) => asked[at]?.reply.error(new RequestFailure());
  const ids = () => list.rows().map(({ id }) => id);
  return { list, wanted, asked, answer, fail, ids };
}

it('asks page by page, each once, until one is empty', async () => {
  const { list, asked, answer, ids } = setUp();
  void list.more();
  await answer(0, [{ id: 1 }, { id: 2, price: 5 }]);
  // The first call sets the state to loading, so the second one returns without a request.
  void list.more();
  void list.more();
  await answer(1, [{ id: 2, price: 7 }, { id: 3 }]);
  void list.more();
  await answer(2, []);
  void list.more();

  // The empty page 3 sets the next page to Infinity, which is why the last `more()` adds no fourth
  // request.
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 3]);
  expect(list.rows()).toEqual([{ id: 1 }, { id: 2, price: 7 }, { id: 3 }]);
  expect(ids()).toEqual([1, 2, 3]);
});

it('asks for a page again that has failed, and for none after one that was refused', async () => {
  const { list, asked, answer, fail, ids } = setUp();
  await answer(0, [{ id: 1 }]);
  void list.more();
  fail(1);
  expect(list.stopped()).toBe(true);
  void list.more();
  await answer(2, [{ id: 2 }]);
  void list.more();
  // The refused page is the one that was due next, so the list counts as ended, not as failed.
  await answer(3, [], 'error');
  expect(list.stopped()).toBe(false);
  void list.more();
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2, 3]);
  expect(ids()).toEqual([1, 2]);
});

it('begins anew with another choice, and again where that has failed', async () => {
  const { list, wanted, asked, answer, fail, ids } = setUp();
  await answer(0, [{ id: 1 }]);
  wanted.set('some');
  TestBed.tick();
  expect(list.isLoading()).toBe(true);
  // The rows were removed when the choice changed, so the update finds nothing to add to and
  // becomes a plain reload of page 1.
  fail(1);
  // If the member comes back during that, no row of the choice before is left.
  void list.update();
  await answer(2, [{ id: 7 }]);
  expect(asked.map(({ page }) => page)).toEqual([1, 1, 1]);
  expect(ids()).toEqual([7]);
});

it('is not loaded again when its value is set once more, but is the same', () => {
  const member = signal({ id: 1 });
  let asked = 0;
  const load = () => of({ status: 'success', message: '', data: [{ id: ++asked }] });
  TestBed.runInInjectionContext(() => pagedList(() => member().id, load));
  TestBed.tick();
  // A new object, but the function still gives 1. It is wrapped in a computed signal, which
  // doesn't notify the effect of an equal value.
  member.set({ id: 1 });
  TestBed.tick();
  expect(asked).toBe(1);
});

it('drops a reply that a reload has overtaken, and lets the one who waits for it go on', async () => {
  const { list, answer, ids } = setUp();
  await answer(0, [{ id: 1 }]);
  const more = list.more();
  // Unsubscribes from request 1, which also resolves the promise of `more()`. Otherwise the next
  // line would wait forever.
  void list.reload();
  await more;
  await answer(2, [{ id: 9 }]);
  await answer(1, [{ id: 2 }]);
  expect(ids()).toEqual([9]);
});

it('brings the first page up to date for a member who comes back, and keeps all that stands below', async () => {
  const { list, asked, answer } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }, { id: 3 }]);
  void list.more();
  await answer(1, [{ id: 4 }, { id: 5 }, { id: 6 }]);

  void list.update();
  // Rows 1 and 2 are in both lists, so they are joined there, and 3 to 6 stay below. Seven rows at
  // three a page put the next page at 1 + 7 / 3, rounded down to 3.
  await answer(2, [{ id: 9 }, { id: 1, price: 7 }, { id: 2 }]);
  expect(list.rows()).toEqual([{ id: 9 }, { id: 1, price: 7 }, { id: 2 }, ...[3, 4, 5, 6].map((id) => ({ id }))]);

  void list.update();
  await answer(3, [], 'error');
  expect(list.stopped()).toBe(false);
  void list.more();
  expect(asked.at(-1)?.page).toBe(3);

  // The old rows were kept, so the page must not scroll to the top.
  expect(list.replaced()).toBe(0);
});

it('loads as many pages as a member has missed, without what was muted meanwhile', async () => {
  const { list, asked, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }, { id: -1 }]);
  void list.more();
  await answer(1, [{ id: 3 }, { id: 4 }, { id: 5 }]);

  void list.update();
  // Neither 7 nor 8 is known, and -1 doesn't count as a meeting point since it is a section. So
  // the update goes on to page 2.
  await answer(2, [{ id: 7 }, { id: 8 }, { id: -1 }]);
  // No row with this id shows yet, but the condition is remembered until the next request and
  // filters the reply that is still to come.
  list.remove(({ id }) => id === 9);
  await answer(3, [{ id: 9 }, { id: 1 }, { id: 2 }]);
  expect(ids()).toEqual([7, 8, -1, 1, 2, 3, 4, 5]);
  void list.more();
  // The muted row is gone from the back end's pages, too. So page 3 is needed again, or a row would be skipped.
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 3]);
});

it('loads the next page first for who comes back and scrolls on, then what has come since, and skips nothing', async () => {
  const { list, asked, answer, fail, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.update();
  // An update doesn't set the state to loading, so `more()` may replace it. That the update is
  // still due is remembered, and it runs again after page 2.
  void list.more();
  expect(list.isLoadingMore()).toBe(true);
  // Two new rows have moved all others down by a page.
  await answer(2, [{ id: 1 }, { id: 2 }]);
  void list.more();
  fail(4);
  await Promise.resolve();
  // The update that follows the failed page runs quietly and leaves the state as failed.
  expect(list.stopped()).toBe(true);
  await answer(5, [{ id: 8 }, { id: 9 }]);
  await answer(6, [{ id: 1 }, { id: 2 }]);
  expect(ids()).toEqual([8, 9, 1, 2]);
  void list.more();
  expect(asked.map(({ page }) => page)).toEqual([1, 1, 2, 1, 3, 1, 2, 3]);
});

it('stays where it is when a refresh fails, and brings what is new once there is a network', async () => {
  vi.useFakeTimers();
  const { list, asked, answer, fail, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.more();
  await answer(1, [{ id: 3 }, { id: 4 }]);
  const pull = list.reload();
  fail(2);
  await pull;
  // The failed list first requests page 3 again. Once that is answered, the update that is still
  // due loads page 1.
  TestBed.inject(SharedService).onNetworkFound.next();
  vi.advanceTimersByTime(1);
  await answer(3, []);
  await answer(4, [{ id: 9 }, { id: 1 }]);
  expect(ids()).toEqual([9, 1, 2, 3, 4]);

  // After a failed reload, the list still knows that there are no more pages.
  void list.reload();
  fail(5);
  void list.more();
  expect(list.stopped()).toBe(false);
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 3, 1, 1]);
});

it.each([
  { status: 'success', left: [7] },
  { status: 'error', left: [] },
])('begins with the first page of another choice, also after that has failed: $status', async ({ status, left }) => {
  const { list, asked, answer, fail, ids } = setUp();
  await answer(0, [{ id: 1 }]);
  void list.more();
  await answer(1, [{ id: 2 }]);
  // The old rows stay in sight, but they no longer count as a list that can grow. So `more()`
  // requests page 1 after the failure, not page 3.
  void list.replace();
  expect(ids()).toEqual([1, 2]);
  fail(2);
  void list.more();
  await answer(3, [{ id: 7 }], status);
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 1]);
  expect(ids()).toEqual(left);
});

it('loads the new choice for who comes back after the back end has refused it, and adds nothing of it to the old one', async () => {
  const { list, asked, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  // With `reload` a refusal keeps the old rows, where the default `refresh` would empty the list.
  void list.replace(list.reload);
  await answer(1, [], 'error');
  void list.more();
  expect(ids()).toEqual([1, 2]);
  void list.update();
  await answer(2, [{ id: 7 }, { id: 2 }]);
  expect(ids()).toEqual([7, 2]);
  expect(asked.map(({ page }) => page)).toEqual([1, 1, 1]);
});

// Row 6 was last. In [8, 1, 6] the common rows had places 0 and 5, and the lists are joined at the
// smaller one, so 2 to 5 stay. In [8, 9, 6] it is the only common row and wasn't the first, so
// another page is loaded.
it.each([
  { top: [[6, 1, 2]], shown: [6, 1, 2, 3, 4, 5], why: 'above the others' },
  { top: [[8, 1, 6]], shown: [8, 1, 6, 2, 3, 4, 5], why: 'below them' },
  {
    top: [
      [8, 9, 6],
      [1, 2, 3],
    ],
    shown: [8, 9, 6, 1, 2, 3, 4, 5],
    why: 'alone among new ones',
  },
])('loses nothing where the last row has risen to the top: $why', async ({ top, shown }) => {
  const { list, answer, ids } = setUp();
  const page = (all: number[]) => all.map((id) => ({ id }));
  await answer(0, page([1, 2, 3]));
  void list.more();
  await answer(1, page([4, 5, 6]));
  void list.more();
  await answer(2, []);
  void list.update();
  for (const [at, all] of top.entries()) await answer(3 + at, page(all));
  expect(ids()).toEqual(shown);
});

it('begins at the top when nothing of what shows is left', async () => {
  const { list, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.update();
  await answer(1, [{ id: 21 }, { id: 22 }]);
  // An empty page adds nothing to the new rows, which ends the search without a common row.
  await answer(2, []);
  expect(ids()).toEqual([21, 22]);
  expect(list.replaced()).toBe(1);
});

it('begins at the top for who was away for hours: all the rest may be old', async () => {
  const { list, asked, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.more();
  await answer(1, [{ id: 3 }, { id: 4 }]);
  // Four hours are more than the limit of one, so the rows are replaced although 1 and 2 are in
  // both lists.
  void list.update(4 * 3_600_000);
  await answer(2, [{ id: 1 }, { id: 2 }]);
  expect(ids()).toEqual([1, 2]);
  void list.more();
  expect(asked.at(-1)?.page).toBe(2);
});

it('keeps what is on air where it has only moved down, and drops what has ended', async () => {
  const { list, asked, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2, isLive: true }]);
  void list.more();
  await answer(1, [{ id: 3, isLive: true }, { id: 4 }]);
  void list.update();
  // Row 1 joins the lists already, but 2 and 3 are on air and missing. Page 2 was loaded before,
  // so it is checked as well: 2 is there, 3 has ended.
  await answer(2, [{ id: 9 }, { id: 1 }]);
  await answer(3, [{ id: 2, isLive: true }, { id: 4 }]);
  expect(ids()).toEqual([9, 1, 2, 4]);
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2]);
});

it('takes the first page alone where nothing tells rows apart', async () => {
  let asked = 0;
  const load = () => of({ status: 'success', message: '', data: [{ id: ++asked }] });
  const list = TestBed.runInInjectionContext(() =>
    pagedList(
      () => true,
      () => load(),
    ),
  );
  TestBed.tick();
  // A second page would have brought a row with id 3.
  await list.update();
  expect(list.rows()).toEqual([{ id: 2 }]);
});

it('skips nothing after rows have gone', async () => {
  const { list, asked, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }, { id: 3 }]);
  void list.more();
  await answer(1, [{ id: 4 }, { id: 5 }, { id: 6 }]);

  // Four of six rows go, at three a page: the next page falls from 3 to 3 - 4 / 3, about 1.67, so
  // page 1 is requested.
  list.remove(({ id }) => id < 5);
  void list.more();
  // A row is removed while its page is being loaded.
  list.remove(({ id }) => id === 5);
  await answer(2, [{ id: 5 }, { id: 6 }, { id: 7 }]);
  void list.more();
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 1]);
  expect(ids()).toEqual([6, 7]);
});

it('does not end at a page that is empty because its rows have moved up', async () => {
  const { list, asked, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.more();
  list.remove(({ id }) => id === 1);
  // The removal has moved the next page from 2 to 1.5. An empty reply keeps that instead of
  // setting Infinity.
  await answer(1, []);
  void list.more();
  await answer(2, [{ id: 2 }, { id: 3 }]);
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1]);
  expect(ids()).toEqual([2, 3]);
});

it('keeps rows that the back end has left out, and skips none of those that have moved up', async () => {
  const { list, asked, answer, ids } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.more();
  // Two rows are a full page here, so the next page goes back from 2 to 1, and the reply for page
  // 2 doesn't raise it again.
  list.leftOut(2);
  await answer(1, [{ id: 5 }, { id: 6 }]);
  void list.more();
  await answer(2, [{ id: 3 }, { id: 4 }]);
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1]);
  expect(ids()).toEqual([1, 2, 5, 6, 3, 4]);
});

it('goes on after a row has gone and the back end has refused to refresh what is left', async () => {
  const { list, asked, answer } = setUp();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  list.remove(({ id }) => id === 1);
  void list.reload();
  // Row 2 is still there, so the refusal leaves the next page at 1.5.
  await answer(1, [], 'error');
  void list.more();
  expect(asked.map(({ page }) => page)).toEqual([1, 1, 1]);
});

it('asks for the same page at each try after a row has gone', async () => {
  const { list, asked, answer, fail } = setUp();
  for (const page of [0, 1, 2]) {
    await answer(page, [{ id: page * 2 + 1 }, { id: page * 2 + 2 }]);
    void list.more();
  }
  fail(3);
  // Moves the next page from 4 to 3.5. A failed request doesn't change it, so both tries round it
  // down to 3.
  list.remove(({ id }) => id === 2);
  for (const at of [4, 5]) {
    void list.more();
    fail(at);
  }
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 3, 4, 3, 3]);
});
