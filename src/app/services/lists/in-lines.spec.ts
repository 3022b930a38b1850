/*
 * Checks that lines built from a reloaded paged list keep their keys, with `ids` as a back end
 * that answers every page at once with all rows.
 */
import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';

import { inLines } from './in-lines';
import { pagedList } from './paged-list';

it('knows each line of a grid again when new rows have come above, and no two by the same key', async () => {
  const ids = signal([1, 2, 3, 4, 5, 6, 7]);
  const lines = TestBed.runInInjectionContext(() => {
    const load = () => of({ status: 'success', message: '', data: ids().map((id) => ({ id })) });
    return inLines(
      pagedList(() => true, load, { key: ({ id }) => id }),
      () => 3,
    );
  });
  TestBed.tick();
  const keys = () => lines.rows().map((line, at) => lines.keyOf(line, at));
  expect(keys()).toEqual([1, 4, 7]);
  ids.update((shown) => [8, ...shown]);
  await lines.update();
  expect(keys()).toEqual([1, 4, 7]);
  // Three new rows fill a line of their own, which takes its first key, 11. The next is [8, 1, 2]
  // as before and keeps 1.
  ids.update((shown) => [11, 10, 9, ...shown]);
  await lines.update();
  expect(keys()).toEqual([11, 1, 4, 7]);
});
