import { Signal, signal } from '@angular/core';
import { timer } from 'rxjs';

import { onVisit } from './on-visit';

/** The time in milliseconds, which moves on every second while the page is in front. */
export function clock(): Signal<number> {
  const now = signal(Date.now());
  onVisit((visit) => visit.add(timer(0, 1000).subscribe(() => now.set(Date.now()))));
  return now.asReadonly();
}
