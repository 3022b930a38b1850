import { HttpErrorResponse } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { AlertController } from '@ionic/angular';
import {
  catchError,
  EMPTY,
  endWith,
  filter,
  map,
  NEVER,
  Observable,
  of,
  repeat,
  startWith,
  switchMap,
  throwError,
  timer,
  using,
} from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { keepTrying } from '../../helpers/keep-trying';
import { MediaServerInfo } from '../../models/live-session.model';
import { ApiService } from '../api.service';
import { OutsideHttp } from '../outside-http';
import { FilePlayer } from './file-player';
import { resumeStopped } from './start-video';
import { reportStream, StreamSettings, viewerOf } from './stream-settings';
import { WebRtcPlayer } from './webrtc-player';

/**
 * What a live screen shows:
 * - "waiting": there is no picture yet
 * - "file", "dash" or "webrtc": the technique that plays
 * - "refused": the browser plays only after a tap
 * - "broken": the player has failed and tries again
 * - "over": a recording has ended
 * - "gone": the media server doesn't know the stream
 */
export type Picture = 'waiting' | 'refused' | 'file' | 'dash' | 'webrtc' | 'broken' | 'over' | 'gone';

/** The elements that show the stream. The caller passes them, since a page below may have elements of the same name. */
export interface Surfaces {
  readonly file: HTMLVideoElement;
  readonly webrtc: HTMLVideoElement;
}

interface Stream {
  readonly id: string;
  readonly settings: StreamSettings;
  readonly surfaces: Surfaces;
  readonly server: MediaServerInfo;
  /** Whether to wait for a stream that the media server doesn't know yet. */
  readonly again: boolean;
}

/** "missing": the stream can't be played by this technique. */
type Attempt = Observable<Picture | 'missing'>;

/** Milliseconds before the next technique is tried. */
const SWITCH_AFTER = 3000;

const kinds = new Map<string, 'hls' | 'dash' | 'file'>([
  ['m3u8', 'hls'],
  ['mpd', 'dash'],
  ['mp4', 'file'],
  ['webm', 'file'],
  ['mov', 'file'],
  ['avi', 'file'],
]);

/** Plays a live stream of the media server, by the first technique that finds it. */
@Service()
export class MediaServerPlayback {
  private readonly alerts = inject(AlertController);
  private readonly api = inject(ApiService);
  private readonly files = inject(FilePlayer);
  private readonly http = inject(OutsideHttp);
  private readonly webRtc = inject(WebRtcPlayer);

  private readonly techniques = new Map<string, (stream: Stream, isFirst: boolean) => Attempt>([
    ['hls', (stream) => this.playLiveFile(stream, stream.id, 'm3u8')],
    // At the first try, the file has the name of the stream. Later it is looked for in a folder of that name.
    ['dash', (stream, isFirst) => this.playLiveFile(stream, isFirst ? stream.id : `${stream.id}/${stream.id}`, 'mpd')],
    ['webrtc', (stream) => this.playWebRtc(stream)],
    ['vod', (stream) => this.playRecording(stream)],
  ]);

  /**
   * Plays a stream until it is unsubscribed. The first "waiting" says that the search for it has begun. It completes when a
   * recording is over, or when the stream is gone and `again` is false.
   */
  play(id: string, settings: StreamSettings, surfaces: Surfaces, { again = false } = {}): Observable<Picture> {
    const playing = this.api.GetMediaServerInfo().pipe(
      unlessRefused(),
      keepTrying(),
      switchMap(({ data }) => this.start({ id, settings, surfaces, server: data, again })),
    );
    return using(
      () => resumeStopped([surfaces.file, surfaces.webrtc]),
      () => playing,
    );
  }

  private start(stream: Stream): Observable<Picture> {
    if (!stream.id) {
      this.alert('No stream specified. Please add ?id={STREAM_ID}  to the url');
      return EMPTY;
    }
    const [, file, type] = /^streams.(.*)\.(.*)$/.exec(stream.id) ?? [];
    if (file && type) return this.playFile(stream, file, type).pipe(startWith('waiting' as const));
    const [first = ''] = stream.settings.playOrder;
    if (!this.techniques.has(first)) {
      this.alert(
        'Unsupported play order requested. Supported formats are webrtc and hls. Use something like playOrder=webrtc,hls',
      );
    }
    return this.attempt(stream, first, true);
  }

  /** Tries one technique after the other, and then begins again. An unknown name ends the search. */
  private attempt(stream: Stream, name: string, isFirst = false): Observable<Picture> {
    const technique = this.techniques.get(name) ?? (() => NEVER);
    return technique(stream, isFirst).pipe(
      switchMap((outcome) =>
        outcome === 'missing'
          ? timer(SWITCH_AFTER).pipe(switchMap(() => this.attempt(stream, nextTo(name, stream.settings))))
          : of(outcome),
      ),
      startWith('waiting' as const),
    );
  }

