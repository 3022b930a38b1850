import { Observable, timer } from 'rxjs';

const LONGEST = 60_000;

/**
 * Delays for asking the back end again and again: `repeat({ delay: lessOften(5000) })` waits five seconds at first, and later up
 * to a minute. The delays vary by a fifth, so that not all members ask at the same moment.
 */
export function lessOften(first: number): (count: number) => Observable<0> {
  return (count) => timer(Math.min(first * 1.1 ** (count - 1), LONGEST) * (0.8 + Math.random() * 0.4));
}
