import { createHash } from 'node:crypto';

import { ChannelType, SubscriptionStatus } from '../../src/app/models/channel.model.ts';
import type { EventModel } from '../../src/app/models/event.model.ts';
import type { PostModel, RelationalPostRow } from '../../src/app/models/post.model.ts';
import type { ImageComment, PostCommentModel } from '../../src/app/models/post-comment.model.ts';
import type { Account } from './accounts.ts';
import { lostSale } from './announced-sales.ts';
import { categoryIDs, channelOf, findChannel, ownerOf } from './channels.ts';
import { isHidden } from './hidden.ts';
import { fromNow, fullName, people, pick, some } from './people.ts';
import { type Draft, drafts } from './post-drafts.ts';
import { comments, images } from './post-texts.ts';
import { settledMember } from './ready-made.ts';

export type Stored<Comment> = Comment & { id: number };

export interface Post {
  /** The post as its author sees it. What members add is in the fields below. */
  readonly record: PostModel;
  readonly likedBy: Set<number>;
  readonly favouriteOf: Set<number>;
  readonly donations: number[];
  /** Both lists of comments begin with the oldest one. */
  readonly comments: Stored<PostCommentModel>[];
  /** The comments in the relational store, which differ from those in the document store. */
  readonly relationalComments: Stored<PostCommentModel>[];
}

/** Likes and comments of one picture of a gallery. */
interface Picture {
  readonly likedBy: Set<number>;
  readonly comments: Stored<ImageComment>[];
}

/** The post that the home screen pins. */
export const pinnedID = '60f68c4fac894a4fd00a8014';

/** How many comments the newest posts and the first pictures of a gallery have. */
const commentCounts = [3, 40, 0];

let lastComment = 0;

/** Newest first. */
export const posts: Post[] = drafts
  .map(publish)
  .sort((one, other) => Date.parse(other.record.dateCreated) - Date.parse(one.record.dateCreated));

function publish({ row, type, content }: Draft, at: number): Post {
  const [key, title, text] = row;
  const channel = channelOf(key);
  const { record } = channel;
  const sqlID = 700_001 + at;
  const id = row === images[0] ? pinnedID : createHash('sha256').update(String(sqlID)).digest('hex').slice(0, 24);
  const publishedAt = new Date(content.dateCreated ?? fromNow(-0.2 - at * at * 0.15));
  // Some cards show the date as it is: 09 Mar 2027 17:05 GMT
  const dateCreated = `${publishedAt.toUTCString().slice(5, 22)} GMT`;
  if (content.liveSession) content.liveSession.post_id = sqlID;
  const settled = settledMember.user.memberInfo.id;
  const count = commentCounts[at] ?? some(at, 9);
  return {
    record: {
      id,
      sqlID,
      postType: type,
      title,
      text,
      tags: at % 6 === 5 ? '' : record.tags,
      category: record.category,
      numOfViews: some(at, 25_000),
      likesCount: some(at, 700),
      commentsCount: 0,
      isLiked: false,
      isFavourite: false,
      isDonationRequire: record.isDonationEnabled && at % 3 === 0,
      authorID: record.id,
      authorName: record.name,
      authorImage: record.logo,
      communityTypeId: record.communityTypeID,
      createdByUserID: ownerOf(channel),
      ...content,
      dateCreated,
    },
    likedBy: new Set(at % 4 ? [] : [settled]),
    favouriteOf: new Set(),
    donations: content.event?.fundraiseGoal || content.announcement?.isSupportEnabled ? [500, 1500, 250, 10_000] : [],
    comments: firstComments(count, at, id, dateCreated),
    relationalComments: firstComments(count, at + 70, id, dateCreated),
  };
}

/** How many posts of each type the settled member has as favourites. */
const kept = { Image: 9, Video: 5, Event: 4, Text: 3, Jobs: 2, Announcement: 2 };
for (const [kind, count] of Object.entries(kept)) {
  const ofKind = posts.filter(({ record }) => record.postType === kind);
  for (const { favouriteOf } of ofKind.filter((_, at) => at % 2).slice(0, count)) {
    favouriteOf.add(settledMember.user.memberInfo.id);
  }
}

