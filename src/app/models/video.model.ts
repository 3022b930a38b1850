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

export interface VideoCommentModel {
  id?: number;
  videoID: number;
  memberID: number;
  commentText: string;
}
