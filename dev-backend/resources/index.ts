/*
 * Gathers the operations of the resource modules into one list. The modules are imported by name
 * and listed in alphabetical order, and nothing is called or changed here. Importing them also
 * runs their start-up code, such as the ready-made followed events.
 */
import { accounts } from './accounts.ts';
import { adverts } from './adverts.ts';
import { awards } from './awards.ts';
import { cart } from './cart.ts';
import { channels } from './channels.ts';
import { chat } from './chat.ts';
import { common } from './common.ts';
import { credentials } from './credentials.ts';
import { events } from './events.ts';
import { gameShows } from './game-shows.ts';
import { interests } from './interests.ts';
import { liveSessions } from './live-sessions.ts';
import { marketplace } from './marketplace.ts';
import { notifications } from './notifications.ts';
import { orders } from './orders.ts';
import { organizations } from './organizations.ts';
import { payments } from './payments.ts';
import { playlists } from './playlists.ts';
import { posts } from './posts.ts';
import { products } from './products.ts';
import { reactions } from './reactions.ts';
import { reviews } from './reviews.ts';
import { rewards } from './rewards.ts';
import { search } from './search.ts';
import { telehealth } from './telehealth.ts';
import { timelines } from './timelines.ts';
import { verification } from './verification.ts';
import { videos } from './videos.ts';
import { wallet } from './wallet.ts';

/**
 * The lists stay nested, one entry for each module, so a reader has to go through two levels to
 * reach an operation. A new module needs both an import and an entry here.
 */
export const resources = [
  accounts,
  adverts,
  awards,
  cart,
  channels,
  chat,
  common,
  credentials,
  events,
  gameShows,
  interests,
  liveSessions,
  marketplace,
  notifications,
  orders,
  organizations,
  payments,
  playlists,
  posts,
  products,
  reactions,
  reviews,
  rewards,
  search,
  telehealth,
  timelines,
  verification,
  videos,
  wallet,
];
