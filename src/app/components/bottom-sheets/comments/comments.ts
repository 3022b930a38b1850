import { signal } from '@angular/core';
import { Observable } from 'rxjs';

import { PostCommentModel } from '../../../models/post-comment.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { loadedList } from '../../../services/lists/loaded-list';
import { writing } from '../../../services/writings';

type Id = string | number;

/** A comment as it is written; its store knows to what it belongs. */
type NewComment = Pick<PostCommentModel, 'commentText' | 'commentedBy' | 'memberID'>;

/** Some lists have the id as text. */
export function isBy({ memberID }: Pick<PostCommentModel, 'memberID'>, writerID: number): boolean {
  return !!memberID && String(memberID) === String(writerID);
}

/** Where the comments on something are kept. */
export interface CommentStore {
  /** A text that tells these comments from all others, such as "Sql post 7". */
  readonly about: string;
  readonly list: () => Observable<Reply<PostCommentModel[] | null>>;
  readonly add: (comment: NewComment) => Observable<Reply>;
  /** Missing where members can't take back what they wrote. */
  readonly remove?: (comment: PostCommentModel) => Observable<Reply>;
}

/** The comments on a post. The relational store, "Sql", has others than the document store, under the same id. */
export function postComments(api: ApiService, postID: Id, isSql = false): CommentStore {
  const undated = (comment: PostCommentModel) => ({ ...comment, dateCreated: null });
  return isSql
    ? {
        about: `Sql post ${postID}`,
        list: () => api.GetPostCommentsSql(postID),
        add: (comment) => api.AddPostCommentSql({ ...comment, postID }),
        remove: (comment) => api.DeletePostCommentSql(undated(comment)),
      }
    : {
        about: `post ${postID}`,
        list: () => api.GetPostComments(postID),
        add: (comment) => api.AddPostComments({ ...comment, postID }),
        remove: (comment) => api.DeletePostComments(undated(comment)),
      };
}

/** The comments on one picture of a gallery. */
export function pictureComments(api: ApiService, postID: Id, imageIdentifier: string): CommentStore {
  return {
    about: `picture ${imageIdentifier}`,
    list: () => api.GetImageCommentsSql(imageIdentifier),
    add: (comment) => api.AddUpdateImageCommentSql({ ...comment, postID, imageIdentifier }),
  };
}

export type Comments = ReturnType<typeof commentsIn>;

/**
 * The comments that a sheet or page shows, for `app-comment-list`, and the one that the member writes. When that is stored, the
 * list is loaded again, unless `show` puts it there.
 */
export function commentsIn(store: () => CommentStore, show?: (commentText: string) => unknown) {
  const list = loadedList(store, ({ list }) => list());
  /** What the member has just commented on: the list brings that comment into sight as soon as it has it. */
  const awaited = signal('');
  const about = () => store().about;
  const newComment = writing(about, (commentText) => {
    awaited.set(about());
    if (show) show(commentText);
    else list.reloadChanged();
  });
  return { ...list, store, awaited, newComment };
}
