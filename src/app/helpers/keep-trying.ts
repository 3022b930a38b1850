import { MonoTypeOperatorFunction, retry, timer } from 'rxjs';

/** Milliseconds from a failure to the next try. */
const TRY_AGAIN_AFTER = 3000;

/** For what a screen can't do without: after each failure it is tried again, until it works or the screen is left. */
export function keepTrying<Value>(onFailure?: (failure: unknown) => void): MonoTypeOperatorFunction<Value> {
  return retry({
    delay: (failure) => {
      onFailure?.(failure);
      return timer(TRY_AGAIN_AFTER);
    },
  });
}
