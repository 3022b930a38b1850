import { effect, signal, untracked } from '@angular/core';
import { Subscription } from 'rxjs';

import { onVisit } from './on-visit';

/**
 * Runs `start` at each visit, and again when the value changes during the visit. What is added to `stay` ends before the next
 * start, and when the visit ends. While the value is undefined, nothing is started.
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
