import { computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { merge } from 'rxjs';

import { showTitle } from '../../helpers/pages/show-title';
import { ChannelType } from '../../models/channel.model';
import { SharedService } from '../../services/shared.service';
import { shownChannel } from './shown-channel';

export type OpenedChannel = ReturnType<typeof openedChannel>;

/** The query in the address of a channel's page. Either name carries the id of the channel, in Base64. */
interface Query {
  readonly channelID: () => string | undefined;
  readonly customIdentifier: () => string | undefined;
}

/** The channel whose page is open. Also sets the title of the page: until the channel is loaded, by the `usualType` there. */
export function openedChannel({ channelID, customIdentifier }: Query, usualType: ChannelType) {
  const shared = inject(SharedService);

  const id = computed(() => [channelID(), customIdentifier()].map(decoded).find(Boolean) ?? 0);
  const channel = shownChannel(id);
  const type = computed(() => channel.latest()?.communityTypeID);
  const titles: Partial<Record<number, string>> = {
    [ChannelType.community]: 'Community',
    [ChannelType.store]: 'Store',
  };
  showTitle(() => titles[type() ?? usualType]);

  // The app itself never reads this entry: it is there for other programs that share the browser's storage.
  effect(() => {
    const latest = channel.latest();
    if (latest) localStorage.setItem('channelData', JSON.stringify(latest));
  });
  // The menu of each post can mute the whole channel, too. Only the back end knows whether the channel is muted afterwards.
  merge(shared.blockedChannel, shared.blockedContent, shared.blockedLiveSession)
    .pipe(takeUntilDestroyed())
    .subscribe(() => channel.reload());

  return { ...channel, id, type, isBlocked: computed(() => !!channel.latest()?.blockedChannelID) };
}

function decoded(text = ''): number {
  try {
    return Number(atob(text)) || 0;
  } catch {
    return 0;
  }
}
