import {
  catchError,
  defer,
  EMPTY,
  exhaustMap,
  fromEvent,
  map,
  merge,
  Observable,
  retry,
  startWith,
  Subscription,
  take,
} from 'rxjs';

/** Whoever works without a finger or a mouse taps with any key. */
const taps = (): Observable<Event> =>
  merge(...['click', 'keydown'].map((event) => fromEvent(document, event, { capture: true })));

/**
 * Starts a video with its sound. Browsers refuse that to a page that the member has not touched yet, as after a link from
 * outside: then the next tap starts it.
 */
export function startVideo(video: HTMLVideoElement): Observable<'playing' | 'refused'> {
  const play = defer(() => video.play()).pipe(map(() => 'playing' as const));
  const playOnTap = taps().pipe(
    // Escape and the like don't count as a touch.
    exhaustMap(() => play.pipe(catchError(() => EMPTY))),
    take(1),
    startWith('refused' as const),
  );
  // A stream that is attached just now interrupts the first try.
  return play.pipe(
    retry(1),
    catchError(() => playOnTap),
  );
}

/**
 * Phones stop a video for a call, and when the headphones are pulled out. Those without controls go on with the next tap,
 * or when the member comes back to the app.
 */
export function resumeStopped(videos: readonly HTMLVideoElement[]): Subscription {
  const { HAVE_CURRENT_DATA } = HTMLMediaElement;
  return merge(taps(), fromEvent(document, 'visibilitychange')).subscribe(() => {
    if (document.hidden) return;
    for (const video of videos) {
      const isStopped = video.paused && !video.ended && video.readyState >= HAVE_CURRENT_DATA;
      if (isStopped) video.play().catch(() => undefined);
    }
  });
}
