import type { Reply } from '../../src/app/models/reply.model.ts';
import type { ImageComment, PostCommentModel } from '../../src/app/models/post-comment.model.ts';
import type { ImageLike, PostLike, RelationalPostLike } from '../../src/app/models/post-reaction.model.ts';
import { openOperation, operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { fullName } from '../world/people.ts';
import { comment, findPost, pictureState, type Post, posts as all, seen } from '../world/posts.ts';

const gone = refusal('This post is not there any more.');

function detail(id: string, { user }: Account): Reply {
  const post = findPost(id);
  return post ? success(seen(post, user.memberInfo.id)) : gone;
}

function like({ likedBy }: Pick<Post, 'likedBy'>, memberID: number, isLiked = !likedBy.has(memberID)): void {
  if (isLiked) likedBy.add(memberID);
  else likedBy.delete(memberID);
}

function addComment(body: PostCommentModel, { user }: Account): Reply {
  const post = findPost(body.postID);
  if (!post) return gone;
  if (!body.commentText.trim()) return refusal('Please write something.');
  comment(post, body, fullName(user.memberInfo));
  return success(null, 'Your comment has been added.');
}

type Row = PostCommentModel & { id?: number };

function editComment({ id, commentText }: Row, { user }: Account): Reply {
  const row = all.flatMap(({ comments }) => comments).find((candidate) => candidate.id === id);
  if (row?.memberID !== user.memberInfo.id) return refusal('This comment is not there any more.');
  row.commentText = commentText;
  return success();
}

/** Also succeeds when the comment has gone before: what was asked for holds. */
function deleteComment({ id }: Row, { user }: Account): Reply {
  const post = all.find(({ comments }) => comments.some((row) => row.id === id));
  if (post?.comments.some((row) => row.id === id && row.memberID !== user.memberInfo.id)) {
    return refusal('This comment belongs to another member.');
  }
  if (post) post.comments = post.comments.filter((row) => row.id !== id);
  return success();
}

export const posts = [
  operation('GET Post/GetPostDetailByMemberID/:id/:memberID', ({ params, account }) => detail(params.id, account)),
  operation('GET Public/GetPostDetail/:id', ({ params, account }) => detail(params.id, account)),
  operation('GET Post/GetPostDetailBySqlID/:id/:memberID', ({ params, account }) => detail(params.id, account)),
  operation('GET Post/GetDonationsCount/:id', ({ params }) => success(findPost(params.id)?.donations ?? [])),
  openOperation('POST Public/UpdatePostViews', ({ body }: { body: { ID?: string; id?: string } }) => {
    const post = findPost(body.ID ?? body.id ?? '');
    return post ? success(++post.record.numOfViews) : gone;
  }),
  openOperation('POST Post/UpdatePostViews', ({ body }: { body: { ID: number; views: number } }) => {
    const post = findPost(body.ID);
    if (post) post.record.numOfViews = body.views;
    return post ? success() : gone;
  }),

  sentByMember('POST Post/LikePost', ({ postID }: PostLike, { user }) => {
    const post = findPost(postID);
    if (!post) return gone;
    like(post, user.memberInfo.id);
    return success(seen(post, user.memberInfo.id).likesCount);
  }),
  sentByMember('POST Post/LikePostSql', ({ postID, isLiked }: RelationalPostLike, { user }) => {
    const post = findPost(postID);
    if (post) like(post, user.memberInfo.id, isLiked);
    return post ? success() : gone;
  }),
  sentByMember('POST Post/AddUpdateLikeImageSql', ({ imageIdentifier, isLiked }: ImageLike, { user }) => {
    like(pictureState(imageIdentifier), user.memberInfo.id, isLiked);
    return success();
  }),

  operation('GET Post/GetPostComments/:postID', ({ params }) => success(findPost(params.postID)?.comments ?? [])),
  operation('GET Post/GetPostCommentsSql/:postID', ({ params }) => success(findPost(params.postID)?.comments ?? [])),
  operation('GET Post/GetImageCommentsSql/:imageIdentifier', ({ params }) =>
    success(pictureState(params.imageIdentifier).comments),
  ),
  // Live screens ask with the id of their session, which has no post of its own, and only wait for the answer.
  operation('GET Post/GetPostCommentsCount/:postID', ({ params }) =>
    success(findPost(params.postID)?.comments.length ?? 0),
  ),
  operation('GET Post/GetPostCommentsCountSql/:postID', ({ params }) =>
    success(findPost(params.postID)?.comments.length ?? 0),
  ),
  operation('GET Post/GetImageCommentsCountSql/:imageIdentifier', ({ params }) =>
    success(pictureState(params.imageIdentifier).comments.length),
  ),
  sentByMember('POST Post/AddPostComment', addComment),
  sentByMember('POST Post/AddPostCommentSql', addComment),
  sentByMember('POST Post/AddUpdateImageCommentSql', (body: ImageComment, { user }) => {
    if (!body.commentText.trim()) return refusal('Please write something.');
    comment(pictureState(body.imageIdentifier), body, fullName(user.memberInfo));
    return success();
  }),
  sentByMember('POST Post/EditPostComments', editComment),
  sentByMember('POST Post/DeletePostComment', deleteComment),
  sentByMember('POST Post/DeletePostCommentSql', deleteComment),
];
