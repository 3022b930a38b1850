import { computed, effect, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { merge } from 'rxjs';

import { showTitle } from '../../helpers/pages/show-title';
import { ChannelType } from '../../models/channel.model';
import { SharedService } from '../../services/shared.service';
import { shownChannel } from './shown-channel';

export type OpenedChannel = ReturnType<typeof openedChannel>;

/** What the addresses of a channel's pages carry: its id in Base64, by either name. */
interface Query {
  readonly channelID: () => string | undefined;
  readonly customIdentifier: () => string | undefined;
}

/** The channel that its own page shows, with the title for it. */
export function openedChannel({ channelID, customIdentifier }: Query) {
  const shared = inject(SharedService);

  const id = computed(() => [channelID(), customIdentifier()].map(decoded).find(Boolean) ?? 0);
  const channel = shownChannel(id);
  const type = computed(() => channel.latest()?.communityTypeID);
  const titles: Partial<Record<number, string>> = {
    [ChannelType.community]: 'Community',
    [ChannelType.store]: 'Store',
  };
  showTitle(() => titles[type() ?? 0]);

  // Nothing in the app reads it: it is there for what runs beside the app.
  effect(() => {
    const latest = channel.latest();
    if (latest) localStorage.setItem('channelData', JSON.stringify(latest));
  });
  // "Mute all from …" stands on each post, too: only the back end knows what is muted now.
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
