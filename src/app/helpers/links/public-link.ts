import { environment } from '../../../environments/environment';

type Id = string | number;

interface LiveSession {
  /** The id of its stream. */
  readonly liveSessionID: string;
  readonly id: Id;
  readonly community_id: Id;
  readonly community_name: string;
  readonly community_logo: string;
}

/** Writes the links that members share and print. What they open in the app is in `read-link.ts`. */
export const publicLink = {
  community: (channelID: number) => link(`community/${btoa(String(channelID))}`),
  store: (channelID: number) => link(`store/${btoa(String(channelID))}`),

  announcement: (postID: Id) => link('announcement', { _postId: postID, page: 'home' }),
  text: (postID: Id) => link('text', { _postId: postID, page: 'home' }),
  /** The page of its channel names its picture, too. */
  job: (postID: Id, url?: string) => link('job', { i: postID, url }),
  event: (postID: Id) => link('event', { e: postID }),
  campaign: (postID: Id) => link('campaign', { e: postID }),
  livesessionschedule: (postID: Id) => link('livesessionschedule', { _postId: postID, _sqlID: 1 }),
  /** Reports of an announced sale name it by this one. */
  livesaleschedule: (postID: Id) => link('livesaleschedule', { lv: postID }),
  video: (postID: Id, url?: string) => link('video', { v: postID, url }),
  /** A collection opens in the viewer. Reports name the picture alone. */
  img: (postID: Id, shared?: { isCollection?: boolean; isSql?: boolean }) =>
    link('img', {
      i: postID,
      ...(shared && { isCollection: Number(shared.isCollection ?? false), isSql: Number(shared.isSql ?? false) }),
    }),
  /** `sqlID` is 1 for a post that the relational store has. */
  gallery: (postID: Id, sqlID: string) => link('img', { i: postID, isCollection: 1, isSql: sqlID }),

  liveCommunity: ({ liveSessionID, community_name, community_logo, community_id, id }: LiveSession) =>
    link('live-community', { liveSessionID, community_name, community_logo, community_id, id }),
  liveSale: ({ liveSessionID, community_name, community_logo, community_id, id }: LiveSession) =>
    link('merchant-live-sale-watch', {
      sessionId: liveSessionID,
      store_name: community_name,
      store_logo: community_logo,
      store_id: community_id,
      seqId: id,
    }),
  recordedlivesession: (liveSessionID: string) => link('recordedlivesession', { page: 'livetimeline', liveSessionID }),
  recordedlivecommunity: (liveSessionID: string) =>
    link('recordedlivecommunity', { page: 'livetimeline', liveSessionID }),
  /** The quiz that is on, or a recorded one. */
  quiz: (recording?: { liveSessionID: string; actual_recording_file_url: string }) =>
    link('live-quiz-contest', { ...recording }),

  polling: (awardID: Id) => link('polling', { award_id: awardID }),
  signup: (referralCode: string) => link('signup', { ref: referralCode }),
};

function link(path: string, query: Record<string, Id | undefined> = {}): string {
  const text = Object.entries(query)
    .filter((pair): pair is [string, Id] => pair[1] !== undefined)
    .map(([name, value]) => `${name}=${encoded(value)}`)
    .join('&');
  return `${environment.publicSiteUrl}/${path}${text && `?${text}`}`;
}

/** Addresses inside a link stay readable: the public site writes them like that, too. */
function encoded(value: Id): string {
  return encodeURIComponent(value).replace(/%(?:2F|3A)/g, decodeURIComponent);
}
