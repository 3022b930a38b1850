import { Service } from '@angular/core';
import { from, fromEvent, map, merge, Observable, retry, Subject, switchMap, takeWhile, timer } from 'rxjs';

import { startVideo } from './start-video';

/** "refused" until the member taps, "broken" until the player has recovered. */
export type FileState = 'playing' | 'refused' | 'broken' | 'over';

export interface MediaFile {
  readonly address: string;
  readonly type: 'hls' | 'dash' | 'file';
  /** Shown until there is a picture. */
  readonly poster: string;
  /** What each request of the HLS engine carries, if anything. */
  readonly viewer?: string;
  /** Seconds behind the camera, for DASH. */
  readonly targetLatency?: number;
}

/** Loads a file into the element. Fails when it can't go on; ends when it is unsubscribed. */
type Engine = (video: HTMLVideoElement, file: MediaFile) => Observable<never>;

/** Milliseconds from a failure to the next try. */
const RETRY_AFTER = 3000;

/** Plays streams and recordings that lie in files. */
@Service()
export class FilePlayer {
  play(video: HTMLVideoElement, file: MediaFile): Observable<FileState> {
    const failures = new Subject<FileState>();
    const isReady = fromEvent(video, 'loadeddata').pipe(switchMap(() => startVideo(video)));
    const isOver = fromEvent(video, 'ended').pipe(map(() => 'over' as const));
    const loading = engines[file.type](video, file).pipe(
      retry({
        delay: (failure) => {
          console.warn(`${file.address} can't be played now:`, failure);
          failures.next('broken');
          return timer(RETRY_AFTER);
        },
      }),
    );
    video.poster = file.poster;
    return merge(failures, isReady, isOver, loading).pipe(takeWhile((state) => state !== 'over', true));
  }
}

const withBrowser: Engine = (video, { address }) =>
  new Observable((subscriber) => {
    const failing = fromEvent(video, 'error').subscribe(() => subscriber.error(video.error));
    video.src = address;
    return () => {
      failing.unsubscribe();
      video.removeAttribute('src');
      video.load();
    };
  });

const withHls: Engine = (video, file) =>
  from(import('hls.js')).pipe(
    switchMap(({ default: Hls }) => {
      const { viewer } = file;
      const withViewer = (address: string) =>
        viewer ? `${address}${address.includes('?') ? '&' : '?'}${viewer}` : address;
      // Older iPhones play such streams by themselves, and only so.
      if (!Hls.isSupported()) return withBrowser(video, { ...file, address: withViewer(file.address) });
      return new Observable<never>((subscriber) => {
        const hls = new Hls({ xhrSetup: (request, address) => request.open('GET', withViewer(address)) });
        hls.on(Hls.Events.ERROR, (_, { fatal, error }) => {
          if (fatal) subscriber.error(error);
        });
        hls.loadSource(file.address);
        hls.attachMedia(video);
        return () => hls.destroy();
      });
    }),
  );

const withDash: Engine = (video, { address, targetLatency }) =>
  from(import('dashjs')).pipe(
    switchMap(
      ({ MediaPlayer }) =>
        new Observable<never>((subscriber) => {
          const player = MediaPlayer().create();
          player.updateSettings({
            streaming: {
              delay: { liveDelay: targetLatency },
              // It plays up to half as fast again to catch up, unless it is half a minute behind.
              liveCatchup: { enabled: true, playbackRate: { min: -0.5, max: 0.5 }, liveThreshold: 30 },
            },
          });
          player.on(MediaPlayer.events.ERROR, ({ error }) => subscriber.error(error));
          player.initialize(video, address, false);
          return () => player.destroy();
        }),
    ),
  );

const engines = { hls: withHls, dash: withDash, file: withBrowser };