/** Comments from the time since the post was published. Some are by the settled member. */
function firstComments(count: number, seed: number, postID: string, publishedAt: string): Stored<PostCommentModel>[] {
  const hours = (Date.now() - Date.parse(publishedAt)) / 3_600_000;
  const { memberInfo } = settledMember.user;
  return Array.from({ length: count }, (_, at) => {
    const isOwn = (seed + at) % 7 === 1;
    const { memberID, name } = isOwn
      ? { memberID: memberInfo.id, name: fullName(memberInfo) }
      : pick(people, seed * 5 + at);
    const commentText = pick(comments, seed + at * 5);
    const dateCreated = fromNow((-hours * (count - at)) / (count + 1));
    return { id: ++lastComment, commentText, commentedBy: name, memberID, postID, dateCreated };
  });
}

export function comment<Body extends PostCommentModel>(on: Stored<Body>[], body: Body): void {
  on.push({ ...body, id: ++lastComment, dateCreated: new Date().toISOString() });
}

const pictures = new Map<string, Picture>();

export function pictureState(imageIdentifier: string): Picture {
  const known = pictures.get(imageIdentifier);
  if (known) return known;
  // The last digit of the identifier is the picture's place in the gallery.
  const count = commentCounts[Number(imageIdentifier.at(-1))] ?? 1;
  const state = {
    likedBy: new Set(people.slice(imageIdentifier.length).map(({ memberID }) => memberID)),
    comments: firstComments(count, 7, '', fromNow(-5)).map((row) => ({ ...row, imageIdentifier })),
  };
  pictures.set(imageIdentifier, state);
  return state;
}

/** All ids by which the app may request a post: its own, and those of its event, its film or its live session. */
function idsOf({ record: { id, sqlID, event, video: film, liveSession } }: Post): string[] {
  return [id, sqlID, event?.id, event?.sqlID, film?.customIdentifier, liveSession?.id, liveSession?.session_id]
    .filter((name) => name !== undefined)
    .map(String);
}

export function findPost(id: string | number): Post | undefined {
  return posts.find((post) => idsOf(post).includes(String(id)));
}

/** The posts that the member can see, with the member's likes and favourites. */
export function postsFor({ user }: Account, from: readonly Post[] = posts): PostModel[] {
  const memberID = user.memberInfo.id;
  return from
    .filter((post) => !isHidden(memberID, post.record.authorID, idsOf(post)))
    .map((post) => seen(post, memberID));
}

/** The posts of the channels that the member follows. */
export function ofFollowed(account: Account): PostModel[] {
  const { id } = account.user.memberInfo;
  return postsFor(account).filter(
    ({ authorID }) => findChannel(authorID)?.subscribers.get(id) === SubscriptionStatus.subscribed,
  );
}

export function eventIn({ record: { event } }: Post): EventModel | undefined {
  return event ? { ...event, hasStarted: isPast(event.startTime) } : undefined;
}

export function seen(post: Post, memberID: number): PostModel {
  const { record, likedBy, favouriteOf, comments: written } = post;
  const { images, liveSale } = record;
  return {
    ...record,
    likesCount: record.likesCount + likedBy.size,
    commentsCount: written.length,
    isLiked: likedBy.has(memberID),
    isFavourite: favouriteOf.has(memberID),
    images: images?.map((image) => {
      const state = pictureState(image.imageIdentifier);
      const isLiked = state.likedBy.has(memberID);
      return { ...image, isLiked, likesCount: state.likedBy.size, commentsCount: state.comments.length };
    }),
    event: eventIn(post),
    liveSale: liveSale && { ...liveSale, hasStarted: isPast(liveSale.startTime) },
  };
}

const isPast = (time: string) => Date.parse(time) < Date.now();

/** Whether a post belongs to a timeline with this filter. "All" and the category 0 let all posts through. */
export function isAbout({ postType, liveSale, category }: PostModel, type: string, categoryID: number | string = 0) {
  const ofType = type === 'All' || type === postType || (type === 'LiveSale' && !!liveSale);
  return ofType && (!Number(categoryID) || categoryIDs[category as keyof typeof categoryIDs] === Number(categoryID));
}

/** Live sessions and advertised products are left out of some lists and searches. */
export const isWritten = ({ liveSession, product }: PostModel) => !liveSession && !product;

/** The search and the relational store have "LiveSale" as the type of announced live sales. */
export function asSale(post: PostModel): PostModel {
  return post.liveSale ? { ...post, postType: 'LiveSale' } : post;
}

export function relationalRow(post: PostModel): RelationalPostRow {
  const { id, communityTypeId, ...row } = asSale(post);
  return {
    ...row,
    id: post.sqlID ?? 0,
    communitytypeid: communityTypeId ?? ChannelType.community,
    json: row.title === lostSale ? 'null' : JSON.stringify({ ...row, id }),
    postIdentifier: post.liveSessionID ? `stream-${post.liveSessionID}` : '',
  };
}
