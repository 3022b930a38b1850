/*
 * Runs `goingLive` against a stubbed API, once with a token granted and once with it refused. Both
 * cases expect the session to be registered with the store's data, but only the granted one may
 * lead to the live sale screen.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { of } from 'rxjs';

import { prepareOverlays } from '../../../testing/overlays';
import { RelationalPostRow } from '../../models/post.model';
import { AuthenticationService } from '../../services/authentication.service';
import { goingLive } from './go-live';

/**
 * The cast is enough because `openLiveStreamWindow` reads only these two fields.
 */
const post = { id: 12, postIdentifier: 'stream-12' } as RelationalPostRow;

it.each([
  {
    answer: 'success',
    leadsTo: [['/live-sale-merchant-area'], { queryParams: { sqlID: 12 } }],
    token: 'token=secret&&id=stream-12&&isHost=1',
  },
  { answer: 'error', leadsTo: undefined, token: '' },
])('a sale goes on the air once its host has a token ($answer)', async ({ answer, leadsTo, token }) => {
  // Echoes the request as the saved session, so `stream-12` travels on into the token text.
  const UpdateLiveSession = vi.fn((session: object) => of({ status: 'success', message: '', data: session }));
  prepareOverlays({ UpdateLiveSession, GenerateLiveSessionToken: () => of({ status: answer, data: 'secret' }) });
  const store = { id: 20005, name: 'Corner Shop', logo: null, isActive: true };
  TestBed.inject(AuthenticationService).changeMember(
    (member) => (member.organizationInfo = { id: 1, defaultChannelID: store.id, storeChannels: [store] }),
  );
  const navigate = vi.spyOn(TestBed.inject(Router), 'navigate').mockResolvedValue(true);

  // `goingLive` calls `inject`, which needs an injection context.
  const host = TestBed.runInInjectionContext(goingLive);
  host.openLiveStreamWindow(post);
  await vi.waitFor(() => expect(atob(host.livetoken())).toBe(token));

  expect(UpdateLiveSession).toHaveBeenCalledWith(
    expect.objectContaining({ community_id: 20005, community_logo: '', session_id: 'stream-12', communitytypeid: 2 }),
  );
  // `lastCall` is undefined if `navigate` was never called, as the refused case expects.
  expect(navigate.mock.lastCall).toEqual(leadsTo);
});
