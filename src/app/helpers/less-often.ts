import { Observable, timer } from 'rxjs';

const LONGEST = 60_000;

/**
 * For what nobody announces and many wait for: `repeat({ delay: lessOften(5000) })` asks again after that many milliseconds
 * at first, later every minute, and not at the same moment as all others.
 */
export function lessOften(first: number): (count: number) => Observable<0> {
  return (count) => timer(Math.min(first * 1.1 ** (count - 1), LONGEST) * (0.8 + Math.random() * 0.4));
}
