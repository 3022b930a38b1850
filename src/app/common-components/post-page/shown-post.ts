import { computed, effect, inject, untracked } from '@angular/core';
import { catchError, EMPTY, filter, map, of, startWith, switchMap, tap } from 'rxjs';

import { commentsIn, postComments } from '../../components/bottom-sheets/comments/comments';
import { Refusal, unlessRefused } from '../../helpers/accepted';
import { PostModel } from '../../models/post.model';
import { ApiService } from '../../services/api.service';
import { afterAWhile } from '../../services/app-returns';
import { AuthenticationService } from '../../services/authentication.service';
import { keptResource } from '../../services/lists/kept-resource';
import { PostState } from '../../services/post-state';

/** Stands for the id when the address has none. No post has this id. */
const NONE = '0';

/**
 * The post that a page shows, by the id in its address. If the screen before has kept the record, `left` answers it, and nothing
 * is loaded. The view is counted once, and not when the post is loaded again.
 */
export function loadedPost(
  postID: () => string | undefined,
  left: (id: string) => PostModel | undefined = () => undefined,
) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const state = inject(PostState);

  const countView = (ID: string) =>
    authentication.updatePostViews({ ID }).pipe(
      filter(({ status }) => status === 'success'),
      map(({ data: numOfViews }) => ({ numOfViews })),
      catchError(() => EMPTY),
    );
  const load = (id: string) =>
    api.GetPostDetailByMemberID(id, authentication.memberID).pipe(
      unlessRefused(),
      // A post has two ids. What the member does to it goes by the one in the address.
      map(({ data }) => ({ ...data, id })),
      state.renewedBy((post) => [post]),
    );
  let isThere = false;
  const resource = keptResource(
    () => postID() ?? NONE,
    (id) => {
      const isAgain = isThere;
      const known = isAgain ? undefined : left(id);
      return (known ? of(known) : load(id)).pipe(
        tap(() => (isThere = true)),
        switchMap((post) =>
          (isAgain ? EMPTY : countView(id)).pipe(
            startWith({}),
            map((counted) => ({ ...post, ...counted })),
          ),
        ),
      );
    },
  );
  afterAWhile(() => resource.reload());

  const refusal = computed(() => {
    const failure = resource.error();
    return failure instanceof Refusal ? failure.message || 'Something went wrong' : undefined;
  });
  const failed = computed(() => resource.status() === 'error' && !refusal());

  return {
    post: computed(() => (resource.hasValue() ? state.latest(resource.value()) : undefined)),
    isLoading: computed(() => resource.isLoading() && !resource.hasValue()),
    failed,
    refusal,
    reload: () => resource.reload(),
  };
}

export type ShownPost = ReturnType<typeof shownPost>;

/** The post that a page shows, with its comments. `isSql` tells that they are in the relational database. */
export function shownPost(idInAddress: () => string | undefined, isSql = () => false) {
  const api = inject(ApiService);
  const state = inject(PostState);
  const postID = () => idInAddress() ?? NONE;

  const comments = commentsIn(() => ({
    ...postComments(api, postID(), isSql()),
    // Here, one operation deletes comments in both databases. It needs the whole row, with its date.
    remove: (comment) => api.DeletePostComments(comment),
  }));
  // The card of the post, on the screen before, shows the number of comments, too.
  effect(() => {
    const count = comments.rows().length;
    if (comments.isLoading() || comments.failed()) return;
    untracked(() => state.countComments({ id: postID() }, count, isSql()));
  });

  return { ...loadedPost(postID), comments };
}
