/*
 * Collects the films of all posts into one list and keeps, in memory, who has paid for them, who
 * likes them and what was said about them. A film is looked up by identifier or number, and its
 * state for one member is then worked out from the payments.
 */
import type { PostVideo } from '../../src/app/models/post-video.model.ts';
import type { VideoCommentModel, VideoPurchaseState } from '../../src/app/models/video.model.ts';
import { type Post, posts } from './posts.ts';

interface Video {
  readonly post: Post;
  readonly part: PostVideo;
  readonly price: number;
  /** Seconds that can be watched without buying. */
  readonly freeVideoLength: number;
  /**
   * Below 100, purchaseState reports the film as still being processed.
   */
  readonly processingPct: number;
  /** The status of the payment, by the id of the member. */
  readonly payments: Map<number, number>;
  readonly likedBy: Set<number>;
  comments: VideoCommentModel[];
}

/**
 * The price grows with the place in the flattened list: a paid film at place 0 costs 150, one at
 * place 3 costs 180. A film added earlier in the posts changes the prices after it.
 */
export const videos: Video[] = posts
  .flatMap((post) => {
    const { video, event } = post.record;
    // One post can yield up to three entries, which share the same post object.
    return [video, event?.video, event?.eventvideo].flatMap((part) => (part ? [{ post, part }] : []));
  })
  .map(({ post, part }, at) => ({
    post,
    part,
    price: part.isPaidContent ? 150 + at * 10 : 0,
    // Some films can't be tried before they are bought.
    freeVideoLength: part.isPaidContent && part.videoID % 3 !== 1 ? 10 : 0,
    processingPct: part.videoID === 800_011 ? 40 : 100,
    payments: new Map<number, number>(),
    likedBy: new Set<number>(),
    comments: [],
  }));

/** By its identifier or its number. */
export function findVideo(id: string | number): Video | undefined {
  return videos.find(({ part }) => part.customIdentifier === id || part.videoID === Number(id));
}

/**
 * A member without an entry has status 0 and has bought nothing; a status above 0 counts as
 * purchased.
 */
export function purchaseState(video: Video, memberID: number): VideoPurchaseState {
  const { part, price, freeVideoLength, processingPct, payments } = video;
  const paymentStatusID = payments.get(memberID) ?? 0;
  return {
    isPaidContent: part.isPaidContent,
    price,
    freeVideoLength,
    videoID: part.videoID,
    isProcessing: processingPct < 100,
    processingPct,
    isPurchased: paymentStatusID > 0,
    paymentStatusID,
  };
}
