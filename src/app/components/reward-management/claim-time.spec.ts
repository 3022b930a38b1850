import { secondsToClaim, secondsToHHMMSS } from './claim-time';

it.each([
  { created: '2027-03-01T12:00:00.900Z', left: 0, why: 'the last second still counts' },
  { created: '2027-03-01T11:59:59.900Z', left: -1, why: 'one second later it is over' },
  { created: '2027-03-01T13:00:00Z', left: 3600, why: '23 hours have gone' },
  { created: 'not known', left: NaN, why: 'nobody can tell' },
])('leaves $left seconds to claim: $why', ({ created, left }) => {
  expect(secondsToClaim(created, Date.parse('2027-03-02T12:00:00.100Z'))).toBe(left);
});

it.each([
  [0, '00:00:00'],
  [3725, '01:02:05'],
  [86_399, '23:59:59'],
  [90_000, '25:00:00'],
])('writes %i seconds as %s', (seconds, text) => {
  expect(secondsToHHMMSS(seconds)).toBe(text);
});
