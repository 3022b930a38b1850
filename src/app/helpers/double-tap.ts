import { firstValueFrom, timer } from 'rxjs';

/** Milliseconds. Two taps within them are one double tap. */
export const DOUBLE_TAP = 500;

/** Keeps a button busy that does something else from now on: the member who taps it twice has meant the first. */
export async function doubleTapIsOver(): Promise<void> {
  await firstValueFrom(timer(DOUBLE_TAP));
}
