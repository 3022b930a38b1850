import { interval, MonoTypeOperatorFunction, retry, timer } from 'rxjs';

import { whileVisited } from './pages/while-visited';

/** Milliseconds from a failure to the next try. */
const TRY_AGAIN_AFTER = 3000;

/**
 * Repeats a failed request until it works or is unsubscribed, for data that a screen can't do without. Add it to a visit, so that
 * it ends when the member leaves: `stay.add(this.api.GetLiveSessionByID(id).pipe(keepTrying()).subscribe(…))`.
 */
export function keepTrying<Value>(onFailure?: (failure: unknown) => void): MonoTypeOperatorFunction<Value> {
  return retry({
    delay: (failure) => {
      onFailure?.(failure);
      return timer(TRY_AGAIN_AFTER);
    },
  });
}

/**
 * Reloads a failed value or list until it is there: `untilThere(loadedValue(…))`. It pauses while the member is on another page.
 */
export function untilThere<Loaded extends { readonly failed: () => boolean; readonly reload: () => unknown }>(
  loaded: Loaded,
): Loaded {
  whileVisited(
    () => loaded.failed() || undefined,
    (_, stay) => stay.add(interval(TRY_AGAIN_AFTER).subscribe(() => loaded.reload())),
  );
  return loaded;
}
