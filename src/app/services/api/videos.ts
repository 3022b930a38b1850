/*
 * Builds the operations for videos, their views, likes and comments around one RestClient. Reads
 * pass no option; the writes pass `neverTwice`, except for editing a comment, which passes
 * `repeatable`.
 */
import { PostModel } from '../../models/post.model';
import { VideoCommentModel, VideoPurchaseState } from '../../models/video.model';
import { neverTwice, path, repeatable, RestClient } from '../rest-client';

export const videoOperations = (client: RestClient) => ({
  /** Takes the video's `customIdentifier`. */
  GetVideosByIdentifierID: (identifierID: string, memberID: number) =>
    client.get<VideoPurchaseState>(path`Public/GetPublicVideosByIdentifierID/${identifierID}/${memberID}`),
  // Despite the name of its parameter, this takes a number, where `GetVideosByIdentifierID` takes
  // a string. Both answer a `VideoPurchaseState`.
  GetVideosByVideoID: (identifierID: number, memberID: number) =>
    client.get<VideoPurchaseState>(path`Member/GetVideosByVideoID/${identifierID}/${memberID}`),
  GetVideosByChannelID: (id: number) => client.get<PostModel[]>(path`Member/GetVideosByChannelID/${id}`),
  GetVideosByKeyword: (keyword: string, memberID: number) =>
    client.get<PostModel[]>(path`Member/GetVideosByKeyword/${keyword}/${memberID}`),
  GetTrendingVideos: () => client.get<PostModel[]>(path`Channel/GetTrendingVideos`),
  UpdateVideoViews: (body: { videoID: number }) => client.post(path`Member/UpdateVideoViews`, body, neverTwice),
  // The body names only the video and the member, not whether the like is wanted. A repeated
  // request would look just like a second tap, hence `neverTwice`.
  LikeDislikeVideo: (body: { videoID: number; memberID: number }) =>
    client.post(path`Channel/UpdateVideoLikes`, body, neverTwice),
  GetVideoComments: (videoID: number) => client.get<VideoCommentModel[]>(path`Channel/GetVideoComments/${videoID}`),
  AddVideoComments: (body: VideoCommentModel) => client.post(path`Channel/AddVideoComments`, body, neverTwice),
  // The body holds the whole comment, so sending it again asks for the same text.
  EditVideoComments: (body: VideoCommentModel) => client.post(path`Channel/EditVideoComments`, body, repeatable),
  DeleteVideoComments: (body: VideoCommentModel) => client.post(path`Channel/DeleteVideoComments`, body, neverTwice),
});
