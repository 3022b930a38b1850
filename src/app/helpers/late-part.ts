import { Subject } from 'rxjs';

/** A part of the app could not be loaded. `PageRenewal` finds out why. */
export const partMissing = new Subject<void>();

/** For what is too heavy to come with the screens: `latePart(() => import('hls.js'))`. */
export async function latePart<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (failure) {
    partMissing.next();
    throw failure;
  }
}
