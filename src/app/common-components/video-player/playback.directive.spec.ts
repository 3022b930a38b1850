/*
 * Tests when `PlaybackDirective` starts a film and how it recovers one. A subject stands in for
 * the states of `FilePlayer`, and page, sheet and media events are sent by hand, so each test sets
 * the order itself. After `openPage` the film is subscribed to but not started, because that takes
 * a 'loading'.
 */
import { Component, viewChild } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';

import { Phone } from '../../native/phone';
import { FilePlayer } from '../../services/live/file-player';
import { PlaybackDirective } from './playback.directive';

@Component({ imports: [PlaybackDirective], template: '<video appPlayback="film.mp4"></video>' })
class PageComponent {
  readonly playback = viewChild.required(PlaybackDirective);
}

function openPage() {
  const states = new Subject<'loading' | 'broken'>();
  TestBed.configureTestingModule({
    providers: [
      { provide: FilePlayer, useValue: { load: () => states } },
      { provide: Phone, useValue: { useLoudspeaker: () => undefined } },
    ],
  });
  // Resolves at once, like a start that the browser allows.
  const play = vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  const page = TestBed.createComponent(PageComponent);
  page.detectChanges();
  const element = page.nativeElement as HTMLElement;
  document.body.append(element);
  element.dispatchEvent(new CustomEvent('ionViewWillEnter'));
  return { states, play, element, playback: page.componentInstance.playback() };
}

it.each([
  { isPaused: false, why: 'it played' },
  { isPaused: true, why: 'the member has paused it' },
])('goes on where a film has broken off, and as it was: $why', ({ isPaused }) => {
  const { states, play, playback } = openPage();
  const { video } = playback;
  /** What the browser tells of the film. */
  const tell = (event: string, now: Partial<HTMLVideoElement>) => {
    // `paused` has no setter, so the values are defined on the element itself. They are writable
    // because the directive later assigns `currentTime`.
    for (const [name, value] of Object.entries(now)) Object.defineProperty(video, name, { value, writable: true });
    video.dispatchEvent(new Event(event));
  };

  states.next('loading');
  tell('timeupdate', { currentTime: 40, paused: isPaused });
  // Forgets the first start, so that the count below covers the recovery alone.
  play.mockClear();
  states.next('broken');
  expect(playback.isBroken()).toBe(true);
  // A reset like this must not be followed: while the failure lasts, position 40 and the state
  // from before it are kept.
  tell('timeupdate', { currentTime: 0, paused: true });
  states.next('loading');
  // Now the directive puts the film back to 40 and ends the failure.
  tell('loadedmetadata', {});
  expect([playback.isBroken(), video.currentTime]).toEqual([false, 40]);
  expect(play).toHaveBeenCalledTimes(isPaused ? 0 : 1);
});

it('begins once the sheet over its page has gone', () => {
  const { states, play } = openPage();
  const sheet = document.body.appendChild(document.createElement('ion-modal'));
  states.next('loading');
  expect(play).not.toHaveBeenCalled();
  sheet.remove();
  document.dispatchEvent(new CustomEvent('ionModalDidDismiss'));
  expect(play).toHaveBeenCalledOnce();
});

it('does not begin behind the next page when the library that plays it loads late', () => {
  const { states, play, element } = openPage();
  element.dispatchEvent(new CustomEvent('ionViewWillLeave'));
  // The visit is over, so this 'loading' starts nothing.
  states.next('loading');
  expect(play).not.toHaveBeenCalled();
  // The film is still subscribed to and has not failed, so the new visit starts it without another
  // load.
  element.dispatchEvent(new CustomEvent('ionViewWillEnter'));
  expect(play).toHaveBeenCalledOnce();
});
