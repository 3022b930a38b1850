/*
 * Checks where the age of a post gives way to its date, counted in calendar days.
 */
import { postDate } from './post-date';

afterEach(() => vi.useRealTimers());

it.each([
  { moment: '2023-03-08T00:05', shown: '6 days ago', why: 'a week of calendar days' },
  { moment: '2023-03-07T23:59', shown: 'Mar 7, 2023', why: 'the eighth day back, however late' },
  { moment: '2023-03-20T10:00', shown: 'Just now', why: 'still to come' },
  { moment: 'soon', shown: 'soon', why: 'no date' },
])('writes $moment as $shown: $why', ({ moment, shown }) => {
  // Set before the call, since postDate takes `now` from the clock. March 8 is 7 days back by the
  // calendar and keeps its age; March 7 is 8.
  vi.useFakeTimers({ now: new Date('2023-03-15T00:00:10') });
  expect(postDate(moment)).toBe(shown);
});
