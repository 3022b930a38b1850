import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, map, merge, Subject } from 'rxjs';

import { SharedService } from './shared.service';

/** Milliseconds after which what a page shows may be old. */
export const A_WHILE = 60_000;

/** Each return to the app, with the milliseconds that the member was away. */
const returns = new Subject<number>();

let leftAt = Date.now();
let latest = { at: -Infinity, away: 0 };
document.addEventListener('visibilitychange', () => {
  if (document.hidden) {
    leftAt = Date.now();
  } else {
    latest = { at: Date.now(), away: Date.now() - leftAt };
    returns.next(latest.away);
  }
});

/**
 * Runs when the member comes back to the app, whose pages phones and browsers keep for days. It is told for how many milliseconds
 * the member was away, and runs once more when the phone finds its network a moment later.
 */
export function onAppReturn(run: (away: number) => unknown): void {
  const found = inject(SharedService).onNetworkFound.pipe(
    filter(() => Date.now() - latest.at < A_WHILE),
    map(() => latest.away),
  );
  merge(returns, found).pipe(takeUntilDestroyed()).subscribe(run);
}

/** The same, but only when the member was away for a minute (`A_WHILE`) or longer. */
export function afterAWhile(run: (away: number) => unknown): void {
  onAppReturn((away) => away >= A_WHILE && run(away));
}
