/*
 * Runs videoAccess inside a small component with a mocked back end and a fake clock. openScreen()
 * builds the component, announces the visit and lets the first second pass; each test then acts
 * and moves the clock on. The preview is 10 seconds long, so the steps of a test add up to a time
 * before or after that.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Observable, of, throwError } from 'rxjs';

import { ApiService } from '../../services/api.service';
import { videoAccess } from './video-access';

let isBought = false;
const GetVideosByIdentifierID = vi.fn((id: string): Observable<object> =>
  of({ status: 'success', data: { isPaidContent: id === 'paid' && !isBought, freeVideoLength: 10 } }),
);

@Component({ selector: 'app-screen', template: '' })
class ScreenComponent {
  readonly video = signal('paid');
  readonly access = videoAccess(this.video);
}

function buy({ access }: ScreenComponent): void {
  // Has to be set before onPaid(), which asks the back end again at once and would otherwise hear
  // that the video is still for sale.
  isBought = true;
  access.onPaid();
}

afterEach(() => vi.useRealTimers());

function openScreen() {
  // Has to come before the component is built, so that its timers and its Date.now() run on the
  // fake clock.
  vi.useFakeTimers();
  isBought = false;
  TestBed.configureTestingModule({
    providers: [{ provide: ApiService, useValue: { GetVideosByIdentifierID } }],
  });
  const screen = TestBed.createComponent(ScreenComponent);
  const page = screen.nativeElement as HTMLElement;
  document.body.append(page);
  page.dispatchEvent(new CustomEvent('ionViewWillEnter'));
  // Change detection runs on both sides of the step, to take up the changes made before it and
  // those that the timers bring.
  const pass = (seconds: number) => {
    screen.detectChanges();
    vi.advanceTimersByTime(1000 * seconds);
    screen.detectChanges();
  };
  pass(1);
  return { screen: screen.componentInstance, pass };
}

it.each([
  { act: () => undefined, isLocked: true, why: 'it was not bought' },
  { act: buy, isLocked: false, why: 'it was bought just before' },
  { act: ({ video }: ScreenComponent) => video.set('free'), isLocked: false, why: 'another one is shown by then' },
])('locks the video when its preview has ended: $isLocked, $why', ({ act, isLocked }) => {
  const { screen, pass } = openScreen();
  // One second from openScreen() and these 8 make 9, still inside the preview. The 3 after the act
  // make 12, which is past it.
  pass(8);
  expect(screen.access.isLocked()).toBe(false);
  act(screen);
  pass(3);
  expect(screen.access.isLocked()).toBe(isLocked);
});

it('sells no video twice while nobody answers what has become of the payment', () => {
  const { screen, pass } = openScreen();
  expect(screen.access.latest().paywall?.offers).toBe('buy');
  // From here on each request fails, so only onPaid() itself can turn the offer from 'buy' into
  // 'contact'.
  GetVideosByIdentifierID.mockReturnValue(throwError(() => 'Server Error'));
  buy(screen);
  pass(12);
  expect(screen.access.latest().paywall?.offers).toBe('contact');
});
