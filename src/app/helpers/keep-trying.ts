import { interval, MonoTypeOperatorFunction, retry, timer } from 'rxjs';

import { whileVisited } from './pages/while-visited';

/** Milliseconds from a failure to the next try. */
const TRY_AGAIN_AFTER = 3000;

/**
 * For what a screen can't do without: after each failure it is tried again, until it works or is unsubscribed. So it belongs to a
 * visit: `stay.add(this.api.GetLiveSessionByID(id).pipe(keepTrying()).subscribe(…))`.
 */
export function keepTrying<Value>(onFailure?: (failure: unknown) => void): MonoTypeOperatorFunction<Value> {
  return retry({
    delay: (failure) => {
      onFailure?.(failure);
      return timer(TRY_AGAIN_AFTER);
    },
  });
}

/** The same for what is loaded as long as the page lives: `untilThere(loadedValue(…))`. While the page is left or covered, it rests. */
export function untilThere<Loaded extends { readonly failed: () => boolean; readonly reload: () => unknown }>(
  loaded: Loaded,
): Loaded {
  whileVisited(
    () => loaded.failed() || undefined,
    (_, stay) => stay.add(interval(TRY_AGAIN_AFTER).subscribe(() => loaded.reload())),
  );
  return loaded;
}
