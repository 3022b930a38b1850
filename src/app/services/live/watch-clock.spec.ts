/*
 * Checks how `WatchClock` counts and reports seconds, with fake timers and a back end that records
 * each `view_time` and fails once.
 */
import { TestBed } from '@angular/core/testing';
import { of, throwError } from 'rxjs';

import { WatchTimeReport } from '../../models/live-session.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';
import { WatchClock } from './watch-clock';

afterEach(() => vi.useRealTimers());

it('reports each second once, those of a failed report with the next one, and the rest at the end', () => {
  vi.useFakeTimers();
  const reported: number[] = [];
  const UpdateSubscriberCount = ({ view_time }: WatchTimeReport) => {
    reported.push(view_time);
    // Only the second report fails. An answer with the status "error" still counts as received, so
    // its seconds are not sent again.
    return reported.length === 2 ? throwError(() => new Error('lost')) : of({ status: 'error' });
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: ApiService, useValue: { UpdateSubscriberCount } },
      { provide: AuthenticationService, useValue: { accountID: 7 } },
    ],
  });
  const watching = TestBed.inject(WatchClock).start(() => ({ is_live: true, post_type_id: 9 }), {
    meanwhile: true,
    atEnd: true,
  });
  vi.advanceTimersByTime(18_000);
  watching.unsubscribe();
  // Nothing more may be reported after the end.
  vi.advanceTimersByTime(18_000);
  // 5 at second 5, 5 lost at second 10, 5 + 5 at second 15, and the 3 left at second 18.
  expect(reported).toEqual([5, 5, 10, 3]);
});
