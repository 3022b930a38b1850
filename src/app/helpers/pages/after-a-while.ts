import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { filter, Subject } from 'rxjs';

/** Milliseconds after which what a page shows may be old. */
const A_WHILE = 60_000;

/** Each return to the app, with the milliseconds that the member was away. */
const returns = new Subject<number>();

let leftAt = Date.now();
document.addEventListener('visibilitychange', () => {
  if (document.hidden) leftAt = Date.now();
  else returns.next(Date.now() - leftAt);
});

/** Runs when the member comes back to the app: phones and browsers keep its pages for days. */
export function afterAWhile(run: () => unknown, atLeast = A_WHILE): void {
  returns
    .pipe(
      filter((away) => away >= atLeast),
      takeUntilDestroyed(),
    )
    .subscribe(run);
}
