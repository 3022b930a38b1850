import { environment } from '../../../environments/environment';

type Id = string | number;

interface LiveSession {
  /** The id of the session's stream. */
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
  /** Links from the page of a channel also have the address of the job's picture. */
  job: (postID: Id, url?: string) => link('job', { i: postID, url }),
  event: (postID: Id) => link('event', { e: postID }),
  campaign: (postID: Id) => link('campaign', { e: postID }),
  livesessionschedule: (postID: Id) => link('livesessionschedule', { _postId: postID, _sqlID: 1 }),
  /** Only in reports: the link with the announced sale that a member reports. */
  livesaleschedule: (postID: Id) => link('livesaleschedule', { lv: postID }),
  video: (postID: Id, url?: string) => link('video', { v: postID, url }),
  /** A collection opens in the image viewer. Reports give no second argument. */
  img: (postID: Id, shared?: { isCollection?: boolean; isSql?: boolean }) =>
    link('img', {
      i: postID,
      ...(shared && { isCollection: Number(shared.isCollection ?? false), isSql: Number(shared.isSql ?? false) }),
    }),
  /** `sqlID` is 1 for a post in the relational store of the back end. */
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
  /** Without a recording, the link opens the quiz that is on. */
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

/** The slashes and colons of an address inside a link stay as they are: the public site writes such links like that, too. */
function encoded(value: Id): string {
  return encodeURIComponent(value).replace(/%(?:2F|3A)/g, decodeURIComponent);
}
