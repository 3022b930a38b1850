/*
 * Tables of cases for the sum, progress and days that a campaign shows, with the edges that are
 * easy to break: texts among the amounts, no goal, no donations and an end that is past.
 */
import { collected, daysLeft } from './collected';

it.each([
  {
    donations: [100, '250', 50],
    goal: 1200,
    totalCollected: 400,
    progress: 33.333333333333336,
    why: 'texts are numbers',
  },
  { donations: [6000], goal: 3000, totalCollected: 6000, progress: 200, why: 'a goal can be passed' },
  { donations: [0.1, '0.2'], goal: 1, totalCollected: 0.3, progress: 30, why: 'money has two decimals' },
  { donations: [], goal: 3000, totalCollected: 0, progress: 0, why: 'nobody has given yet' },
  { donations: [50], goal: 0, totalCollected: 50, progress: 0, why: 'there is no goal' },
])('$donations of $goal are $progress per cent: $why', ({ donations, goal, totalCollected, progress }) => {
  // Compares exactly: 0.1 + 0.2 is 0.30000000000000004 unless the sum is rounded to cents.
  expect(collected(donations, goal)).toEqual({ totalCollected, progress });
});

// Halves round up: 36 hours are 1.5 days and give 2, while 30 hours are 1.25 and give 1.
it.each([
  { hours: 36, days: 2 },
  { hours: 30, days: 1 },
  { hours: 12, days: 1 },
  { hours: 6, days: 0 },
  { hours: -100, days: 0 },
])('$hours hours are $days days', ({ hours, days }) => {
  // A fixed time is passed in, so the result doesn't depend on when the test runs.
  const now = Date.parse('2027-03-05T12:00:00Z');
  expect(daysLeft(new Date(now + hours * 3_600_000).toISOString(), now)).toBe(days);
});
