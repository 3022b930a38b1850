/*
 * Checks which screen `Screens.session` opens for a kind of session, and which number of viewers
 * it leaves in the session storage. The router is a mock, so the path is read from its first call.
 * Each case overrides some fields of `live`, and the opener always passes 55 views.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';

import { LiveSessionModel } from '../models/live-session.model';
import { BrowserPhone } from '../native/browser-phone';
import { Phone } from '../native/phone';
import { Screens } from './screens';

const live = {
  mode: 'Live',
  session_id: 'stream-7',
  id: 7,
  communitytypeid: 1,
  session_type_id: 1,
} as LiveSessionModel;

// `noofviews` is the count in the stored record. It is undefined for live sessions, which pass
// their count in the address and store no record. Of the recorded ones, a store replaces 37 by 55,
// while a community keeps 37 and gets 0 only if the count is missing.
it.each<{ session: object; path: string | undefined; noofviews: number | undefined; why: string }>([
  { session: {}, path: 'live-community', noofviews: undefined, why: 'a community is on air' },
  { session: { communitytypeid: 2 }, path: 'merchant-live-sale-watch', noofviews: undefined, why: 'a store sells' },
  {
    session: { communitytypeid: 2, session_type_id: 3 },
    path: 'live-quiz-contest',
    noofviews: undefined,
    why: 'a quiz counts more than its channel',
  },
  { session: { mode: 'Recorded' }, path: 'recordedlivecommunity', noofviews: 0, why: 'it has no count' },
  {
    session: { mode: 'Recorded', noofviews: 37 },
    path: 'recordedlivecommunity',
    noofviews: 37,
    why: 'a community keeps its own count',
  },
  {
    session: { mode: 'Recorded', communitytypeid: 2, noofviews: 37 },
    path: 'recordedlivesession',
    noofviews: 55,
    why: 'a store takes that of the opener',
  },
  { session: { mode: 'Planned' }, path: undefined, noofviews: undefined, why: 'neither live nor recorded' },
])('opens $path: $why', ({ session, path, noofviews }) => {
  // A record left by an earlier case would otherwise be read as the result of this one.
  sessionStorage.clear();
  const navigate = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: Router, useValue: { navigate } },
      { provide: Phone, useClass: BrowserPhone },
    ],
  });
  // The spread makes a new object for each case, which matters because `session` writes
  // `noofviews` into the record it is given.
  TestBed.inject(Screens).session({ ...live, ...session }, { views: 55 });
  // For a mode without a screen there is no call, so `call` and the path are undefined.
  const [call] = navigate.mock.calls as [[string]?][];
  expect(call?.[0]?.[0]).toBe(path);
  const { noofviews: left } = JSON.parse(sessionStorage.getItem('livedata') ?? '{}') as Partial<LiveSessionModel>;
  expect(left).toBe(noofviews);
});
