import { adverts } from './adverts.ts';
import { awardPolls } from './awards.ts';
import { common } from './common.ts';
import { credentail } from './credentail.ts';
import { events } from './events.ts';
import { gameShows } from './game-shows.ts';
import { live } from './live-sessions.ts';
import { marketplace } from './marketplace.ts';
import { inbox } from './notifications.ts';
import { rewardProgramme } from './rewards.ts';
import { telehealth } from './telehealth.ts';
import { user } from './user.ts';

export const resources = [
  adverts,
  awardPolls,
  common,
  credentail,
  events,
  gameShows,
  inbox,
  live,
  marketplace,
  rewardProgramme,
  telehealth,
  user,
];
