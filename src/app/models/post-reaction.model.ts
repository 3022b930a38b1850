import type { PostFilter } from './post.model';

/** Likes a post, or takes the like back if there is one. */
export interface PostLike {
  postID: string;
  memberID: string;
  /** The state before the tap, which some screens add. */
  isLiked?: boolean;
}

export interface RelationalPostLike {
  postID: string;
  memberID: string;
  /** The state after the tap. */
  isLiked: boolean;
}

export interface ImageLike {
  /** The state after the tap. */
  isLiked: boolean;
  postID: string;
  imageIdentifier: string;
  memberID: string;
}

export interface FavoriteContent {
  contentType: Exclude<PostFilter, 'All'> | 'Job';
  contentID: string;
  memberID: number;
}

export interface MemberComplain {
  contentID: string | number;
  contentType: string;
  comment: string;
  memberID: number;
  postTitle?: string;
  postUrl?: string;
  memberName?: string;
}

export type MessageSubject = 'Suggestion' | 'Complain' | 'Payment_Issue';

/** To the owner of a channel. */
export interface MemberMessage {
  contentID: string | number;
  channelID: number;
  subject: MessageSubject;
  details: string;
  memberID: number;
}

/** To the people behind the app. */
export interface SupportQuery {
  /** The account id. */
  userId: number;
  /** "Payment Issue", with a blank, is sent if the member has left the subject as it was. */
  subject: MessageSubject | 'Payment Issue';
  details: string;
}

export type MuteReason = 'Its irrelevant' | 'I see it too often' | 'Its inappropriate' | 'Others';

/** What a member no longer wants to see. */
export interface MemberBlockedContent {
  type: 'Post' | 'LiveSession' | 'Channel';
  channelID: number;
  /** The post's `sqlID` or the live session's id, as text; left out when unmuting. */
  contentID?: string;
  reason?: MuteReason;
  memberID: number;
}
