import type { ChannelType } from './channel.model';
import type { ReminderTimes } from './event.model';

/** A broadcast of a community or a store, live or recorded. */
export interface LiveSessionModel {
  id: number;
  /** The id of the session's stream on the media server. The chat room and the media files have it as their name. */
  session_id: string;
  /** The id by which a recording is found. */
  post_id?: number | string;
  /** 3 is a quiz show. */
  session_type_id: number;
  mode: 'Live' | 'Recorded';
  test_mode: boolean;
  community_id: number;
  community_name: string;
  community_logo: string;
  communitytypeid?: ChannelType;
  title: string;
  preview_image?: string | null;
  /** The recording. */
  playbackUrl?: string;
  /** The recording of a quiz show. */
  actual_recording_file_url?: string;
  start_date_time: string;
  end_date_time: string;
  subscriber_views_count?: number | null;
  subscriber_count: number;
  noofviews?: number;
  /** JSON text of a list with the `Image` and the `Name` of each product that was shown. */
  products_images?: string;
  donation_button_text?: string;
  is_donation_enabled?: boolean;
  userId?: number;
}

/** What a member has watched since the last report of the same screen. */
export interface WatchTimeReport {
  /** The account id. */
  user_id: number;
  is_live: boolean;
  /** 9 for a session or a quiz show, 1 for a video. */
  post_type_id: 1 | 9;
  /** The session; a video gives `post_id` instead. */
  id?: number;
  /** The relational id of a video's post. */
  post_id?: number;
  /** Seconds. */
  view_time: number;
}

/** A member who enters a live session. */
export interface LiveSessionViewer extends Pick<
  LiveSessionModel,
  'id' | 'session_id' | 'community_name' | 'community_logo' | 'community_id'
> {
  title?: string | undefined;
  /** The account id. */
  userId: number;
}

/** A comment in a live session, and a line of its chat. */
export interface LiveSessionCommentModel {
  question: string;
  answer: string;
  comment: string;
  /** The text shown in the chat. */
  message?: string;
  /** The author's name in the chat. */
  username?: string;
  commentedByUser?: string;
  userPicture?: string;
  user_id?: number;
  /** The session's stream id. */
  live_session_id?: string;
  id?: string;
  /** A notice, shown instead of a comment. */
  description?: string;
}

/** A member's reminder for a scheduled live sale. */
export interface LiveSaleReminderModel extends ReminderTimes {
  /** As the post gives it. */
  liveSaleID: number | string;
  memberID: number;
}

/** Where streams and recordings lie. */
export interface MediaServerInfo {
  /** The signalling address, usually without its scheme. */
  mediaServerWebRtcUrl: string;
  /** The base of live streams and previews. */
  awS_CF_Url: string;
  /** The base of recordings. */
  awS_S3_Url: string;
}