  private playLiveFile(stream: Stream, name: string, type: 'm3u8' | 'mpd'): Attempt {
    const probe = (file: string) => this.exists(`${addressOf(stream, file, type)}?${viewerOf(stream.settings)}`);
    const adaptive = `${name}_adaptive`;
    let hasPlayed = false;
    return probe(adaptive).pipe(
      switchMap((isAdaptive) => (isAdaptive ? of(adaptive) : probe(name).pipe(map((isPlain) => isPlain && name)))),
      switchMap((found) => {
        hasPlayed ||= !!found;
        return found ? this.playFile(stream, found, type).pipe(endWith('broken' as const)) : of('missing' as const);
      }),
      // A host who has lost the connection comes back with the same stream.
      repeat({ delay: () => (hasPlayed ? timer(SWITCH_AFTER) : EMPTY) }),
      filter((picture) => picture !== 'missing' || !hasPlayed),
    );
  }

  private playRecording(stream: Stream): Attempt {
    const { server, settings } = stream;
    const given = Object.entries({
      token: settings.token,
      subscriberId: settings.subscriberId,
      subscriberCode: settings.subscriberCode,
    }).filter(([, value]) => value);
    const query = given.map(([name, value]) => `&${name}=${encodeURIComponent(value)}`).join('');
    // The id may be the name of the whole file.
    const candidates = [stream.id, ...settings.playTypes.map((type) => `${stream.id}.${type}`)];
    const find = ([file, ...others]: string[]): Observable<string | undefined> =>
      file
        ? this.exists(`${server.awS_S3_Url}/streams/${segments(file)}?${query}`).pipe(
            switchMap((isThere) => (isThere ? of(file) : find(others))),
          )
        : of(undefined);
    return find(candidates).pipe(
      switchMap((file) => {
        const [, name, type] = /^(.*)\.(.*)$/.exec(file ?? '') ?? [];
        return name && type ? this.playFile(stream, name, type) : of('missing' as const);
      }),
    );
  }

  private playFile(stream: Stream, name: string, extension: string): Observable<Picture> {
    const type = kinds.get(extension);
    if (!type) return NEVER;
    if (extension === 'mov' || extension === 'avi') this.alert(`Browsers do not support to play ${extension} format`);
    const { server, settings, surfaces } = stream;
    const address = addressOf(stream, name, extension);
    surfaces.file.poster = `${server.awS_CF_Url}/previews/${segments(name.replace(/_adaptive$/, ''))}.png`;
    return this.files
      .play(surfaces.file, {
        address: type === 'dash' ? `${address}?token=${encodeURIComponent(settings.token)}` : address,
        type,
        viewer: viewerOf(settings),
        targetLatency: settings.targetLatency,
      })
      .pipe(map((state) => (state !== 'playing' ? state : type === 'dash' ? 'dash' : 'file')));
  }

  private playWebRtc(stream: Stream): Attempt {
    const { id, settings, surfaces, server, again } = stream;
    const address = server.mediaServerWebRtcUrl;
    const signalling = address.includes('://') ? address : `wss://${address}`;
    return this.webRtc.play(surfaces.webrtc, signalling, id, settings, again).pipe(
      switchMap((state) => {
        if (state === 'unreadable') return this.attempt(stream, 'hls');
        return of(state === 'playing' ? ('webrtc' as const) : state);
      }),
    );
  }

  /** Whether the file exists. Without any answer it asks again, since the network may come back. */
  private exists(address: string): Observable<boolean> {
    return this.http.head(address).pipe(
      map(() => true),
      catchError((failure: HttpErrorResponse) => (failure.status ? of(false) : throwError(() => failure))),
      keepTrying((failure) => reportStream('The media server does not answer:', failure as Error)),
    );
  }

  private alert(message: string): void {
    void this.alerts.create({ message, buttons: ['OK'] }).then((alert) => alert.present());
  }
}

function addressOf({ server }: Stream, name: string, extension: string): string {
  return `${server.awS_CF_Url}/streams/${segments(name)}.${extension}`;
}

/** The name may come from a link, so it must not lead out of its folder. */
function segments(name: string): string {
  return name
    .split('/')
    .filter((part) => part !== '.' && part !== '..')
    .map(encodeURIComponent)
    .join('/');
}

function nextTo(name: string, { playOrder }: StreamSettings): string {
  // "vod" looks for its file again and again. No other technique leads to it.
  if (name === 'vod') return name;
  const next = playOrder[playOrder.indexOf(name) + 1] ?? playOrder[0] ?? '';
  return next === 'vod' ? '' : next;
}
