import { accounts } from './accounts.ts';
import { adverts } from './adverts.ts';
import { awardPolls } from './awards.ts';
import { cart } from './cart.ts';
import { channelOperations } from './channels.ts';
import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { events } from './events.ts';
import { gameShows } from './game-shows.ts';
import { interests } from './interests.ts';
import { live } from './live-sessions.ts';
import { marketplace } from './marketplace.ts';
import { inbox } from './notifications.ts';
import { orderOperations } from './orders.ts';
import { organizations } from './organizations.ts';
import { payments } from './payments.ts';
import { playlistOperations } from './playlists.ts';
import { postOperations } from './posts.ts';
import { products } from './products.ts';
import { reactions } from './reactions.ts';
import { reviews } from './reviews.ts';
import { rewardProgramme } from './rewards.ts';
import { search } from './search.ts';
import { telehealth } from './telehealth.ts';
import { timelines } from './timelines.ts';
import { verification } from './verification.ts';
import { videoOperations } from './videos.ts';
import { wallet } from './wallet.ts';

export const resources = [
  accounts,
  adverts,
  awardPolls,
  cart,
  channelOperations,
  common,
  credentail,
  events,
  gameShows,
  interests,
  live,
  marketplace,
  inbox,
  orderOperations,
  organizations,
  payments,
  playlistOperations,
  postOperations,
  products,
  reactions,
  reviews,
  rewardProgramme,
  search,
  telehealth,
  timelines,
  verification,
  videoOperations,
  wallet,
];
