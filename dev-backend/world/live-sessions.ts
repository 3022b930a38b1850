import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import { channelOf, findChannel } from './channels.ts';
import { shows } from './game-shows.ts';
import { media } from './media.ts';
import { fromNow } from './people.ts';
import { some } from './post-drafts.ts';
import { type Post, posts } from './posts.ts';
import { products } from './products.ts';
import { stores } from './stores.ts';

type Row = [channel: string, title: string, picture?: string];

const onAir: Row[] = [
  ['music', 'Rooftop concert for the flood relief', 'concert'],
  ['electronics-store', 'Sound check: headphones under Rs. 5000'],
];

/** Newest first. */
const recorded: Row[] = [
  ['fitness', 'Twenty minutes without a gym', 'gym-workout'],
  ['beauty-store', 'Winter care for dry skin'],
  ['news', 'The week in the city', 'news-studio'],
  ['travel', 'Night train to the mountains', 'train-journey'],
  ['fashion-store', 'Everything red', 'market-street'],
  ['charity', 'How your donations became 400 meals', 'food-drive'],
  ['education', 'Scholarships: your questions answered', 'class-room'],
  ['grocery-store', 'Breakfast baskets at half price', 'breakfast-table'],
  ['music', 'Unplugged: three songs and their stories'],
  ['football', 'Sunday League final, second half', 'football-match'],
  ['home-store', 'A cosy corner in one afternoon', 'cat-on-sofa'],
  ['gardening', 'Planting with the neighbours', 'tree-planting'],
  ['electronics-store', 'Which smart watch is right for you?'],
  ['comedy', 'Open stage night', 'city-night'],
  ['jewellery-store', 'Rings and the stories behind them', 'wedding'],
  ['travel', 'Three days among the dunes, with one bottle of water too few', 'desert-dunes'],
  ['technology', 'Build your first robot', 'graduation'],
  ['beauty-store', 'Make-up for a long wedding day', 'wedding'],
  ['pets', 'Ask the vet', 'cat-on-sofa'],
];

const recordingFor = (communitytypeid: number) => media(communitytypeid === 2 ? 'videos/sale.mp4' : 'videos/show.mp4');

const hoursUntil = (time: string) => (Date.parse(time) - Date.now()) / 3_600_000;

function session([key, title, picture]: Row, id: number, startsIn: number): LiveSessionModel {
  const channel = channelOf(key).record;
  const live = startsIn > -2;
  return {
    id,
    session_id: `stream-${id}`,
    // No post holds it, but it can be looked up like the others.
    post_id: id + 50_000,
    session_type_id: 1,
    mode: live ? 'Live' : 'Recorded',
    test_mode: false,
    community_id: channel.id,
    community_name: channel.name,
    community_logo: channel.logo,
    communitytypeid: channel.communityTypeID,
    title,
    preview_image: picture ? media(`posts/${picture}.jpg`) : null,
    playbackUrl: live ? '' : recordingFor(channel.communityTypeID),
    start_date_time: fromNow(startsIn),
    end_date_time: fromNow(startsIn + 1.5),
    subscriber_views_count: some(id, 3000),
    subscriber_count: some(id, 500),
    donation_button_text: channel.isDonationEnabled ? 'Support us' : '',
    is_donation_enabled: channel.isDonationEnabled,
  };
}

const showSessions = shows
  .filter(({ show_start_time }) => hoursUntil(show_start_time) < 0)
  .map(({ id, title, stream_id, banner, show_start_time }) => {
    const base = session(['education', title], id, hoursUntil(show_start_time));
    return {
      ...base,
      session_id: stream_id,
      session_type_id: 3,
      preview_image: banner,
      actual_recording_file_url: base.playbackUrl,
    };
  });

/** The session that a post of the timeline shows, the very record, or that its announced live sale has become. */
function sessionOf({ record }: Post): LiveSessionModel[] {
  const { sqlID, title, authorID, liveSession, liveSale, liveSessionID = 0 } = record;
  if (liveSession) return [Object.assign(liveSession, { subscriber_count: some(liveSession.id, 500) })];
  const startsIn = hoursUntil(liveSale?.startTime ?? '');
  if (!liveSale || startsIn > 0) return [];
  const sale = session([findChannel(authorID)?.key ?? '', title], liveSessionID, startsIn);
  return [{ ...sale, post_id: sqlID, preview_image: liveSale.image }];
}

/** Members add to them and end them. */
export const liveSessions = [
  ...posts.flatMap(sessionOf),
  ...onAir.map((row, at) => session(row, 851_001 + at, -0.5)),
  ...recorded.map((row, at) => session(row, 852_001 + at, -20 * (at + 2))),
  ...showSessions,
].sort((one, other) => one.mode.localeCompare(other.mode) || other.start_date_time.localeCompare(one.start_date_time));

/** Takes the numeric id or the stream id. */
export function findSession(id: number | string): LiveSessionModel | undefined {
  return liveSessions.find((session) => session.session_id === id || session.id === Number(id));
}

export function endSession(session: LiveSessionModel): void {
  if (session.mode === 'Recorded') return;
  session.mode = 'Recorded';
  session.end_date_time = new Date().toISOString();
  session.playbackUrl = session.actual_recording_file_url = recordingFor(session.communitytypeid);
}

// Every four products of a store are sold in one of its sessions, in those on air first. The first one is on show.
for (const { id } of stores) {
  const sales = liveSessions.filter(({ community_id }) => community_id === id);
  const wares = products.filter(({ parentID, communityID }) => !parentID && communityID === id);
  for (const [at, product] of wares.entries()) {
    product.liveSessionID = sales[Math.floor(at / 4)]?.session_id ?? '';
    product.isCurrentProduct = !!product.liveSessionID && at % 4 === 0;
  }
}
