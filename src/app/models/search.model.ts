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
  /** The counts of a post once more, as hits name them. */
  numOfLikes?: number;
  numOfComments?: number;
  /** With "#" before each. */
  tags?: string;
  array_tags?: string[];
}
