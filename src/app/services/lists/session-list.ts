import { computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { map, Observable } from 'rxjs';

import { LiveSessionModel } from '../../models/live-session.model';
import { MemberBlockedContent } from '../../models/post-reaction.model';
import { Reply } from '../../models/reply.model';
import { EndedSessions } from '../live/ended-sessions';
import { SharedService } from '../shared.service';
import { pagedList } from './paged-list';

/**
 * Live and recorded sessions, those on air first. The pages count from 0. A session disappears when the member mutes it or its
 * channel, and one on air also when the member has seen its end.
 */
export function sessionList<Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value, page: number) => Observable<Reply<LiveSessionModel[] | null>>,
) {
  const ended = inject(EndedSessions);
  const isOver = (session: LiveSessionModel) => ended.isOver(session);
  const withoutEnded = map((reply: Reply<LiveSessionModel[] | null>) =>
    reply.status === 'success' && reply.data
      ? { ...reply, data: reply.data.filter((session) => !isOver(session)) }
      : reply,
  );

  const list = pagedList(dependsOn, (value, page) => load(value, page).pipe(withoutEnded), {
    firstPage: 0,
    key: ({ id }) => id,
    passes: isOnAir,
  });

  inject(SharedService)
    .blockedLiveSession.pipe(takeUntilDestroyed())
    .subscribe((muted) => list.remove((session) => isMutedBy(muted, session)));
  ended.seen.pipe(takeUntilDestroyed()).subscribe(() => list.remove(isOver));

  const rows = computed(() => [...list.rows()].sort((one, other) => Number(isOnAir(other)) - Number(isOnAir(one))));

  /** It uses `reload` instead of `refresh`, so that the old rows stay if the back end refuses the new choice. */
  const replace = () => list.replace(list.reload);
  return { ...list, rows, replace };
}

/** Whether the member has muted this session or its whole channel. */
export function isMutedBy(
  { type, channelID, contentID }: MemberBlockedContent,
  { id, community_id }: LiveSessionModel,
): boolean {
  return type === 'Channel' ? community_id === channelID : String(id) === contentID;
}

const isOnAir = ({ mode }: LiveSessionModel) => mode === 'Live';
