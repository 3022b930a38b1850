/*
 * Checks that `share_with` shares only for the latest of several taps on a link whose short link
 * is still being made. The phone is a stub whose `share` counts the lists opened.
 */
import { TestBed } from '@angular/core/testing';

import { Phone, ShortLinkRequest } from '../native/phone';
import { SocialMediaService } from './social-media.service';

it('opens the list of targets once after two quick taps, and again for the next one and for another link', async () => {
  const share = vi.fn(() => Promise.resolve());
  const phone = { createShortLink: () => Promise.resolve('https://go.example/1'), share };
  TestBed.configureTestingModule({ providers: [{ provide: Phone, useValue: phone }] });
  const media = TestBed.inject(SocialMediaService);
  const tap = (link = '/1') => media.share_with({ link } as ShortLinkRequest);

  tap();
  tap();
  await vi.waitFor(() => expect(share).toHaveBeenCalled());
  expect(share).toHaveBeenCalledTimes(1);
  // Each link has its own latest tap, so both of these count: 1 from before, plus 1 and 1, makes
  // 3.
  tap();
  tap('/2');
  await vi.waitFor(() => expect(share).toHaveBeenCalledTimes(3));
});
