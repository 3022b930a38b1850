/*
 * Runs two polls that are kept in memory, the first open and the second ended. Reading a poll
 * turns the vote counts into percentages and adds the sender's own choice; voting changes the
 * counts, so later reads show it. The votes last as long as the process.
 */
import type { AwardModel, UserAwardVoting } from '../../src/app/models/award.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import { stores } from '../world/channels.ts';
import { media } from '../world/media.ts';
import { fromNow, people, pick } from '../world/people.ts';
import { settledMember } from '../world/ready-made.ts';

/**
 * Only the count changes; the objects are shared between a poll's list and its map of votes.
 */
interface Nominee {
  readonly id: number;
  readonly title: string;
  readonly description: string;
  readonly image: string;
  votes: number;
}

const nominee = (id: number, title: string, image: string, votes: number, description: string): Nominee => ({
  id,
  title,
  description,
  image,
  votes,
});

const deeds = [
  'Plays songs that her grandmother taught her.',
  'Travels by train only, and is always late.',
  'Cooks dinner for ten and explains it for beginners.',
  'Comments cricket as if it were an opera.',
];

/**
 * The open poll must stay first, because the loop below treats all the others as ended. Each map
 * leads from an account to the nominee it chose.
 */
const polls = [
  {
    id: 7,
    title: 'Creator of the year',
    description: 'Who made your year brighter? Each member has one vote.',
    image: media('posts/concert.jpg'),
    end_date: fromNow(24 * 9),
    nominees: deeds.map((deed, at) => {
      const { name, picture } = pick(people, at + 2);
      // The counts fall by 131: 530, 399, 268 and 137, for the ids 701 to 704.
      return nominee(701 + at, name, picture, 530 - at * 131, deed);
    }),
    votes: new Map<number, Nominee>(),
  },
  {
    id: 6,
    title: 'Store of the season',
    description: 'The votes are counted. Thank you!',
    image: media('posts/market-street.jpg'),
    end_date: fromNow(-24 * 20),
    nominees: stores
      .slice(0, 3)
      .map(({ record }, at) => nominee(601 + at, record.name, record.logo, 841 - at * 186, record.description)),
    votes: new Map<number, Nominee>(),
  },
];

/** A second vote replaces the first one. */
function vote({ nominees, votes }: (typeof polls)[number], nomineeID: number, accountID: number): boolean {
  // An unknown nominee returns before the earlier vote is taken back, so that vote is kept.
  const choice = nominees.find(({ id }) => id === nomineeID);
  if (!choice) return false;
  const before = votes.get(accountID);
  // Voting for the same nominee again takes one away and adds one, which leaves the count as it
  // was.
  if (before) before.votes--;
  votes.set(accountID, choice);
  choice.votes++;
  return true;
}
// Calls vote directly, because the operation would refuse a poll that has ended. This gives the
// settled member a choice to see there.
for (const ended of polls.slice(1)) vote(ended, 602, settledMember.user.id);

export const awards = [
  operation('GET Award/GetAwardByID/:awardID/:userID', ({ account, params }) => {
    const award = polls.find(({ id }) => id === Number(params.awardID));
    if (!award) return refusal('This poll does not exist.');
    // Takes the map of votes out of the reply; the counts of the nominees are left out below.
    const { nominees, votes, ...about } = award;
    // With 1334 votes in all, 530 of them show as 40 percent. Each share is rounded by itself, so
    // the sum need not be 100.
    const all = nominees.reduce((sum, { votes }) => sum + votes, 0);
    const choice = votes.get(account.user.id);
    return success({
      ...about,
      user_voted: choice ? 1 : 0,
      selected_nominee: choice?.title ?? '',
      nominees: nominees.map(({ votes, ...nominee }) => ({
        ...nominee,
        percentage: Math.round((votes / all) * 100),
      })),
    } satisfies AwardModel);
  }),
  sentByMember('POST Award/InsertNomineeVote', ({ award_id, nominee_id }: UserAwardVoting, account) => {
    const award = polls.find(({ id }) => id === award_id);
    if (!award) return refusal('This poll does not exist.');
    if (Date.parse(award.end_date) < Date.now()) return refusal('The voting has ended.');
    return vote(award, nominee_id, account.user.id) ? success() : refusal('This nominee does not exist.');
  }),
];
