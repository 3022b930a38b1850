export const ChannelType = { community: 1, store: 2 } as const;
export type ChannelType = (typeof ChannelType)[keyof typeof ChannelType];

export const SubscriptionStatus = { none: 0, pending: 1, subscribed: 2 } as const;
export type SubscriptionStatus = (typeof SubscriptionStatus)[keyof typeof SubscriptionStatus];

/** A community or a store, with the signed-in member's relation to it. */
export interface ChannelModel {
  id: number;
  name: string;
  logo: string;
  banner: string;
  description: string;
  mission: string;
  story: string;
  category: string;
  communityTypeID: ChannelType;
  numOfSubscribers: number;
  numOfPosts: number;
  numOfVideos: number;
  /** A store's average, 0 to 5. */
  rating: number;
  /** True also while the owner has not approved the member yet. */
  isSubscribed: boolean;
  subscriptionApprovalRequired: boolean;
  subscriptionStatusID: SubscriptionStatus;
  /** 0 unless the member has muted the channel. */
  blockedChannelID: number;
  isDonationEnabled: boolean;
  established: string;
  address: string;
  cityName: string;
  countryName: string;
  homePhNo: string;
  faxNumber: string;
  emailAddress: string;
  website: string;
  facebookURL: string;
  twitterURL: string;
  instagramURL: string;
  linkedInURL: string;
  /** Separated by commas. */
  tags?: string;
}

/** The list of channels to join spells the type in its own way. */
export interface SuggestedChannel extends Omit<ChannelModel, 'communityTypeID'> {
  communitytypeid: ChannelType;
}

export interface ChannelSubscription {
  channelID: number;
  memberID: number;
}
