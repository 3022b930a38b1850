/*
 * Follows the price of a video through two refusals: it starts as the one handed in and is then
 * replaced by what the back end answers each time.
 */
import { TestBed } from '@angular/core/testing';
import { NEVER, of } from 'rxjs';

import { prepareOverlays } from '../../../../testing/overlays';
import { AuthenticationService } from '../../../services/authentication.service';
import { videoPurchase } from './video-purchase';

it('costs what the back end says, anew after each refusal', async () => {
  // `shift` hands out one price per request, so 600 belongs to the first refusal and 700 to the
  // second.
  const prices = [600, 700];
  prepareOverlays({ GetVideosByIdentifierID: () => of({ status: 'success', data: { price: prices.shift() } }) });
  vi.spyOn(TestBed.inject(AuthenticationService), 'GetCountryByCommunityID').mockReturnValue(NEVER);
  const content = { contentID: 'film', postID: 'film', channelID: 7, contentType: 'Video' };
  const { flow, price } = TestBed.runInInjectionContext(() =>
    videoPurchase({ content: () => content, price: () => 500, purpose: () => 'content', source: 'Mobile' }),
  );
  // Nothing has been refused yet, so the price from the terms counts.
  expect(price()).toBe('500');
  flow.profile.refused?.();
  await vi.waitUntil(() => price() === '600');
  flow.profile.refused?.();
  await vi.waitUntil(() => price() === '700');
});
