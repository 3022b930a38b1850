/*
 * Checks the wording on both sides of the limits between units, and that values which aren't dates
 * come back unchanged.
 */
import { DateAgoPipe } from './date-ago.pipe';

const day = 86_400;

describe('dateAgo', () => {
  // The clock stands still, so that no second passes between making a moment and reading it; 28
  // seconds could otherwise count as 29.
  beforeEach(() => vi.useFakeTimers({ now: new Date('2027-03-01T12:00:00.900Z') }));
  afterEach(() => vi.useRealTimers());

  // For 364 days the year is still too long, and 364 / 30 rounds down to 12 months.
  it.each([
    { seconds: -3600, text: 'Just now', why: 'the clock of the device may be late' },
    { seconds: 28, text: 'Just now', why: 'the last of it' },
    { seconds: 29, text: '29 seconds ago', why: 'the first count' },
    { seconds: 60, text: '1 minute ago', why: 'one of a unit' },
    { seconds: 119, text: '1 minute ago', why: 'rounded down' },
    { seconds: day, text: '1 day ago', why: 'not 24 hours' },
    { seconds: 29 * day, text: '4 weeks ago', why: 'a month has 30 days' },
    { seconds: 30 * day, text: '1 month ago', why: 'a month has 30 days' },
    { seconds: 364 * day, text: '12 months ago', why: 'a year has 365 days' },
    { seconds: 365 * day, text: '1 year ago', why: 'a year has 365 days' },
  ])('shows $seconds s as "$text": $why', ({ seconds, text }) => {
    expect(new DateAgoPipe().transform(new Date(Date.now() - seconds * 1000))).toBe(text);
  });

  it('leaves what is no date as it is', () => {
    // "soon" is caught later than the other three, when its time turns out to be NaN.
    expect(['', null, undefined, 'soon'].map((value) => new DateAgoPipe().transform(value))).toEqual([
      '',
      null,
      undefined,
      'soon',
    ]);
  });
});
