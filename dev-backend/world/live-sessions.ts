/*
 * Gathers the live sessions from posts, fixed tables and past shows into one list when the module
 * loads, sorted by their start with the newest first. After that, the products of each store are
 * spread over its sessions, which needs the finished and sorted list. The sessions are shared
 * objects that change in place: what endSession writes is seen by everyone who holds the session.
 */
import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import { broadcast, recordingOf } from './broadcasts.ts';
import { channelOf, findChannel, stores } from './channels.ts';
import { type Show, shows } from './game-shows.ts';
import { type Post, posts } from './posts.ts';
import { productsOf } from './products.ts';

type Row = [channel: string, title: string, picture?: string];

/**
 * Both began half an hour before the module loaded, and their ids count from 851001.
 */
const onAir: Row[] = [
  ['music', 'Rooftop concert for the flood relief', 'concert'],
  ['electronics-store', 'Sound check: headphones under Rs. 5000'],
];

/** A session that has been on air for days, so many recordings are newer. */
const endless: Row = ['radio', 'Old songs, day and night', 'concert'];

/** Newest first. */
const recorded: Row[] = [
  ['fitness', 'Twenty minutes without a gym', 'gym-workout'],
  ['beauty-store', 'Winter care for dry skin'],
  ['news', 'The week in the city', 'news-studio'],
  ['books', 'Reading aloud: the first chapters of eleven novels that nobody in our shop could put down'],
  ['mosque', 'رمضان کی تیاری: سوال اور جواب', 'mosque-evening'],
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

/**
 * Negative for a time that has passed. A text that is no date gives NaN, for which every
 * comparison with < or > is false.
 */
const hoursUntil = (time: string) => (Date.parse(time) - Date.now()) / 3_600_000;

/**
 * Here startsIn counts hours from now, so -0.5 is a session that began half an hour ago.
 */
const session = ([key, title, picture]: Row, id: number, startsIn: number) =>
  broadcast(id, channelOf(key), title, startsIn, picture);

/**
 * Makes the session of a game show, which belongs to the channel "education" whatever the show.
 * The fields after the base replace those of the broadcast, so findSession knows the session by
 * the show's own stream_id.
 */
export function sessionOfShow({ id, title, stream_id, banner, show_start_time }: Show): LiveSessionModel {
  const base = session(['education', title], id, hoursUntil(show_start_time));
  return {
    ...base,
    session_id: stream_id,
    session_type_id: 3,
    preview_image: banner,
    actual_recording_file_url: base.playbackUrl,
  };
}

/**
 * This is decided once, at loading. A show that is still to come has a positive number of hours
 * and is left out.
 */
const showSessions = shows.filter(({ show_start_time }) => hoursUntil(show_start_time) < 0).map(sessionOfShow);

/**
 * The session in a post, or the one that its announced live sale has become. For the former it is the same object as in the post.
 */
function sessionOf({ record }: Post): LiveSessionModel[] {
  const { sqlID, title, authorID, liveSession, liveSale, liveSessionID = 0 } = record;
  if (liveSession) return [liveSession];
  const channel = findChannel(authorID);
  // Without a sale, the empty text gives NaN, and NaN > 0 is false. So it is the check of liveSale
  // in the next line that drops such posts, not the one of the time.
  const startsIn = hoursUntil(liveSale?.startTime ?? '');
  if (!liveSale || !channel || startsIn > 0) return [];
  return [{ ...broadcast(liveSessionID, channel, title, startsIn), post_id: sqlID, preview_image: liveSale.image }];
}

/** All sessions. Members can add some, and end them. */
export const liveSessions = [
  ...posts.flatMap(sessionOf),
  ...onAir.map((row, at) => session(row, 851_001 + at, -0.5)),
  ...recorded.map((row, at) => session(row, 852_001 + at, -20 * (at + 2))),
  ...showSessions,
  { ...session(endless, 853_001, -300), mode: 'Live' as const, playbackUrl: '', end_date_time: '' },
].sort((one, other) => other.start_date_time.localeCompare(one.start_date_time));

/** Finds a session by its number or by the id of its stream. */
export function findSession(id: number | string): LiveSessionModel | undefined {
  // The id of a stream is compared as it is, while a number may also come as text: "851001" finds
  // the session 851001. Text that is no number becomes NaN, which equals no id.
  return liveSessions.find((session) => session.session_id === id || session.id === Number(id));
}

/**
 * Turns a session into a recording, in place, so that it stays in the list and keeps its position
 * there.
 */
export function endSession(session: LiveSessionModel): void {
  // A second call changes nothing, so the first end time stays.
  if (session.mode === 'Recorded') return;
  session.mode = 'Recorded';
  session.end_date_time = new Date().toISOString();
  session.playbackUrl = session.actual_recording_file_url = recordingOf(session.session_id);
}

// Each session of a store sells four of its products, beginning with the sessions on air. The first product is on show.
for (const { record } of stores) {
  // The filter keeps the order of the list, so the newest session of the store is at 0.
  const sales = liveSessions.filter(({ community_id }) => community_id === record.id);
  for (const [at, product] of productsOf(record.id).entries()) {
    // Products 0 to 3 go to the newest session and 4 to 7 to the next. If the store has only two
    // sessions, product 8 and those after it get an empty id.
    product.liveSessionID = sales[Math.floor(at / 4)]?.session_id ?? '';
    // Products 0, 4 and 8 lead their groups, but one without a session is not on show.
    product.isCurrentProduct = !!product.liveSessionID && at % 4 === 0;
  }
}
