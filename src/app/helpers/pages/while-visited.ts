import { effect, signal, untracked } from '@angular/core';
import { Subscription } from 'rxjs';

import { onVisit } from './on-visit';

/**
 * Runs `start` at each visit, and anew when the value comes or changes meanwhile. What it adds to `stay` ends before the next
 * one starts, and with the visit. Undefined starts nothing.
 *
 *     whileVisited(this.liveSessionID, (id, stay) => stay.add(this.watch(id)));
 */
export function whileVisited<Value>(
  value: () => Value | undefined,
  start: (value: Value, stay: Subscription) => void,
): void {
  const latest = signal<Subscription | undefined>(undefined);
  onVisit((visit) => latest.set(visit));
  effect((onCleanup) => {
    const visit = latest();
    const current = value();
    if (!visit || visit.closed || current === undefined) return;
    const stay = new Subscription();
    visit.add(stay);
    onCleanup(() => stay.unsubscribe());
    untracked(() => start(current, stay));
  });
}
