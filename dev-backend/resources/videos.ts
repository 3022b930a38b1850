/*
 * Serves films, their purchase state, views, likes and comments. Lists come from `films`, which
 * goes through `postsFor`, while routes for a single video use `findVideo` and change the found
 * object in place. Two routes share `state`, and a missing video mostly leads to the shared
 * `gone`. Likes and comments are written through `sentByMember`, and the comments share one
 * counter for their ids.
 */
import type { Reply } from '../../src/app/models/reply.model.ts';
import type { VideoCommentModel } from '../../src/app/models/video.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { postsFor } from '../world/posts.ts';
import { findVideo, purchaseState } from '../world/videos.ts';

const gone = refusal('This video is not there any more.');

/**
 * The state depends on the signed-in member. The `memberID` in the path is not read.
 */
function state(id: string, { user }: Account): Reply {
  const video = findVideo(id);
  return video ? success(purchaseState(video, user.memberInfo.id)) : gone;
}

/**
 * Gives a new array at each call, so the trending route may sort it in place.
 */
const films = (account: Account) => postsFor(account).filter(({ video }) => video);

/**
 * Counts over all videos, so a comment id is unique across them. The first id is 1.
 */
let lastComment = 0;

export const videos = [
  operation('GET Public/GetPublicVideosByIdentifierID/:identifierID/:memberID', ({ params, account }) =>
    state(params.identifierID, account),
  ),
  operation('GET Member/GetVideosByVideoID/:identifierID/:memberID', ({ params, account }) =>
    state(params.identifierID, account),
  ),
  operation('GET Member/GetVideosByChannelID/:id', ({ params, account }) =>
    success(films(account).filter(({ authorID }) => authorID === Number(params.id))),
  ),
  operation('GET Member/GetVideosByKeyword/:keyword/:memberID', ({ params, account }) =>
    success(films(account).filter(({ title }) => title.toLowerCase().includes(params.keyword.toLowerCase()))),
  ),
  operation('GET Channel/GetTrendingVideos', ({ account }) =>
    success(films(account).sort((one, other) => other.numOfViews - one.numOfViews)),
  ),
  operation('POST Member/UpdateVideoViews', ({ body }: { body: { videoID: number } }) => {
    const video = findVideo(body.videoID);
    // The prefix form matters: the reply holds the count after this view, not before it.
    return video ? success(++video.part.numOfViews) : gone;
  }),
  sentByMember('POST Channel/UpdateVideoLikes', ({ videoID, memberID }: { videoID: number; memberID: number }) => {
    const video = findVideo(videoID);
    if (!video) return gone;
    // `delete` tells whether the member was in the set, which makes this call a switch. With 10
    // likes, the first call adds the member and gives 11, the second removes the member and gives
    // 10 again.
    const wasLiked = video.likedBy.delete(memberID);
    if (!wasLiked) video.likedBy.add(memberID);
    // The number is kept beside the set and not derived from it, so the two have to change
    // together.
    video.part.numOfLikes += wasLiked ? -1 : 1;
    return success(video.part.numOfLikes);
  }),

  operation('GET Channel/GetVideoComments/:videoID', ({ params }) =>
    success(findVideo(params.videoID)?.comments ?? []),
  ),
  sentByMember('POST Channel/AddVideoComments', (body: VideoCommentModel) => {
    const video = findVideo(body.videoID);
    // New comments go to the front. The id stands after the spread, so it replaces whatever id the
    // body carries.
    video?.comments.unshift({ ...body, id: ++lastComment });
    return video ? success() : gone;
  }),
  sentByMember('POST Channel/EditVideoComments', ({ id, videoID, memberID, commentText }: VideoCommentModel) => {
    // Both the id and the member have to match, so nobody's comment but the sender's own is
    // changed.
    const row = findVideo(videoID)?.comments.find((comment) => comment.id === id && comment.memberID === memberID);
    if (row) row.commentText = commentText;
    return row ? success() : refusal('This comment is not there any more.');
  }),
  sentByMember('POST Channel/DeleteVideoComments', ({ id, videoID, memberID }: VideoCommentModel) => {
    const video = findVideo(videoID);
    // A row stays if its id or its member differs, so just the sender's own comment goes. The call
    // succeeds even if nothing matched.
    if (video) video.comments = video.comments.filter((row) => row.id !== id || row.memberID !== memberID);
    return success();
  }),
];
