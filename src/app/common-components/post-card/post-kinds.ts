import { SharedContent } from '../../components/modals/share/share-modal.component';
import { publicLink } from '../../helpers/links/public-link';
import { postAge, postDate } from '../../helpers/posts/post-date';
import { PostModel, PostType } from '../../models/post.model';
import { FavoriteContent } from '../../models/post-reaction.model';

export type Reaction = 'like' | 'comment' | 'share';

/** What differs between the kinds of posts in the frame of their cards. */
export interface PostKind {
  /** The name of the kind among the member's favourites. Without it, the post can't become a favourite. */
  readonly favourite?: FavoriteContent['contentType'];
  /** The name of the kind in a report about the post. */
  readonly report: string;
  readonly reportLink: (id: PostModel['id']) => string;
  /** The link to share. There is none if the post lacks the part of its kind, such as its `video`. */
  readonly shared: (post: PostModel) => Pick<SharedContent, 'url' | 'imageUrl'> | null | undefined;
  readonly time: (post: PostModel) => string;
  /** The author's name leads to the store's page when a store has published it. */
  readonly opensStores?: boolean;
  /** For these reactions, only the heart, the number or the word can be tapped, not the icon or the number beside it. */
  readonly narrow?: readonly Reaction[];
  /** The menu doesn't offer to mute the post. */
  readonly isLoud?: boolean;
  /** The comments of the post are in the relational database. */
  readonly isSql?: boolean;
  /** The request for a like carries the state before the tap. */
  readonly tellsLike?: boolean;
  /**
   * The card stands on the page of its author, so it has no header with the name. Its menu is at the foot, and offers no muting.
   */
  readonly isAtHome?: true;
  readonly hasMenu?: false;
}

const byAge = ({ dateCreated }: PostModel) => postDate(dateCreated);
const asSent = ({ dateCreated }: PostModel) => dateCreated;

export const postKinds = {
  Announcement: {
    favourite: 'Announcement',
    report: 'Announcement',
    reportLink: publicLink.announcement,
    shared: ({ id, announcement }) => announcement && { url: publicLink.announcement(id) },
    time: asSent,
  },
  Text: {
    favourite: 'Text',
    report: 'text',
    reportLink: publicLink.text,
    shared: ({ id }) => ({ url: publicLink.text(id) }),
    time: asSent,
    opensStores: true,
  },
  Image: {
    favourite: 'Image',
    report: 'Image',
    reportLink: publicLink.img,
    shared: ({ id, image, images }) =>
      (image ?? images) && {
        url: publicLink.img(id, { isCollection: !!images }),
        imageUrl: (images?.[0] ?? image)?.url,
      },
    time: byAge,
    opensStores: true,
  },
  Video: {
    favourite: 'Video',
    report: 'Video',
    reportLink: (id) => publicLink.video(id),
    shared: ({ id, video }) => video && { url: publicLink.video(id, video.url), imageUrl: video.thumbnail },
    time: (post) => `${byAge(post)} | ${post.numOfViews} view`,
    opensStores: true,
    narrow: ['share'],
  },
  Event: {
    favourite: 'Event',
    report: 'Event',
    reportLink: publicLink.event,
    shared: ({ id, event, isDonationRequire }) =>
      event && { url: publicLink[isDonationRequire ? 'campaign' : 'event'](id), imageUrl: event.image },
    time: byAge,
    narrow: ['comment', 'share'],
  },
  Jobs: {
    favourite: 'Job',
    report: 'Job',
    reportLink: publicLink.job,
    shared: ({ id, jobs }) => jobs && { url: publicLink.job(id), imageUrl: jobs.image },
    time: byAge,
    narrow: ['comment', 'share'],
  },
  LiveSaleSchedule: {
    report: 'Event',
    reportLink: publicLink.livesessionschedule,
    shared: ({ id, liveSale }) => ({ url: publicLink.livesessionschedule(id), imageUrl: liveSale?.image }),
    time: ({ dateCreated }) => postAge(dateCreated),
    narrow: ['like', 'comment', 'share'],
  },
} satisfies Partial<Record<PostType, PostKind>>;

export type PostKindName = keyof typeof postKinds;
