import type { FoundChannel } from './interests.model';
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

/** A hit of the content search: a post or a channel. */
export interface SearchModel extends Partial<FromPost>, Partial<Omit<FoundChannel, 'id' | 'category'>> {
  /** A post's `id`, or a channel's as text. */
  id: string;
  postType?: PostModel['postType'] | 'Channel' | 'Store';
  category?: string | null;
  /** With "#" before each. */
  tags?: string;
  array_tags?: string[];
}
