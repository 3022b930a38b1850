/*
 * Checks in which order MediaServerPlayback looks for a stream, and what it does when a try fails.
 * watch() replaces both players by fakes and answers for the media server: a probed file exists if
 * its name is in files. Probes and players write into the same list, tried, so it shows the order
 * across techniques. The clock is faked, and wait() moves it second by second, answering open
 * requests before each step.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular';
import { from, NEVER, Observable, of, startWith } from 'rxjs';

import { ApiService } from '../api.service';
import { FilePlayer, FileState, MediaFile } from './file-player';
import { MediaServerPlayback, Picture, Surfaces } from './media-server-playback';
import { readStreamSettings } from './stream-settings';
import { ConnectionState, WebRtcPlayer } from './webrtc-player';

const info = { mediaServerWebRtcUrl: 'media.example/rtc', awS_CF_Url: 'https://cdn', awS_S3_Url: 'https://vod' };

/** Watches a stream for so many seconds, and writes down what the app tries. */
function watch(
  id: string,
  query: object,
  { files = [] as string[], webRtc = 'gone' as ConnectionState, seconds = 10, breaksOff = false },
) {
  const tried: string[] = [];
  const isPlaying = <State>(state: State): Observable<State> => NEVER.pipe(startWith(state));
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: AlertController, useValue: {} },
      { provide: ApiService, useValue: { GetMediaServerInfo: () => of({ status: 'success', data: info }) } },
      {
        provide: FilePlayer,
        useValue: {
          play: (_: unknown, { address, type }: MediaFile) => {
            tried.push(`play ${type} ${address.replace('https://cdn/streams/', '')}`);
            // Completing after "over" is what lets the playback of a live file add "broken" and
            // search again.
            return breaksOff ? from<FileState[]>(['playing', 'over']) : isPlaying<FileState>('playing');
          },
        },
      },
      {
        provide: WebRtcPlayer,
        useValue: {
          play: (_: unknown, signalling: string) => {
            tried.push(signalling);
            return webRtc === 'playing' ? isPlaying(webRtc) : of(webRtc);
          },
        },
      },
    ],
  });
  const server = TestBed.inject(HttpTestingController);
  const pictures: Picture[] = [];
  const watching = TestBed.inject(MediaServerPlayback)
    .play(id, readStreamSettings(query), { file: {} } as Surfaces)
    .subscribe((picture) => pictures.push(picture));
  onTestFinished(() => watching.unsubscribe());
  const answer = () => {
    // An answer can set off the next probe at once, as a 404 for a_adaptive.m3u8 does for a.m3u8,
    // so this goes on until no request is open.
    for (let [request] = server.match(() => true); request; [request] = server.match(() => true)) {
      const file = request.request.url.replace(/^.*\/streams\/|\?.*$/g, '');
      tried.push(file);
      // The entry "no answer" is a switch, not a file: a ProgressEvent gives status 0, which the
      // playback takes for a lost network, not for a missing file.
      if (files.includes('no answer')) request.error(new ProgressEvent('error'));
      else request.flush(null, files.includes(file) ? {} : { status: 404, statusText: 'Not Found' });
    }
  };
  const wait = (time: number) => {
    for (let second = 0; second < time; second++) {
      // What the last second sets off stays unanswered until the next wait().
      answer();
      vi.advanceTimersByTime(1000);
    }
  };
  wait(seconds);
  return { tried, pictures, files, watching, wait };
}

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const probes = ['a_adaptive.m3u8', 'a.m3u8'];
const signalling = 'wss://media.example/rtc';

it.each([
  { files: probes, query: {}, tried: ['a_adaptive.m3u8', 'play hls a_adaptive.m3u8'], why: 'several sizes' },
  { files: ['a.m3u8'], query: {}, tried: [...probes, 'play hls a.m3u8'], why: 'one size' },
  { files: [], query: {}, tried: [...probes, signalling], why: 'the media server knows no such stream' },
  {
    files: ['a.m3u8'],
    query: { playOrder: 'webrtc' },
    webRtc: 'unreadable' as const,
    tried: [signalling, ...probes, 'play hls a.m3u8'],
    why: 'the browser lacks the codec',
  },
  {
    files: [],
    query: { playOrder: 'dash,webrtc' },
    webRtc: 'missing' as const,
    tried: ['a_adaptive.mpd', 'a.mpd', signalling, 'a/a_adaptive.mpd', 'a/a.mpd', signalling],
    why: 'round and round, with the folder of the stream',
  },
  { files: [], query: { playOrder: 'hls,vod' }, tried: probes, why: 'a recording is looked for first or not at all' },
  {
    files: ['a.webm'],
    query: { playOrder: 'vod', playType: 'webm,mp4' },
    tried: ['a', 'a.webm', 'play file a.webm'],
    why: 'a recording of the type asked for',
  },
])('tries $tried: $why', ({ files, query, webRtc = 'gone' as ConnectionState, tried }) => {
  // With 3 seconds between techniques, 10 seconds hold the tries at 0, 3, 6 and 9. For
  // "dash,webrtc" these are two full rounds, of which only the second looks in the folder.
  expect(watch('a', query, { files, webRtc, seconds: 10 }).tried).toEqual(tried);
});

it('plays a file of the media server at once, and only from below its folder', () => {
  // The id is split into "../a b/film" and "mp4". The ".." is dropped and the space encoded, and
  // no probe comes before the player.
  expect(watch('streams/../a b/film.mp4', {}, {}).tried).toEqual(['play file a%20b/film.mp4']);
});

it('looks for a stream until it is there, and starts nothing after leaving', () => {
  // The rounds start at 0 and 3 seconds. One at 6 would find the file pushed below, if the search
  // still ran.
  const { tried, files, watching, wait } = watch('a', { playOrder: 'hls' }, { seconds: 4 });
  expect(tried).toEqual([...probes, ...probes]);
  files.push('a.m3u8');
  watching.unsubscribe();
  wait(10);
  expect(tried).toHaveLength(4);
});

it('goes on where it was once the network is back, and keeps the token of the viewer to itself', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { tried, files, wait } = watch('a', { token: 'secret' }, { files: ['no answer'], seconds: 4 });
  // Without an answer the same file is asked for again. Only a 404 leads on to a.m3u8.
  expect(tried).toEqual(['a_adaptive.m3u8', 'a_adaptive.m3u8']);
  expect(warn).toHaveBeenCalled();
  expect(JSON.stringify(warn.mock.calls)).not.toContain('secret');
  // Changes the array that the answers read, which brings the network back.
  files.splice(0, 1, 'a.m3u8');
  wait(4);
  expect(tried.slice(2)).toEqual([...probes, 'play hls a.m3u8']);
});

it('finds a live stream again that has broken off, and plays a recording once', () => {
  const live = watch('a', {}, { files: ['a.m3u8'], breaksOff: true, seconds: 1 });
  // The file is missing at 3 and 6 seconds. Those tries add no picture, since the stream has
  // played before. The try at 9 seconds finds it again.
  live.files.pop();
  live.wait(8);
  live.files.push('a.m3u8');
  live.wait(3);
  expect(live.pictures).toEqual(['waiting', 'file', 'over', 'broken', 'file', 'over', 'broken']);
  live.watching.unsubscribe();

  // TestBed can't be configured again once something has been injected from it, as the first
  // watch() did.
  TestBed.resetTestingModule();
  const recording = watch('a', { playOrder: 'vod' }, { files: ['a.mp4'], breaksOff: true });
  expect(recording.pictures).toEqual(['waiting', 'file', 'over']);
});
