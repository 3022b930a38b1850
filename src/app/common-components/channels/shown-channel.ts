import { computed, inject } from '@angular/core';

import { unlessRefused } from '../../helpers/accepted';
import { onReturn } from '../../helpers/pages/on-visit';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedList, oneRow, orGone } from '../../services/lists/loaded-list';
import { Subscriptions } from '../../services/subscriptions';

/**
 * The channel that a page is about, as `app-list-state` takes it. It is asked for at each visit: its owner may have approved
 * the member meanwhile.
 */
export function shownChannel(channelID: () => number | undefined) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const subscriptions = inject(Subscriptions);

  const loaded = orGone(
    loadedList(
      () => (channelID() ? channelID() : undefined),
      (id) => api.GetChannelByID(id, authentication.memberID).pipe(unlessRefused(), oneRow(), subscriptions.renewed()),
      onReturn,
    ),
  );
  return {
    latest: computed(() => {
      const [channel] = loaded.rows();
      return channel && subscriptions.latest(channel);
    }),
    isLoading: loaded.isLoading,
    failed: loaded.failed,
    refusal: loaded.refusal,
    reload: loaded.reload,
  };
}
