import { Service } from '@angular/core';
import {
  defer,
  exhaustMap,
  filter,
  fromEvent,
  map,
  merge,
  Observable,
  Subject,
  switchMap,
  takeUntil,
  takeWhile,
  timer,
} from 'rxjs';

import { keepTrying } from '../../helpers/keep-trying';
import { latePart } from '../../helpers/late-part';
import { startVideo } from './start-video';
import { reportStream } from './stream-settings';

/** "refused": the browser plays only after a tap. "broken": the player has failed and tries again. */
export type FileState = 'playing' | 'refused' | 'broken' | 'over';

export interface MediaFile {
  readonly address: string;
  readonly type: 'hls' | 'dash' | 'file';
  /** The query that is added to each request of the HLS engine. */
  readonly viewer?: string;
  /** Seconds behind the camera, for DASH. */
  readonly targetLatency?: number;
}

/** Loads a file into the element. It emits once, fails if it can't go on, and stops when it is unsubscribed. */
type Engine = (video: HTMLVideoElement, file: MediaFile) => Observable<'loading'>;

/** Milliseconds for which the picture may stand still. After that, the stream is loaded again. */
const LOST_AFTER = 15_000;

/** Plays streams and recordings that lie in files. */
@Service()
export class FilePlayer {
  /** Plays a stream until it is over. */
  play(video: HTMLVideoElement, file: MediaFile): Observable<FileState> {
    const isBroken = this.load(video, file).pipe(filter((state) => state === 'broken'));
    const isReady = fromEvent(video, 'loadeddata').pipe(switchMap(() => startVideo(video)));
    const isOver = fromEvent(video, 'ended').pipe(map(() => 'over' as const));
    return merge(isBroken, isReady, isOver).pipe(takeWhile((state) => state !== 'over', true));
  }

  /** Loads a film until it is unsubscribed. After a failure it begins again from the start. */
  load(video: HTMLVideoElement, file: MediaFile): Observable<'loading' | 'broken'> {
    const failures = new Subject<'broken'>();
    const loading = engines[file.type](video, file).pipe(
      keepTrying((failure) => {
        reportStream(`${file.address} can't be played now:`, failure as Error);
        failures.next('broken');
      }),
    );
    return merge(failures, loading);
  }
}

const withBrowser: Engine = (video, { address }) =>
  new Observable((subscriber) => {
    const failing = fromEvent(video, 'error').subscribe(() => subscriber.error(video.error));
    video.src = address;
    subscriber.next('loading');
    return () => {
      failing.unsubscribe();
      video.removeAttribute('src');
      video.load();
    };
  });

const withHls: Engine = (video, file) =>
  defer(() => latePart(() => import('hls.js'))).pipe(
    switchMap(({ default: Hls }) => {
      const { viewer } = file;
      const withViewer = (address: string) =>
        viewer ? `${address}${address.includes('?') ? '&' : '?'}${viewer}` : address;
      // Older iPhones can't run hls.js, but play such streams themselves.
      if (!Hls.isSupported()) return withBrowser(video, { ...file, address: withViewer(file.address) });
      return new Observable<'loading'>((subscriber) => {
        const hls = new Hls({
          xhrSetup: (request, address) => request.open('GET', withViewer(address)),
          // Seconds of the film that stay in memory after they were seen. Without a limit, it would fill up.
          backBufferLength: 30,
        });
        hls.on(Hls.Events.ERROR, (_, { fatal, error }) => {
          if (fatal) subscriber.error(error);
        });
        hls.loadSource(file.address);
        hls.attachMedia(video);
        subscriber.next('loading');
        return () => hls.destroy();
      });
    }),
  );

const withDash: Engine = (video, { address, targetLatency }) =>
  defer(() => latePart(() => import('dashjs'))).pipe(
    switchMap(
      ({ MediaPlayer }) =>
        new Observable<'loading'>((subscriber) => {
          const player = MediaPlayer().create();
          player.updateSettings({
            streaming: {
              delay: { liveDelay: targetLatency },
              // Plays up to 1.5 times as fast to catch up, but not if it is half a minute behind.
              liveCatchup: { enabled: true, playbackRate: { min: -0.5, max: 0.5 }, liveThreshold: 30 },
            },
          });
          player.on(MediaPlayer.events.ERROR, ({ error }) => subscriber.error(error));
          player.initialize(video, address, false);
          subscriber.next('loading');
          return () => player.destroy();
        }),
    ),
  );

/**
 * After a gap in the connection, players may wait forever for the missing part. So this fails if the picture stands still for too
 * long, and the stream is loaded again.
 */
const unlessLost =
  (engine: Engine): Engine =>
  (video, file) => {
    const isLost = fromEvent(video, 'waiting').pipe(
      exhaustMap(() => timer(LOST_AFTER).pipe(takeUntil(fromEvent(video, 'playing')))),
      map((): never => {
        throw new Error('The picture stands still.');
      }),
    );
    return merge(engine(video, file), isLost);
  };

const engines = { hls: unlessLost(withHls), dash: unlessLost(withDash), file: withBrowser };
