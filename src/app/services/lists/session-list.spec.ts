/*
 * Checks sessionList by the ids of its rows, with queued answers in place of a back end. An answer
 * is used up per request, whatever page is asked for, so the order of calls in a test decides
 * which answer a call gets. Mutes and seen ends arrive through the same injected services that the
 * list subscribes to.
 */
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';

import { LiveSessionModel } from '../../models/live-session.model';
import { EndedSessions } from '../live/ended-sessions';
import { SharedService } from '../shared.service';
import { sessionList } from './session-list';

/**
 * The stream id follows from the number, so "stream 1" in the last test means session 1.
 */
const session = (id: number, mode: 'Live' | 'Recorded' = 'Recorded', community_id = 1) =>
  ({ id, mode, community_id, session_id: `stream ${id}` }) as LiveSessionModel;

/** A list whose pages are answered in this order. All further pages are refused. */
function listOf(...pages: LiveSessionModel[][]) {
  const list = TestBed.runInInjectionContext(() =>
    sessionList(
      () => true,
      () => {
        const data = pages.shift() ?? null;
        return of({ status: data ? 'success' : 'error', message: '', data });
      },
    ),
  );
  TestBed.tick();
  return { list, ids: () => list.rows().map(({ id }) => id) };
}

it('puts those on air first, also when they come on a later page', async () => {
  const { list, ids } = listOf([session(1), session(2, 'Live'), session(3)], [session(4), session(5, 'Live')]);
  expect(ids()).toEqual([2, 1, 3]);
  await list.more();
  // The sort is stable: 5 comes with the second page but joins 2 ahead of the recordings, while 1,
  // 3 and 4 keep their order of arrival.
  expect(ids()).toEqual([2, 5, 1, 3, 4]);
});

it('brings the first page up to date, without those that have ended, and keeps the later ones', async () => {
  const first = [session(1, 'Live'), session(2, 'Live'), session(3)];
  const { list, ids } = listOf(first, [session(4)], [session(2, 'Live'), session(3)], [session(4)]);
  await list.more();
  await list.update();
  expect(ids()).toEqual([2, 3, 4]);
});

it.each([
  { asked: 'refresh', left: [], why: 'a pull finds none' },
  { asked: 'renew', left: [], why: 'the list was emptied before' },
  { asked: 'reload', left: [1], why: 'the list stays until there is another one' },
  { asked: 'more', left: [1], why: 'only the next page was refused' },
] as const)('has $left after a refused $asked: $why', async ({ asked, left }) => {
  // With one page queued, the next request gets status "error" and null data.
  const { list, ids } = listOf([session(1)]);
  await list[asked]();
  expect(ids()).toEqual(left);
  expect(list.failed()).toBe(false);
});

it.each([
  { type: 'Channel', channelID: 7, contentID: '1', left: [1], why: 'all sessions of the channel go' },
  { type: 'LiveSession', channelID: 7, contentID: '2', left: [1, 3], why: 'the others of its channel stay' },
  { type: 'LiveSession', channelID: 7, contentID: '7', left: [1, 2, 3], why: 'a channel may have the same number' },
] as const)('keeps $left when the member mutes a $type: $why', ({ left, ...muted }) => {
  const { ids } = listOf([session(1), session(2, 'Live', 7), session(3, 'Recorded', 7)]);
  TestBed.inject(SharedService).blockedLiveValue({ ...muted, reason: 'Others', memberID: 5 });
  // Session 2 is on air and stands first, so the rows read 2, 1, 3 until they are sorted here.
  expect(ids().sort()).toEqual(left);
});

it('leaves out what is said to have ended, until a list that comes minutes later still has it on air', async () => {
  const onAir = [session(1, 'Live'), session(2, 'Live')];
  const { list, ids } = listOf(onAir, onAir, onAir);
  const ended = TestBed.inject(EndedSessions);
  // The clock must stand still before the end is added, because add() stores the current time.
  const time = vi.spyOn(Date, 'now').mockReturnValue(0);
  ended.add('stream 1');
  expect(ids()).toEqual([2]);
  await list.reload();
  expect(ids()).toEqual([2]);

  // 200,000 ms after its end, session 1 is past the limit of 180,000 ms and counts as live again.
  // Session 2 ends only now, so the next answer loses 2 and keeps 1.
  time.mockReturnValue(200_000);
  ended.add('stream 2');
  expect(ids()).toEqual([]);
  await list.reload();
  expect(ids()).toEqual([1]);
  time.mockRestore();
});
