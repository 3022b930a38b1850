/** A banner that opens a screen of the app. */
export interface LumavoAdsModel {
  id: number;
  /** The picture. */
  url: string;
  appUrl: string;
}

export type BannerPlace = 'home' | 'rewards' | 'weekly-reward' | 'referal-reward';

export interface AdvertVideo {
  title: string;
  url: string;
  appUrl: string;
}
