/*
 * Checks how seconds are written as a clock, plainly, with hours, or as a number for reports.
 */
import { clockTime, longTime, plainTime, reportedTime } from './times';

// 3725.9 seconds are 62 whole minutes, of which 60 make an hour and drop out, so clockTime leaves
// "02:05". In reports 170 seconds give the text "2.50", which is the number 2.5.
it.each([
  { write: clockTime, seconds: 307, written: '05:07', why: 'two digits each' },
  { write: clockTime, seconds: 3725.9, written: '02:05', why: 'neither hours nor fractions' },
  { write: plainTime, seconds: 307, written: '5:7', why: 'as they are' },
  { write: plainTime, seconds: 600, written: '10:0', why: 'no seconds' },
  { write: longTime, seconds: 3725, written: '01:02:05', why: 'with hours' },
  { write: longTime, seconds: 360_000, written: '100:00:00', why: 'no days' },
  { write: reportedTime, seconds: 125, written: 2.05, why: 'told from 2 minutes 50' },
  { write: reportedTime, seconds: 170, written: 2.5, why: 'told from 2 minutes 5' },
  { write: reportedTime, seconds: 0.9, written: 0, why: 'less than a second' },
])('writes $seconds seconds as $written: $why', ({ write, seconds, written }) => {
  expect(write(seconds)).toBe(written);
});
