import type { FoundChannel } from './interests.model';
import type { PostModel } from './post.model';

/** A hit of the content search: a post or a channel. */
export interface SearchModel
  extends
    Omit<Partial<PostModel>, 'id' | 'postType' | 'tags'>,
    Partial<Omit<FoundChannel, 'id' | 'category' | 'tags'>> {
  /** A post's `id`, or a channel's as text. */
  id: string;
  postType?: PostModel['postType'] | 'Channel' | 'Store' | undefined;
  /** The likes and comments of a post: hits of the search have these names. */
  numOfLikes?: number;
  numOfComments?: number;
  /** Each tag begins with "#". */
  tags?: string;
  array_tags?: string[];
}
