/*
 * Serves posts with their views, likes and comments. A post has two separate comment lists,
 * comments and relationalComments, and a picture has its own state with likes and comments; the
 * operations choose the list, and shared helpers do the work on it. The helpers change the stored
 * sets and lists in place, so the next read or count shows the change. Replies that depend on who
 * is looking pass the member's id to seen.
 */
import type { ImageComment, PostCommentModel } from '../../src/app/models/post-comment.model.ts';
import type { ImageLike, PostLike, RelationalPostLike } from '../../src/app/models/post-reaction.model.ts';
import type { Reply } from '../../src/app/models/reply.model.ts';
import { openOperation, operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { comment, findPost, pictureState, type Post, posts as all, seen, type Stored } from '../world/posts.ts';

/**
 * Shared by the operations that need an existing post. The reads of comments and donations answer
 * with an empty list or 0 instead.
 */
const gone = refusal('This post is not there any more.');

/**
 * Serves three paths that differ just in their address, so they give the same answer for the same
 * post.
 */
function detail(id: string, { user }: Account): Reply {
  const post = findPost(id);
  return post ? success(seen(post, user.memberInfo.id)) : gone;
}

/**
 * Without isLiked the like is turned round: a member who is in the set is taken out, and the other
 * way about. With a value the state is set, so repeating the request changes nothing. Works for
 * posts and pictures, since both have likedBy.
 */
function like({ likedBy }: Pick<Post, 'likedBy'>, memberID: number, isLiked = !likedBy.has(memberID)): void {
  if (isLiked) likedBy.add(memberID);
  else likedBy.delete(memberID);
}

/**
 * Callers pass the list of a post that may not exist, so undefined stands for a missing post. The
 * type parameter keeps the comment and the list of the same kind.
 */
function addComment<Body extends PostCommentModel>(on: Stored<Body>[] | undefined, body: Body): Reply {
  if (!on) return gone;
  // Trimming is just for the test; the text is handed on as it was typed.
  if (!body.commentText.trim()) return refusal('Please write something.');
  comment(on, body);
  return success(null, 'Your comment has been added.');
}

/**
 * Requests to edit or delete carry just some fields of a comment.
 */
type Row = Partial<Stored<PostCommentModel>>;

function editComment({ id, commentText = '' }: Row, { user }: Account): Reply {
  // Searches the comments of all posts, since the request needs no post id. The relationalComments
  // are not searched.
  const row = all.flatMap(({ comments }) => comments).find((candidate) => candidate.id === id);
  // Without a row the member id is undefined, so a missing comment and another member's comment
  // get the same answer.
  if (row?.memberID !== user.memberInfo.id) return refusal('This comment is not there any more.');
  row.commentText = commentText;
  return success();
}

/** Deletes a comment of the member. It also succeeds if the comment is gone already. */
function deleteComment(lists: Post['comments'][], { id }: Row, { user }: Account): Reply {
  // The search goes on after a match, so an id that occurs in several of the lists is removed from
  // each.
  for (const list of lists) {
    const at = list.findIndex((row) => row.id === id);
    // Not in this list, which is no error, because the comment may be in a later one.
    if (at < 0) continue;
    if (list[at]?.memberID !== user.memberInfo.id) return refusal('This comment belongs to another member.');
    // The lists are the stored arrays themselves, so the comment has to be cut out in place; a
    // filtered copy would leave the post unchanged.
    list.splice(at, 1);
  }
  // Reached after a deletion and also when no list has the comment.
  return success();
}

/**
 * In GetDonationsCount the amounts at odd positions become texts: 250, 1000, 500 goes out as 250,
 * “1000”, 500. An unknown post gives an empty list.
 */
export const posts = [
  operation('GET Post/GetPostDetailByMemberID/:id/:memberID', ({ params, account }) => detail(params.id, account)),
  operation('GET Public/GetPostDetail/:id', ({ params, account }) => detail(params.id, account)),
  operation('GET Post/GetPostDetailBySqlID/:id/:memberID', ({ params, account }) => detail(params.id, account)),
  // Some amounts are texts, as in real data.
  operation('GET Post/GetDonationsCount/:id', ({ params }) =>
    success(findPost(params.id)?.donations.map((amount, at) => (at % 2 ? String(amount) : amount)) ?? []),
  ),
  openOperation('POST Public/UpdatePostViews', ({ body }: { body: { ID?: string; id?: string } }) => {
    // The id is accepted under either spelling, with ID taking precedence.
    const post = findPost(body.ID ?? body.id ?? '');
    // Adds one view and replies with the new number, not the old one.
    return post ? success(++post.record.numOfViews) : gone;
  }),
  openOperation('POST Post/UpdatePostViews', ({ body }: { body: { ID: number; views: number } }) => {
    const post = findPost(body.ID);
    // Unlike the operation above, this one stores the number that the app sends instead of
    // counting up.
    if (post) post.record.numOfViews = body.views;
    return post ? success() : gone;
  }),

  sentByMember('POST Post/LikePost', ({ postID }: PostLike, { user }) => {
    const post = findPost(postID);
    if (!post) return gone;
    // No state is passed, so each request turns the like round.
    like(post, user.memberInfo.id);
    // Read after the change, so the count already includes it.
    return success(seen(post, user.memberInfo.id).likesCount);
  }),
  sentByMember('POST Post/LikePostSql', ({ postID, isLiked }: RelationalPostLike, { user }) => {
    const post = findPost(postID);
    // Sets the state that the app asks for, and a repeated request leaves it the same.
    if (post) like(post, user.memberInfo.id, isLiked);
    return post ? success() : gone;
  }),
  sentByMember('POST Post/AddUpdateLikeImageSql', ({ imageIdentifier, isLiked }: ImageLike, { user }) => {
    // There is no check for a missing picture here, unlike with posts.
    like(pictureState(imageIdentifier), user.memberInfo.id, isLiked);
    return success();
  }),

  operation('GET Post/GetPostComments/:postID', ({ params }) => success(findPost(params.postID)?.comments ?? [])),
  operation('GET Post/GetPostCommentsSql/:postID', ({ params }) =>
    success(findPost(params.postID)?.relationalComments ?? []),
  ),
  operation('GET Post/GetImageCommentsSql/:imageIdentifier', ({ params }) =>
    success(pictureState(params.imageIdentifier).comments),
  ),
  // Live screens request this with the id of their session, which has no post. They only wait for any answer.
  operation('GET Post/GetPostCommentsCount/:postID', ({ params }) =>
    success(findPost(params.postID)?.comments.length ?? 0),
  ),
  operation('GET Post/GetPostCommentsCountSql/:postID', ({ params }) =>
    success(findPost(params.postID)?.relationalComments.length ?? 0),
  ),
  operation('GET Post/GetImageCommentsCountSql/:imageIdentifier', ({ params }) =>
    success(pictureState(params.imageIdentifier).comments.length),
  ),
  sentByMember('POST Post/AddPostComment', (body: PostCommentModel) =>
    addComment(findPost(body.postID)?.comments, body),
  ),
  sentByMember('POST Post/AddPostCommentSql', (body: PostCommentModel) =>
    addComment(findPost(body.postID)?.relationalComments, body),
  ),
  sentByMember('POST Post/AddUpdateImageCommentSql', (body: ImageComment) =>
    addComment(pictureState(body.imageIdentifier).comments, body),
  ),
  sentByMember('POST Post/EditPostComments', editComment),
  // Some screens use this operation for the comments of both stores.
  sentByMember('POST Post/DeletePostComment', (row: Row, account) =>
    deleteComment([...all.map((post) => post.comments), ...all.map((post) => post.relationalComments)], row, account),
  ),
  sentByMember('POST Post/DeletePostCommentSql', (row: Row, account) =>
    deleteComment(
      all.map((post) => post.relationalComments),
      row,
      account,
    ),
  ),
];
