/*
 * Checks the stage and countdown of one event around its start and end, where whole seconds
 * decide, and then with unreadable times.
 */
import { eventStage } from './event-clock';

const event = { startTime: '2027-03-05T19:30:00', endTime: '2027-03-05T21:00:00' };

// In the first row the moment is cut to 18:29:58, which leaves 2 days, 1 hour, 0 minutes and 2
// seconds.
it.each([
  { at: '2027-03-03T18:29:58.700', stage: 'coming', left: [2, 1, 0, 2], why: 'a second that has begun still counts' },
  { at: '2027-03-05T19:30:00.900', stage: 'coming', left: [0, 0, 0, 0], why: 'the second of the start is before it' },
  { at: '2027-03-05T19:30:01', stage: 'on', left: [0, 0, 0, 0], why: 'the countdown stays at zero' },
  { at: '2027-03-05T20:59:59.999', stage: 'on', left: [0, 0, 0, 0], why: 'the last second' },
  { at: '2027-03-05T21:00:00', stage: 'over', left: [0, 0, 0, 0], why: 'the second of the end is after it' },
])('is $stage at $at: $why', ({ at, stage, left }) => {
  const { isComing, isStarted, isNotEnded, countdown } = eventStage(event, Date.parse(at));
  expect({ isComing, isStarted, isNotEnded }).toEqual({
    isComing: stage === 'coming',
    isStarted: stage !== 'coming',
    isNotEnded: stage !== 'over',
  });
  expect(countdown.map(({ count }) => count)).toEqual(left);
});

it('never starts, and is never still to end, at times that can’t be read', () => {
  // 'soon' parses to NaN, which is neither below 0 nor at least 0, so the event is neither coming
  // nor started.
  const stage = eventStage({ startTime: 'soon', endTime: '' }, Date.now());
  expect(stage).toMatchObject({ isComing: false, isStarted: false, isNotEnded: false });
});
