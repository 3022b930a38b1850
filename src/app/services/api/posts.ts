import { ImageComment, PostCommentModel } from '../../models/post-comment.model';
import { ImageLike, PostLike, RelationalPostLike } from '../../models/post-reaction.model';
import { PostModel } from '../../models/post.model';
import { neverTwice, path, RestClient } from '../rest-client';

/** Those on "Sql" take a post's `sqlID`, the others its `id`. */
export const postOperations = ({ authorised }: RestClient) => ({
  GetPostDetailByMemberID: (id: string, memberID: number) =>
    authorised.get<PostModel>(path`Post/GetPostDetailByMemberID/${id}/${memberID}`),
  getPostDetail: (id: string) => authorised.get<PostModel>(path`Public/GetPostDetail/${id}`),
  GetPostDetailBySqlID: (id: number, memberID: number) =>
    authorised.get<PostModel>(path`Post/GetPostDetailBySqlID/${id}/${memberID}`),
  /** Each amount that was donated. */
  GetDonationsCount: (id: string) => authorised.get<(number | string)[]>(path`Post/GetDonationsCount/${id}`),

  /** Turns the like on or off; answers the new count. */
  LikeDislikePost: (body: PostLike) => authorised.post<number>(path`Post/LikePost`, body, neverTwice),
  LikePostSql: (body: RelationalPostLike) => authorised.post(path`Post/LikePostSql`, body),
  AddUpdateLikeImageSql: (body: ImageLike) => authorised.post(path`Post/AddUpdateLikeImageSql`, body),

  GetPostComments: (postID: string) => authorised.get<PostCommentModel[]>(path`Post/GetPostComments/${postID}`),
  GetPostCommentsSql: (postID: string | number) =>
    authorised.get<PostCommentModel[]>(path`Post/GetPostCommentsSql/${postID}`),
  GetImageCommentsSql: (imageIdentifier: string) =>
    authorised.get<ImageComment[]>(path`Post/GetImageCommentsSql/${imageIdentifier}`),
  GetPostCommentsCount: (postID: string | number) => authorised.get<number>(path`Post/GetPostCommentsCount/${postID}`),
  GetPostCommentsCountSql: (postID: string | number) =>
    authorised.get<number>(path`Post/GetPostCommentsCountSql/${postID}`),
  GetImageCommentsCountSql: (imageIdentifier: string) =>
    authorised.get<number>(path`Post/GetImageCommentsCountSql/${imageIdentifier}`),
  AddPostComments: (body: PostCommentModel) => authorised.post(path`Post/AddPostComment`, body, neverTwice),
  AddPostCommentSql: (body: PostCommentModel) => authorised.post(path`Post/AddPostCommentSql`, body, neverTwice),
  AddUpdateImageCommentSql: (body: ImageComment) =>
    authorised.post(path`Post/AddUpdateImageCommentSql`, body, neverTwice),
  /** Takes the whole row of the list, which also names the comment; for posts of both stores. */
  DeletePostComments: (body: PostCommentModel) => authorised.post(path`Post/DeletePostComment`, body),
  EditPostComments: (body: PostCommentModel) => authorised.post(path`Post/EditPostComments`, body),
  DeletePostCommentSql: (body: PostCommentModel) => authorised.post(path`Post/DeletePostCommentSql`, body),
});
