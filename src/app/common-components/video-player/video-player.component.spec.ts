/*
 * Double-clicks on the real component's video under fake timers and reads the position after each
 * jump. A wait below the 2000 ms of a run lets the next jump grow, so three taps add 10, 20 and
 * 30.
 */
import { TestBed } from '@angular/core/testing';

import { BrowserPhone } from '../../native/browser-phone';
import { Phone } from '../../native/phone';
import { VideoPlayerComponent } from './video-player.component';

/**
 * Used as `clientX`. They fall on different halves only while the video's box measures 0 wide at x
 * = 0, which puts the middle at 0.
 */
const [left, right] = [-1, 1];

afterEach(() => vi.useRealTimers());

it.each([
  { taps: [right, right, right], wait: 1900, positions: [1010, 1030, 1060], why: 'each jump is longer' },
  { taps: [right, right], wait: 2100, positions: [1010, 1020], why: 'a pause ends the run' },
  { taps: [left, left, right], wait: 100, positions: [990, 970, 980], why: 'so does the other half' },
])('jumps to $positions: $why', ({ taps, wait, positions }) => {
  vi.useFakeTimers();
  TestBed.configureTestingModule({ providers: [{ provide: Phone, useClass: BrowserPhone }] });
  const player = TestBed.createComponent(VideoPlayerComponent);
  player.detectChanges();
  const video = (player.nativeElement as HTMLElement).querySelector('video');
  if (!video) throw new Error('There is no video.');
  // A plain writable value, so that each jump adds to exactly 1000.
  Object.defineProperty(video, 'currentTime', { value: 1000, writable: true });
  const reached = taps.map((clientX) => {
    video.dispatchEvent(new MouseEvent('dblclick', { bubbles: true, clientX }));
    vi.advanceTimersByTime(wait);
    return video.currentTime;
  });
  expect(reached).toEqual(positions);
});
