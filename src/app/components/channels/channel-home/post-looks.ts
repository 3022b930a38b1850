import { Strip } from '../../../common-components/image-timeline-card/post-picture.component';
import { PostKind, postKinds } from '../../../common-components/post-card/post-kinds';
import { publicLink } from '../../../helpers/links/public-link';
import { postAge } from '../../../helpers/posts/post-date';
import { PostModel } from '../../../models/post.model';
import { dateText } from '../../../pipes/date-text.pipe';

/** How a post shows on the page of its channel: as the card of all timelines, or in a form that this page has. */
export interface PostLook {
  readonly form: 'card' | 'picture' | 'words' | 'details';
  /** What the post offers. The card of all timelines knows that by itself. */
  readonly kind?: PostKind;
  /** For pictures: shows also a post that has a gallery and no picture of its own. */
  readonly takesAny?: true;
  /** For pictures: what lies over the lower edge. */
  readonly strip?: Strip;
  /** For details: the parts, from top to bottom. */
  readonly order?: readonly ('heading' | 'facts' | 'picture')[];
  /** For words: who has written them, and when, stands below. */
  readonly isSigned?: true;
}

const { Event: event, Image: image, Jobs, Text: words, Video: video } = postKinds;
const job: PostKind = {
  ...Jobs,
  shared: ({ id, jobs }) => jobs && { url: publicLink.job(id, jobs.image), imageUrl: jobs.image },
};

const atHome = { isAtHome: true } as const;
const byAge = ({ dateCreated }: PostModel) => postAge(dateCreated);
/** On the first tab, only the number of comments and the word "Share" can be tapped, not what stands beside them. */
const inAll = { ...atHome, narrow: ['comment', 'share'] } as const;
const bare = { favourite: undefined, hasMenu: false } as const;

const picture = { ...image, ...atHome };
/** The pictures of stores are in the relational database. */
const storePicture: PostKind = {
  ...picture,
  shared: (post) => {
    const content = image.shared(post);
    return content && { ...content, url: publicLink.img(post.id, { isCollection: !!post.images, isSql: true }) };
  },
};

export const postLooks = {
  card: { form: 'card' },
  firstPicture: { form: 'picture', kind: { ...picture, ...inAll }, strip: 'message and donation' },
  picture: { form: 'picture', kind: picture, strip: 'message and donation' },
  firstStorePicture: { form: 'picture', kind: { ...storePicture, ...inAll }, strip: 'message', takesAny: true },
  storePicture: { form: 'picture', kind: { ...storePicture, favourite: undefined }, takesAny: true },
  words: { form: 'words', kind: { ...words, ...inAll, report: 'Text' } },
  storeWords: { form: 'words', kind: { ...words, ...atHome, ...bare }, isSigned: true },
  shortEvent: {
    form: 'details',
    kind: { ...event, ...inAll, ...bare, time: () => '' },
    order: ['picture', 'heading', 'facts'],
  },
  event: {
    form: 'details',
    kind: { ...event, ...atHome, narrow: [], time: byAge },
    order: ['heading', 'facts', 'picture'],
  },
  shortJob: {
    form: 'details',
    kind: { ...job, ...inAll, time: ({ dateCreated }) => dateCreated },
    order: ['heading', 'picture', 'facts'],
  },
  job: {
    form: 'details',
    kind: { ...job, ...atHome, narrow: [], time: byAge },
    order: ['heading', 'facts', 'picture'],
  },
  video: {
    form: 'details',
    kind: { ...video, ...atHome, narrow: [], time: videoTime },
    order: ['heading', 'picture'],
  },
} satisfies Record<string, PostLook>;

function videoTime({ dateCreated, numOfViews }: PostModel): string {
  return `${dateText(dateCreated, 'MMM d, y h:mm a')} | ${numOfViews} views`;
}
