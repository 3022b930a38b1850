import {
  catchError,
  defer,
  fromEvent,
  map,
  merge,
  Observable,
  retry,
  startWith,
  Subscription,
  switchMap,
  take,
} from 'rxjs';

/**
 * Starts a video with its sound. Browsers refuse that to a page that the member has not touched yet, as after a link from
 * outside: then the next tap starts it.
 */
export function startVideo(video: HTMLVideoElement): Observable<'playing' | 'refused'> {
  const play = defer(() => video.play()).pipe(map(() => 'playing' as const));
  const playOnTap = fromEvent(document, 'click', { capture: true }).pipe(
    take(1),
    switchMap(() => play),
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
  return merge(fromEvent(document, 'click', { capture: true }), fromEvent(document, 'visibilitychange')).subscribe(
    () => {
      if (document.hidden) return;
      for (const video of videos) {
        const isStopped = video.paused && !video.ended && video.readyState >= HAVE_CURRENT_DATA;
        if (isStopped) video.play().catch(() => undefined);
      }
    },
  );
}
