import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';

import { BrowserPhone } from '../../native/browser-phone';
import { Phone } from '../../native/phone';
import { ApiService } from '../../services/api.service';
import { videoAccess } from './video-access';

let isBought = false;
const GetVideosByIdentifierID = vi.fn((id: string) =>
  of({ status: 'success', data: { isPaidContent: id === 'paid' && !isBought, freeVideoLength: 10 } }),
);

@Component({ selector: 'app-screen', template: '' })
class ScreenComponent {
  readonly video = signal('paid');
  readonly access = videoAccess(this.video);
}

function buy({ access }: ScreenComponent): void {
  isBought = true;
  access.askAgain();
}

afterEach(() => vi.useRealTimers());

it.each([
  { act: () => undefined, isLocked: true, why: 'it was not bought' },
  { act: buy, isLocked: false, why: 'it was bought just before' },
  { act: ({ video }: ScreenComponent) => video.set('free'), isLocked: false, why: 'another one is shown by then' },
])('locks the video when its preview has ended: $isLocked, $why', ({ act, isLocked }) => {
  vi.useFakeTimers();
  isBought = false;
  TestBed.configureTestingModule({
    providers: [
      { provide: ApiService, useValue: { GetVideosByIdentifierID } },
      { provide: Phone, useClass: BrowserPhone },
    ],
  });
  const screen = TestBed.createComponent(ScreenComponent);
  const pass = (seconds: number) => {
    screen.detectChanges();
    vi.advanceTimersByTime(1000 * seconds);
    screen.detectChanges();
  };
  const page = screen.nativeElement as HTMLElement;
  document.body.append(page);
  page.dispatchEvent(new CustomEvent('ionViewWillEnter'));
  pass(1);
  pass(8);
  expect(screen.componentInstance.access.isLocked()).toBe(false);
  act(screen.componentInstance);
  pass(3);
  expect(screen.componentInstance.access.isLocked()).toBe(isLocked);
});
