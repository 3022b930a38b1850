import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, tap } from 'rxjs';

import { PostModel } from '../models/post.model';
import { Reply } from '../models/reply.model';
import { PostState } from '../services/post-state';
import { SharedService } from '../services/shared.service';
import { pagedList } from './paged-list';

/** A timeline: a paged list of posts, from which a post goes as soon as the member mutes it anywhere. */
export function postList(load: (page: number) => Observable<Reply<PostModel[] | null>>, firstPage = 1) {
  const state = inject(PostState);
  const list = pagedList((page) => load(page).pipe(tap(({ data }) => state.forget(data ?? []))), {
    firstPage,
    // The sections of a screen come without one.
    key: ({ id }) => id || undefined,
  });
  inject(SharedService)
    .blockedContent.pipe(takeUntilDestroyed())
    .subscribe((id) => list.remove(({ sqlID }) => sqlID === id));
  return list;
}
