export interface PostVideo {
  url: string;
  thumbnail: string | null;
  /** As shown: "0:20". */
  duration: string;
  customIdentifier: string;
  videoID: number;
  isPaidContent: boolean;
  isDonationCollectionEnabled: boolean;
  numOfViews: number;
  numOfLikes: number;
  category: string;
}
