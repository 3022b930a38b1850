import { PostModel } from '../../models/post.model';
import { VideoCommentModel, VideoPurchaseState } from '../../models/video.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const videoOperations = ({ authorised }: RestClient) => ({
  /** Takes the video's `customIdentifier`. */
  GetVideosByIdentifierID: (identifierID: string, memberID: number) =>
    authorised.get<VideoPurchaseState>(path`Public/GetPublicVideosByIdentifierID/${identifierID}/${memberID}`),
  GetVideosByVideoID: (identifierID: number, memberID: number) =>
    authorised.get<VideoPurchaseState>(path`Member/GetVideosByVideoID/${identifierID}/${memberID}`),
  GetVideosByChannelID: (id: number) => authorised.get<PostModel[]>(path`Member/GetVideosByChannelID/${id}`),
  GetVideosByKeyword: (keyword: string, memberID: number) =>
    authorised.get<PostModel[]>(path`Member/GetVideosByKeyword/${keyword}/${memberID}`),
  GetTrendingVideos: () => authorised.get<PostModel[]>(path`Channel/GetTrendingVideos`),
  UpdateVideoViews: (body: { videoID: number }) => authorised.post(path`Member/UpdateVideoViews`, body, neverTwice),
  LikeDislikeVideo: (body: { videoID: number; memberID: number }) =>
    authorised.post(path`Channel/UpdateVideoLikes`, body, neverTwice),
  GetVideoComments: (videoID: number) => authorised.get<VideoCommentModel[]>(path`Channel/GetVideoComments/${videoID}`),
  AddVideoComments: (body: VideoCommentModel) => authorised.post(path`Channel/AddVideoComments`, body, neverTwice),
  EditVideoComments: (body: VideoCommentModel) => authorised.post(path`Channel/EditVideoComments`, body),
  DeleteVideoComments: (body: VideoCommentModel) => authorised.post(path`Channel/DeleteVideoComments`, body),
});
