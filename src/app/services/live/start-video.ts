import { catchError, defer, fromEvent, map, Observable, retry, startWith, switchMap, take } from 'rxjs';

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
