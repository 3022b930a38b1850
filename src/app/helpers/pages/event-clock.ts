import { computed } from '@angular/core';

import { EventModel } from '../../models/event.model';
import { clock } from './clock';

const SECOND = 1000;

/**
 * How far an event is at a moment in milliseconds. An event whose start can't be read never starts. If its end can't be read,
 * `isNotEnded` is always false.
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

/** The stage of the event that a page shows, computed again every second. */
export function eventClock(event: () => EventModel | null | undefined) {
  const now = clock();
  return computed(() => {
    const shown = event();
    return shown ? eventStage(shown, now()) : undefined;
  });
}
