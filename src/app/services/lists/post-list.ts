import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable } from 'rxjs';

import { isSection, PostModel } from '../../models/post.model';
import { Reply } from '../../models/reply.model';
import { whenRegionChanges } from '../member-region';
import { PostState } from '../post-state';
import { SharedService } from '../shared.service';
import { pagedList } from './paged-list';
import { isMutedBy } from './session-list';

interface Options {
  readonly firstPage?: number;
  readonly known?: readonly PostModel[];
}

/**
 * A timeline: a paged list of posts and live sessions. What the member mutes disappears from it. Most timelines depend on the
 * member's country, and are loaded again when that becomes known.
 */
export function postList<Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value, page: number) => Observable<Reply<PostModel[] | null>>,
  options: Options = {},
) {
  const state = inject(PostState);
  const shared = inject(SharedService);
  const list = pagedList(
    dependsOn,
    (value, page) => load(value, page).pipe(state.renewedBy(({ data }) => data ?? [])),
    {
      ...options,
      // The sections of a screen have no id, or one of zeros.
      key: ({ id }) => (id && /[^0]/.test(id) ? id : undefined),
      // Sections have the places that the back end gives them, even if new posts have come.
      meets: ({ postType }) => !isSection(postType),
    },
  );
  whenRegionChanges(() => list.replace());
  shared.blockedContent.pipe(takeUntilDestroyed()).subscribe((muted) => list.remove(({ sqlID }) => sqlID === muted));
  shared.blockedLiveSession
    .pipe(takeUntilDestroyed())
    .subscribe((muted) =>
      list.remove(({ authorID, liveSession }) =>
        liveSession ? isMutedBy(muted, liveSession) : muted.type === 'Channel' && authorID === muted.channelID,
      ),
    );
  return list;
}
