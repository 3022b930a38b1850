import type { ChannelModel } from './channel.model';

/** A category that a member can be interested in. */
export interface InterestCategory {
  id: number;
  name: string;
  icon: string;
}

/** A choice on the second or third level. */
export interface InterestOption extends InterestCategory {
  /** The name of the level, for the heading above the list. */
  groupName: string;
}

/** A channel that fits an interest. */
export interface InterestChannel extends Pick<
  ChannelModel,
  'id' | 'name' | 'description' | 'category' | 'numOfSubscribers' | 'numOfVideos' | 'isSubscribed'
> {
  logo: string | null;
  banner: string | null;
}

/** A channel found by a keyword. */
export type FoundChannel = Pick<
  ChannelModel,
  | 'id'
  | 'name'
  | 'communityTypeID'
  | 'category'
  | 'logo'
  | 'banner'
  | 'established'
  | 'address'
  | 'emailAddress'
  | 'website'
  | 'cityName'
  | 'countryName'
  | 'numOfSubscribers'
  | 'numOfPosts'
  | 'numOfVideos'
  | 'isSubscribed'
  | 'subscriptionStatusID'
  | 'subscriptionApprovalRequired'
  | 'tags'
>;
