/** What the member may watch of a video. */
export interface VideoPurchaseState {
  isPaidContent: boolean;
  price: number;
  /** Seconds that can be watched without buying. */
  freeVideoLength: number;
  videoID: number;
  isProcessing: boolean;
  processingPct: number;
  isPurchased: boolean;
  /** 2 approved, 5 verified, 6 under verification, 10 rejected; anything else: not bought. */
  paymentStatusID: number;
}

/** The video that the video screen shows, put together from its post and its purchase state. */
export interface VideoModel extends Partial<
  Pick<VideoPurchaseState, 'isPaidContent' | 'price' | 'freeVideoLength' | 'isProcessing' | 'videoID'>
> {
  customIdentifier: string;
  channelID: number;
  title: string;
  description: string;
  url: string;
  /** Not empty for a live stream. */
  iFrame?: string | null;
  numOfViews: number;
  numOfLikes: number;
  isDonationCollectionEnabled: boolean;
}

export interface VideoCommentModel {
  id?: number;
  videoID: number;
  memberID: number;
  commentText: string;
}
