import { computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { map, Observable } from 'rxjs';

import { LiveSessionModel } from '../models/live-session.model';
import { Reply } from '../models/reply.model';
import { SharedService } from '../services/shared.service';
import { PagedList, pagedList } from './paged-list';

type Sessions = Reply<LiveSessionModel[] | null>;

/**
 * Live and recorded sessions in pages from 0 on, those on air before all others. One goes as soon as the member mutes it
 * or its channel. Where the back end refuses the first page there are none: `refresh` then empties the list, while
 * `reload` keeps what it shows.
 */
export function sessionList(load: (page: number) => Observable<Sessions>) {
  let isRefresh = false;
  const noneIfRefused = (page: number) =>
    map((reply: Sessions) => {
      const isNone = reply.status !== 'success' && page === 0 && (isRefresh || !list.rows().length);
      return isNone ? { ...reply, status: 'success', data: [] } : reply;
    });
  const list: PagedList<LiveSessionModel> = pagedList((page) => load(page).pipe(noneIfRefused(page)), {
    firstPage: 0,
    key: ({ id }) => id,
  });

  inject(SharedService)
    .blockedLiveSession.pipe(takeUntilDestroyed())
    .subscribe(({ type, channelID, contentID }) =>
      list.remove(({ id, community_id }) =>
        type === 'Channel' ? community_id === channelID : String(id) === contentID,
      ),
    );

  return {
    ...list,
    rows: computed(() => [...list.rows()].sort((one, other) => Number(isOnAir(other)) - Number(isOnAir(one)))),
    refresh: async () => {
      isRefresh = true;
      await list.reload();
      isRefresh = false;
    },
  };
}

const isOnAir = ({ mode }: LiveSessionModel) => mode === 'Live';
