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

/** A key counts as a tap, for members who use neither a finger nor a mouse. */
const taps = (): Observable<Event> =>
  merge(...['click', 'keydown'].map((event) => fromEvent(document, event, { capture: true })));

/**
 * Starts a video with its sound. Browsers refuse that to a page that the member has not touched yet, as after a link from
 * outside: then the next tap starts it.
 */
export function startVideo(video: HTMLVideoElement): Observable<'playing' | 'refused'> {
  const play = defer(() => video.play()).pipe(map(() => 'playing' as const));
  const playOnTap = taps().pipe(
    // Browsers don't count some keys, such as Escape. So this goes on until the video plays.
    exhaustMap(() => play.pipe(catchError(() => EMPTY))),
    take(1),
    startWith('refused' as const),
  );
  // The first try fails if a stream is attached to the element at the same moment.
  return play.pipe(
    retry(1),
    catchError(() => playOnTap),
  );
}

/**
 * Phones stop a video for a call, or when the headphones are pulled out. Videos without controls continue with the next tap, or
 * when the member comes back to the app.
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
