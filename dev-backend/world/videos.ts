import type { PostVideo } from '../../src/app/models/post.model.ts';
import type { VideoCommentModel, VideoPurchaseState } from '../../src/app/models/video.model.ts';
import { settledMember } from './people.ts';
import { posts } from './posts.ts';

/** States of a payment for a video. */
const PaymentStatus = { approved: 2, waitingForOwner: 5, inVerification: 6, rejected: 10 } as const;

export interface Video {
  readonly part: PostVideo;
  readonly price: number;
  readonly processingPct: number;
  /** The state of each member's payment. */
  readonly payments: Map<number, number>;
  readonly likedBy: Set<number>;
  comments: VideoCommentModel[];
}

/** One of each, for the member who has bought things before. */
const firstPayments = [undefined, ...Object.values(PaymentStatus)];

export const videos: Video[] = posts
  .flatMap(({ record: { video, event } }) => [video, event?.video, event?.eventvideo])
  .filter((part) => !!part)
  .map((part, at) => ({
    part,
    price: part.isPaidContent ? 150 + at * 10 : 0,
    processingPct: at === 3 ? 40 : 100,
    payments: new Map<number, number>(),
    likedBy: new Set<number>(),
    comments: [],
  }));

videos
  .filter(({ part }) => part.isPaidContent)
  .forEach(({ payments }, at) => {
    const status = firstPayments[at];
    if (settledMember && status) payments.set(settledMember.user.memberInfo.id, status);
  });

/** By its identifier or its number. */
export function findVideo(id: string | number): Video | undefined {
  return videos.find(({ part }) => part.customIdentifier === id || part.videoID === Number(id));
}

export function purchaseState({ part, price, processingPct, payments }: Video, memberID: number): VideoPurchaseState {
  const paymentStatusID = payments.get(memberID) ?? 0;
  return {
    isPaidContent: part.isPaidContent,
    price,
    freeVideoLength: part.isPaidContent ? 8 : 0,
    videoID: part.videoID,
    isProcessing: processingPct < 100,
    processingPct,
    isPurchased: paymentStatusID === PaymentStatus.approved,
    paymentStatusID,
  };
}
