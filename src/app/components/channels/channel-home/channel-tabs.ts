import { ChannelType } from '../../../models/channel.model';
import { PostFilter, PostModel, PostType } from '../../../models/post.model';
import { PostLook, postLooks as looks } from './post-looks';

/** A tab of a channel's page. The one that draws no posts tells about the channel. */
interface ChannelTab {
  readonly label: string;
  /** The posts that the back end is asked for, which it calls by another name here and there. */
  readonly asks?: PostFilter;
  /** How each kind of post shows. Other kinds are left out. */
  readonly draws?: Partial<Record<PostType, PostLook>>;
  /** A banner that leads to the channel's poll stands above the posts. */
  readonly hasPoll?: true;
}

const { card } = looks;

export const channelTabs: Partial<Record<number, readonly ChannelTab[]>> = {
  [ChannelType.community]: [
    {
      label: 'ALL',
      asks: 'All',
      draws: {
        Image: looks.firstPicture,
        Text: looks.words,
        Announcement: card,
        LiveSession: card,
        Video: card,
        Event: looks.shortEvent,
        Jobs: looks.shortJob,
      },
      hasPoll: true,
    },
    { label: 'LIVE SESSION', asks: 'LiveSale', draws: { LiveSession: card } },
    { label: 'IMAGES', asks: 'Image', draws: { Image: looks.picture }, hasPoll: true },
    { label: 'VIDEOS', asks: 'Video', draws: { Video: looks.video } },
    { label: 'EVENTS', asks: 'Event', draws: { Event: looks.event } },
    { label: 'JOBS', asks: 'Jobs', draws: { Jobs: looks.job } },
    { label: 'ANNOUNCEMENT', asks: 'Announcement', draws: { Announcement: card } },
    { label: 'ABOUT' },
  ],
  [ChannelType.store]: [
    {
      label: 'ALL',
      asks: 'All',
      draws: { Image: looks.firstStorePicture, Video: card, LiveSale: card, Text: looks.storeWords },
    },
    { label: 'LIVE SESSION', asks: 'LiveSale', draws: { LiveSale: card } },
    { label: 'IMAGES', asks: 'Image', draws: { Image: looks.storePicture } },
    { label: 'VIDEOS', asks: 'LiveSale', draws: { Video: looks.video } },
    { label: 'ABOUT', asks: 'Event' },
  ],
};

/** The field of a post that must not be null, or the post is left out. The field may be missing. */
const parts: Partial<Record<PostType, keyof PostModel>> = {
  Image: 'image',
  Text: 'text',
  Announcement: 'announcement',
  LiveSession: 'liveSession',
  LiveSale: 'liveSession',
  Video: 'video',
  Event: 'event',
};

/** How the post shows on the tab, if it does. */
export function lookOf(post: PostModel, { draws }: ChannelTab): PostLook | undefined {
  const look = draws?.[post.postType];
  // Without its text, nothing of it would be left to draw.
  if (look === looks.storeWords) return typeof post.text === 'string' ? look : undefined;
  const part = parts[post.postType];
  return look?.takesAny || !part || post[part] !== null ? look : undefined;
}
