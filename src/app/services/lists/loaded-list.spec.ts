/*
 * Runs one course of replies through a list for three ways to read a refusal: a success, a refused
 * reload, then a refused first request for another choice. The loader reads `reply` at each
 * request, so a new reply takes effect with the next load.
 */
import { ApplicationRef, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { identity, MonoTypeOperatorFunction, of } from 'rxjs';

import { noneIfRefused, unlessRefused } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { loadedList } from './loaded-list';

it.each<{ read: MonoTypeOperatorFunction<Reply<number[] | null>>; again: number[]; first: unknown; why: string }>([
  { read: identity, again: [1], first: [], why: 'a refusal changes nothing' },
  { read: noneIfRefused(), again: [], first: [], why: 'it stands for none' },
  { read: unlessRefused(), again: [1], first: 'failed', why: 'the page can’t do without' },
])('shows $again after a refused reload, and $first after another choice: $why', async ({ read, again, first }) => {
  const choice = signal('one');
  let reply: Reply<number[] | null> = { status: 'success', message: '', data: [1] };
  const list = TestBed.runInInjectionContext(() => loadedList(choice, () => of(reply).pipe(read)));
  const shown = async () => {
    await TestBed.inject(ApplicationRef).whenStable();
    return list.failed() ? 'failed' : list.rows();
  };
  expect(await shown()).toEqual([1]);

  reply = { status: 'warning', message: 'No.', data: null };
  list.reload();
  expect(await shown()).toEqual(again);
  // The new choice has no older value to fall back on. So what `unlessRefused()` throws now shows
  // as a failure, while during the reload it was replaced by [1].
  choice.set('other');
  expect(await shown()).toEqual(first);
});
