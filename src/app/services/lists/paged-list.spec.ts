import { TestBed } from '@angular/core/testing';
import { of, Subject } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { RequestFailure } from '../rest-client';
import { pagedList } from './paged-list';

interface Row {
  id: number;
  price?: number;
}

function setUp() {
  const asked: { page: number; reply: Subject<Reply<Row[]>> }[] = [];
  const list = TestBed.runInInjectionContext(() =>
    pagedList<Row>(
      (page) => {
        const reply = new Subject<Reply<Row[]>>();
        asked.push({ page, reply });
        return reply;
      },
      // Those below zero always stand in the same place.
      { key: ({ id }) => id, meets: ({ id }) => id > 0 },
    ),
  );
  const answer = async (at: number, data: Row[], status = 'success') => {
    asked[at]?.reply.next({ status, message: '', data });
    asked[at]?.reply.complete();
    await Promise.resolve();
  };
  const fail = (at: number) => asked[at]?.reply.error(new RequestFailure());
  const ids = () => list.rows().map(({ id }) => id);
  return { list, asked, answer, fail, ids };
}

it('asks page by page, each once, until one is empty', async () => {
  const { list, asked, answer, ids } = setUp();
  void list.reload();
  void list.more();
  await answer(0, [{ id: 1 }, { id: 2, price: 5 }]);
  void list.more();
  void list.more();
  await answer(1, [{ id: 2, price: 7 }, { id: 3 }]);
  void list.more();
  await answer(2, []);
  void list.more();

  expect(asked.map(({ page }) => page)).toEqual([1, 2, 3]);
  expect(list.rows()).toEqual([{ id: 1 }, { id: 2, price: 7 }, { id: 3 }]);
  expect(ids()).toEqual([1, 2, 3]);
});

it('asks for a page again that has failed, and for none after one that was refused', async () => {
  const { list, asked, answer, fail, ids } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }]);
  void list.more();
  fail(1);
  expect(list.stopped()).toBe(true);
  void list.more();
  await answer(2, [{ id: 2 }]);
  void list.more();
  await answer(3, [], 'error');
  expect(list.stopped()).toBe(false);
  void list.more();
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2, 3]);
  expect(ids()).toEqual([1, 2]);
});

it('adds nothing to what was there before another choice, also when its first page has failed', async () => {
  const { list, asked, answer, ids } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }]);
  void list.replace();
  await answer(1, [], 'error');
  expect(ids()).toEqual([1]);
  void list.more();
  await answer(2, [{ id: 7 }]);
  expect(asked.map(({ page }) => page)).toEqual([1, 1, 1]);
  expect(ids()).toEqual([7]);
});

it('drops a reply that a reload has overtaken, and lets the one who waits for it go on', async () => {
  const { list, answer, ids } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }]);
  const more = list.more();
  void list.reload();
  await more;
  await answer(2, [{ id: 9 }]);
  await answer(1, [{ id: 2 }]);
  expect(ids()).toEqual([9]);
});

it('brings the first page up to date for a member who comes back, and keeps all that stands below', async () => {
  const { list, asked, answer } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }, { id: 2 }, { id: 3 }]);
  void list.more();
  await answer(1, [{ id: 4 }, { id: 5 }, { id: 6 }]);

  void list.renewTop();
  await answer(2, [{ id: 9 }, { id: 1, price: 7 }, { id: 2 }]);
  expect(list.rows()).toEqual([{ id: 9 }, { id: 1, price: 7 }, { id: 2 }, ...[3, 4, 5, 6].map((id) => ({ id }))]);

  void list.renewTop();
  await answer(3, [], 'error');
  expect(list.stopped()).toBe(false);
  void list.more();
  expect(asked.at(-1)?.page).toBe(3);

  expect(list.replaced()).toBe(0);
});

it('loads as many pages as a member has missed, without what was muted meanwhile', async () => {
  const { list, asked, answer, ids } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }, { id: 2 }, { id: -1 }]);
  void list.more();
  await answer(1, [{ id: 3 }, { id: 4 }, { id: 5 }]);

  void list.renewTop();
  await answer(2, [{ id: 7 }, { id: 8 }, { id: -1 }]);
  list.remove(({ id }) => id === 9);
  await answer(3, [{ id: 9 }, { id: 1 }, { id: 2 }]);
  expect(ids()).toEqual([7, 8, -1, 1, 2, 3, 4, 5]);
  void list.more();
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 2, 4]);
});

it('begins at the top when nothing of what shows is left', async () => {
  const { list, answer, ids } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.renewTop();
  await answer(1, [{ id: 21 }, { id: 22 }]);
  await answer(2, []);
  expect(ids()).toEqual([21, 22]);
  expect(list.replaced()).toBe(1);
});

it('takes the first page alone where nothing tells rows apart', async () => {
  let asked = 0;
  const load = () => of({ status: 'success', message: '', data: [{ id: ++asked }] });
  const list = TestBed.runInInjectionContext(() => pagedList<Row>(load));
  await list.reload();
  await list.renewTop();
  expect(list.rows()).toEqual([{ id: 2 }]);
});

it('skips nothing after rows have gone', async () => {
  const { list, asked, answer, ids } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }, { id: 2 }, { id: 3 }]);
  void list.more();
  await answer(1, [{ id: 4 }, { id: 5 }, { id: 6 }]);

  list.remove(({ id }) => id < 5);
  void list.more();
  // Another one, while the page that it has moved up into is on its way.
  list.remove(({ id }) => id === 5);
  await answer(2, [{ id: 5 }, { id: 6 }, { id: 7 }]);
  void list.more();
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 1, 1]);
  expect(ids()).toEqual([6, 7]);
});

it('asks for the last page again when rows have moved up into it', async () => {
  const { list, asked, answer, ids } = setUp();
  void list.reload();
  await answer(0, [{ id: 1 }, { id: 2 }]);
  void list.more();
  await answer(1, [{ id: 3 }, { id: 4 }]);
  void list.more();
  await answer(2, []);

  list.remove(({ id }) => id === 1);
  void list.renew();
  await answer(3, [{ id: 4 }, { id: 5 }]);
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 3, 2]);
  expect(ids()).toEqual([2, 3, 4, 5]);
});
