import type { ChannelModel, ChannelType } from './channel.model';
import type { PostModel } from './post.model';

type FromPost = Pick<
  PostModel,
  | 'title'
  | 'text'
  | 'dateCreated'
  | 'numOfViews'
  | 'authorID'
  | 'authorName'
  | 'authorImage'
  | 'isDonationRequire'
  | 'liveSessionVideo'
  | 'liveSaleID'
  | 'image'
  | 'images'
  | 'video'
  | 'event'
  | 'jobs'
  | 'liveSale'
  | 'announcement'
  | 'sqlID'
>;

type FromChannel = Pick<
  ChannelModel,
  | 'name'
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
>;

/** A hit of the content search: a post or a channel. */
export interface SearchModel extends Partial<FromPost>, Partial<FromChannel> {
  /** A post's `id`, or a channel's as text. */
  id: string;
  postType?: PostModel['postType'] | 'Channel' | 'Store';
  communityTypeID?: ChannelType;
  category?: string | null;
  /** With "#" before each. */
  tags?: string;
  array_tags?: string[];
}
