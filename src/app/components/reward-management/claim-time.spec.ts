/*
 * Checks the countdown against a fixed "now", so that the results don't depend on the clock.
 */
import { secondsToClaim } from './claim-time';

it.each([
  { created: '2027-03-01T12:00:00.900Z', left: 0, why: 'the last second still counts' },
  { created: '2027-03-01T11:59:59.900Z', left: -1, why: 'one second later it is over' },
  { created: '2027-03-01T13:00:00Z', left: 3600, why: '23 hours have gone' },
  { created: 'not known', left: NaN, why: 'nobody can tell' },
])('leaves $left seconds to claim: $why', ({ created, left }) => {
  // toBe compares with Object.is, so NaN matches NaN here.
  expect(secondsToClaim(created, Date.parse('2027-03-02T12:00:00.100Z'))).toBe(left);
});
