/*
 * Registers a live session for the default store, fetches the host's token for it and then opens
 * the host's screen. Each step waits for the one before, so a rejected request ends the run
 * without navigation. Callers must create it in an injection context.
 */
import { inject } from '@angular/core';
import { Router } from '@angular/router';

import { accepted } from '../../helpers/accepted';
import { openedRecord } from '../../helpers/opened-record';
import { ChannelType } from '../../models/channel.model';
import { RelationalPostRow } from '../../models/post.model';
import { ApiService } from '../../services/api.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { DefaultStore } from '../default-store';

/** Puts an announced sale of the default store on the air: `goingLive.openLiveStreamWindow(post)`. */
export function goingLive() {
  const api = inject(ApiService);
  const router = inject(Router);
  const defaultStore = inject(DefaultStore);
  const starting = oneAtATime();
  // Lives in the closure, so callers read it through a function; a plain property would keep the
  // value from creation.
  let livetoken = '';

  /** Opens the screen from which the host runs a live sale. */
  const goLive = (sqlID: number) => router.navigate(['/live-sale-merchant-area'], { queryParams: { sqlID } });

  return {
    goLive,
    /** Proves to the media server that the member is the host. */
    livetoken: () => livetoken,
    openLiveStreamWindow: (post: RelationalPostRow): void =>
      void starting.run(async () => {
        const store = defaultStore.current();
        // Without a default store nothing is sent.
        if (!store) return;
        const { id, name, logo } = store;
        const hosted = {
          community_name: name,
          community_id: id,
          community_logo: logo ?? '',
          groupName: post.postIdentifier,
          session_id: post.postIdentifier,
          is_active: true,
          participant_url: '',
          host_url: location.href,
          user_id: id,
          userId: id,
          communitytypeid: ChannelType.store,
          title: name,
          userName: name,
        };
        const { data: session } = await accepted(api.UpdateLiveSession(hosted));
        // From here on the id comes from the answer, not from the post.
        const { session_id } = session;
        const { data: token } = await accepted(api.GenerateLiveSessionToken(session_id, id, session_id));
        // For token `secret` and session `stream-12` this encodes
        // `token=secret&&id=stream-12&&isHost=1`.
        livetoken = btoa(`token=${token}&&id=${session_id}&&isHost=1`);
        // Kept before navigating, so that the record is in place when the next screen opens.
        openedRecord.keep('livemerchantmodel', session);
        await goLive(post.id);
      }),
  };
}
