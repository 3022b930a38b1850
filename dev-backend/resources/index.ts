import { accounts } from './accounts.ts';
import { cart } from './cart.ts';
import { channelOperations } from './channels.ts';
import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { marketplace } from './marketplace.ts';
import { orderOperations } from './orders.ts';
import { payments } from './payments.ts';
import { playlistOperations } from './playlists.ts';
import { postOperations } from './posts.ts';
import { products } from './products.ts';
import { reactions } from './reactions.ts';
import { reviews } from './reviews.ts';
import { search } from './search.ts';
import { timelines } from './timelines.ts';
import { verification } from './verification.ts';
import { videoOperations } from './videos.ts';
import { wallet } from './wallet.ts';

export const resources = [
  accounts,
  cart,
  channelOperations,
  common,
  credentail,
  marketplace,
  orderOperations,
  payments,
  playlistOperations,
  postOperations,
  products,
  reactions,
  reviews,
  search,
  timelines,
  verification,
  videoOperations,
  wallet,
];
