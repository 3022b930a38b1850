/*
 * Checks the earned days and their icons together, by drawing the seven days of a run as one
 * string of signs.
 */
import { earnedDays, iconOf } from './earned-days';

/**
 * A mark that is left out is undefined and equals no `rowNum`, so `{}` gives seven days without
 * any mark.
 */
const days = (marks: { credited?: number; active?: number }) =>
  [1, 2, 3, 4, 5, 6, 7].map((rowNum) => ({
    rowNum,
    dailycoins: 5,
    isActive: rowNum === marks.active,
    isCoinRewarded: rowNum === marks.credited,
  }));

it.each([
  { marks: {}, shown: '-------', why: 'a run that has not begun' },
  { marks: { active: 1 }, shown: '-------', why: 'the first day can be claimed' },
  { marks: { active: 4 }, shown: '***----', why: 'three days are earned' },
  { marks: { credited: 3 }, shown: '***----', why: 'only the last of them is marked' },
  { marks: { active: 7 }, shown: '******-', why: 'the last day is a star until it is earned' },
  { marks: { credited: 7 }, shown: '******T', why: 'the whole run' },
  { marks: { active: 1 }, before: 7, shown: '-------', why: 'a new run has begun' },
  { marks: {}, before: 3, shown: '***----', why: 'nothing has changed' },
])('shows $shown: $why', ({ marks, before = 0, shown }) => {
  // With day 4 active and none credited, `earned` is 3: days 1 to 3 become stars, and the rest
  // stay gray. `before` counts only when no day is marked.
  const earned = earnedDays(days(marks), before);
  const signs = { 'star-gray': '-', star: '*', trophy: 'T' };
  expect(
    days({})
      .map(({ rowNum }) => signs[iconOf(rowNum, earned)])
      .join(''),
  ).toBe(shown);
});
