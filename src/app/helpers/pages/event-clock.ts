import { computed } from '@angular/core';

import { EventModel } from '../../models/event.model';
import { clock } from './clock';

const SECOND = 1000;

/**
 * How far an event is at a moment, given in milliseconds. One whose start can't be read never starts, and one whose end
 * can't be read is never still to end.
 */
export function eventStage({ startTime, endTime = '' }: { startTime: string; endTime?: string }, moment: number) {
  const now = Math.floor(moment / SECOND) * SECOND;
  const untilStart = Date.parse(startTime) - now;
  const seconds = Math.floor(Math.max(untilStart, 0) / SECOND);
  return {
    isComing: untilStart >= 0,
    isStarted: untilStart < 0,
    isNotEnded: now < Date.parse(endTime),
    countdown: [
      { unit: 'days', count: Math.floor(seconds / 86_400) },
      { unit: 'hours', count: Math.floor(seconds / 3600) % 24 },
      { unit: 'minutes', count: Math.floor(seconds / 60) % 60 },
      { unit: 'seconds', count: seconds % 60 },
    ],
  };
}

/** The same on every second for the event that a page shows. */
export function eventClock(event: () => EventModel | null | undefined) {
  const now = clock();
  return computed(() => {
    const shown = event();
    return shown ? eventStage(shown, now()) : undefined;
  });
}
