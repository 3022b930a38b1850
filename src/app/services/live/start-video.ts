import { catchError, defer, fromEvent, Observable, switchMap, take } from 'rxjs';

/**
 * Starts a video with its sound. A browser refuses that before the member has touched the page, as after a link from
 * outside: then the next tap starts it.
 */
export function startVideo(video: HTMLVideoElement): Observable<unknown> {
  const play = defer(() => video.play());
  return play.pipe(
    catchError(() =>
      fromEvent(document, 'click', { capture: true }).pipe(
        take(1),
        switchMap(() => play),
      ),
    ),
  );
}
