import { computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, tap } from 'rxjs';

import { noneIfRefused } from '../../helpers/accepted';
import { LiveSessionModel } from '../../models/live-session.model';
import { MemberBlockedContent } from '../../models/post-reaction.model';
import { Reply } from '../../models/reply.model';
import { SharedService } from '../shared.service';
import { pagedList } from './paged-list';

type Sessions = Reply<LiveSessionModel[] | null>;

/**
 * Live and recorded sessions in pages from 0 on, those on air before all others. One goes as soon as the member mutes it
 * or its channel. Where the back end refuses the first page there are none: `refresh` then empties the list, while
 * `reload` keeps what it shows.
 */
export function sessionList(load: (page: number) => Observable<Sessions>) {
  let isRefresh = false;
  /** Those that were on air on the first page, and are not there any more now that it has come anew. */
  const ended = signal<ReadonlySet<LiveSessionModel['id']>>(new Set());
  let live: LiveSessionModel['id'][] = [];
  const follow = (page: number, { data }: Sessions) => {
    if (page > 0) return;
    const before = live;
    live = (data ?? []).filter(isOnAir).map(({ id }) => id);
    ended.update((known) => new Set([...known, ...before].filter((id) => !live.includes(id))));
  };
  const list = pagedList(
    (page) => (isRefresh ? load(page).pipe(noneIfRefused()) : load(page)).pipe(tap((reply) => follow(page, reply))),
    { firstPage: 0, key: ({ id }) => id, noneIfRefused: true },
  );

  inject(SharedService)
    .blockedLiveSession.pipe(takeUntilDestroyed())
    .subscribe((muted) => list.remove((session) => isMutedBy(muted, session)));

  const refresh = async () => {
    isRefresh = true;
    await list.reload();
    isRefresh = false;
  };
  return {
    ...list,
    rows: computed(() =>
      list
        .rows()
        .filter((session) => !isOnAir(session) || !ended().has(session.id))
        .sort((one, other) => Number(isOnAir(other)) - Number(isOnAir(one))),
    ),
    refresh,
  };
}

/** The member has muted the session itself or its whole channel. */
export function isMutedBy(
  { type, channelID, contentID }: MemberBlockedContent,
  { id, community_id }: LiveSessionModel,
): boolean {
  return type === 'Channel' ? community_id === channelID : String(id) === contentID;
}

const isOnAir = ({ mode }: LiveSessionModel) => mode === 'Live';
