import { accounts } from './accounts.ts';
import { channelOperations } from './channels.ts';
import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { marketplace } from './marketplace.ts';
import { playlistOperations } from './playlists.ts';
import { postOperations } from './posts.ts';
import { reactions } from './reactions.ts';
import { reviews } from './reviews.ts';
import { search } from './search.ts';
import { timelines } from './timelines.ts';
import { verification } from './verification.ts';
import { videoOperations } from './videos.ts';

export const resources = [
  accounts,
  channelOperations,
  common,
  credentail,
  marketplace,
  playlistOperations,
  postOperations,
  reactions,
  reviews,
  search,
  timelines,
  verification,
  videoOperations,
];
