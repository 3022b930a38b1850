/*
 * Builds the operations for posts, their likes and their comments around one RestClient. Each
 * method writes its arguments into a path and hands it to `client.get` or `client.post`, whose
 * type parameter names the data that the caller gets. Reads pass no option, while each write
 * passes either `neverTwice` or `repeatable`, so a new write needs that choice too. The object
 * keeps nothing between calls.
 */
import { PostModel } from '../../models/post.model';
import { ImageComment, PostCommentModel } from '../../models/post-comment.model';
import { ImageLike, PostLike, RelationalPostLike } from '../../models/post-reaction.model';
import { neverTwice, path, repeatable, RestClient } from '../rest-client';

/** Operations with "Sql" in their name take the `sqlID` of a post, all others its `id`. */
export const postOperations = (client: RestClient) => ({
  GetPostDetailByMemberID: (id: string, memberID: number) =>
    client.get<PostModel>(path`Post/GetPostDetailByMemberID/${id}/${memberID}`),
  // Takes no member, unlike the two reads around it, and goes to `Public` instead of `Post`.
  getPostDetail: (id: string) => client.get<PostModel>(path`Public/GetPostDetail/${id}`),
  GetPostDetailBySqlID: (id: number, memberID: number) =>
    client.get<PostModel>(path`Post/GetPostDetailBySqlID/${id}/${memberID}`),
  /** The amounts of all donations. */
  GetDonationsCount: (id: string) => client.get<(number | string)[]>(path`Post/GetDonationsCount/${id}`),

  /** Turns the like on or off; answers the new count. */
  LikeDislikePost: (body: PostLike) => client.post<number>(path`Post/LikePost`, body, neverTwice),
  // Differs from `LikeDislikePost` in two ways: it is marked `repeatable`, and its answer has no
  // type, so callers cannot take a new count from it.
  LikePostSql: (body: RelationalPostLike) => client.post(path`Post/LikePostSql`, body, repeatable),
  AddUpdateLikeImageSql: (body: ImageLike) => client.post(path`Post/AddUpdateLikeImageSql`, body, repeatable),

  // The type admits a string or a number, so the compiler does not tell an `id` from a `sqlID`.
  // The caller has to pick the operation that fits.
  GetPostComments: (postID: string | number) => client.get<PostCommentModel[]>(path`Post/GetPostComments/${postID}`),
  GetPostCommentsSql: (postID: string | number) =>
    client.get<PostCommentModel[]>(path`Post/GetPostCommentsSql/${postID}`),
  // Comments on an image are found by the identifier of the image alone; no post is named.
  GetImageCommentsSql: (imageIdentifier: string) =>
    client.get<ImageComment[]>(path`Post/GetImageCommentsSql/${imageIdentifier}`),
  GetPostCommentsCount: (postID: string | number) => client.get<number>(path`Post/GetPostCommentsCount/${postID}`),
  GetPostCommentsCountSql: (postID: string | number) =>
    client.get<number>(path`Post/GetPostCommentsCountSql/${postID}`),
  GetImageCommentsCountSql: (imageIdentifier: string) =>
    client.get<number>(path`Post/GetImageCommentsCountSql/${imageIdentifier}`),
  AddPostComments: (body: PostCommentModel) => client.post(path`Post/AddPostComment`, body, neverTwice),
  AddPostCommentSql: (body: PostCommentModel) => client.post(path`Post/AddPostCommentSql`, body, neverTwice),
  AddUpdateImageCommentSql: (body: ImageComment) => client.post(path`Post/AddUpdateImageCommentSql`, body, neverTwice),
  /** The back end expects the whole row of the comment. Works for the posts of both stores. */
  DeletePostComments: (body: PostCommentModel) => client.post(path`Post/DeletePostComment`, body, neverTwice),
  // Marked `repeatable`, unlike adding and deleting: the body carries the comment itself, not a
  // step relative to what is stored.
  EditPostComments: (body: PostCommentModel) => client.post(path`Post/EditPostComments`, body, repeatable),
  DeletePostCommentSql: (body: PostCommentModel) => client.post(path`Post/DeletePostCommentSql`, body, neverTwice),
});
