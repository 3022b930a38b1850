import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, map, merge, Subject } from 'rxjs';

import { SharedService } from './shared.service';

/** Milliseconds after which the data on a page counts as old. */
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
 * Runs when the member comes back to the app: phones and browsers keep its pages for days. `away` tells how many milliseconds
 * that took. If the phone finds its network a moment later, it runs a second time.
 */
export function onAppReturn(run: (away: number) => unknown): void {
  const found = inject(SharedService).onNetworkFound.pipe(
    filter(() => Date.now() - latest.at < A_WHILE),
    map(() => latest.away),
  );
  merge(returns, found).pipe(takeUntilDestroyed()).subscribe(run);
}

/** Runs when the member comes back to the app after a minute (`A_WHILE`) or longer. */
export function afterAWhile(run: (away: number) => unknown): void {
  onAppReturn((away) => away >= A_WHILE && run(away));
}
