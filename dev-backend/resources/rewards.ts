/*
 * Runs the reward programme: daily coins, the list of offers, the survey with its referral steps,
 * and cash withdrawals. Four groups of operations are joined into `rewards` at the end. Claims,
 * survey answers and points live in maps and a set in this module, keyed by the account object, so
 * they last as long as the process. Coins and cash belong to the wallet from `walletOf`. The
 * survey feeds both the reward points and the referral steps, so its two records have to change
 * together.
 */
import type {
  DailyReward,
  ReferralMember,
  Reward,
  RewardSteps,
  WeeklyRewardWinner,
} from '../../src/app/models/reward.model.ts';
import type { RewardSurveryResult, SurveyQuestion } from '../../src/app/models/survey.model.ts';
import type { RedeemRequestModel } from '../../src/app/models/wallet.model.ts';
import { type Call, operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import { type Account, invitedWith } from '../world/accounts.ts';
import { media } from '../world/media.ts';
import { notify } from '../world/notifications.ts';
import { fromNow, people } from '../world/people.ts';
import { posts } from '../world/posts.ts';
import { settledMember } from '../world/ready-made.ts';
import { isWaiting, walletOf } from '../world/wallets.ts';

/** For how many days in a row these members have claimed their coins. The last time was yesterday. */
const daysBefore: Partial<Record<string, number>> = { amina: 2, iqra: 3, javed: 6 };

/** For how many days in a row each member has claimed the coins, and when they did it last. */
const checkIns = new Map<Account, { days: number; last: string }>();
/**
 * The coins for day 1 to day 7 of a round. The length of this list also sets the length of the
 * round.
 */
const dayCoins = [5, 10, 15, 20, 30, 40, 100];
const rewardPoints = new Map([[settledMember, 25]]);

const isToday = (time: string) => new Date(time).toDateString() === new Date().toDateString();

/**
 * Tells which day of the round is open, or which one was claimed today. Someone with 6 earlier
 * days gets 6 % 7 + 1 = 7, worth 100 coins. After that claim the stored value is 7, and the next
 * open day is 7 % 7 + 1 = 1. Without an entry, `last` is no valid date and can't match today, so
 * the coins are still open.
 */
function checkIn(account: Account) {
  const { days, last } = checkIns.get(account) ?? { days: daysBefore[account.user.userName] ?? 0, last: '' };
  const claimed = isToday(last);
  return { claimed, day: claimed ? days : (days % dayCoins.length) + 1 };
}

const daily = [
  operation('GET Member/GetDailyRewards/:memberID', ({ account }) => {
    const { claimed, day } = checkIn(account);
    return success(
      dayCoins.map((dailycoins, at): DailyReward => {
        // Days are numbered from 1 and the list from 0. At most one row is marked: as active
        // before the claim, as rewarded after it.
        const isDay = at + 1 === day;
        return { rowNum: at + 1, dailycoins, isActive: isDay && !claimed, isCoinRewarded: isDay && claimed };
      }),
    );
  }),
  operation('GET Member/ClaimDailyRewards/:memberID', ({ account }) => {
    const { claimed, day } = checkIn(account);
    if (claimed) return refusal('Come back tomorrow for more coins.');
    // The day from `checkIn` is stored, not a running total, so the number stays between 1 and 7.
    // The entry is what makes a second claim today fail.
    checkIns.set(account, { days: day, last: new Date().toISOString() });
    walletOf(account).balance.coins += dayCoins[day - 1] ?? 0;
    return success();
  }),
  operation('GET Ads/GetRewardAmount/:userID', ({ account }) => success({ data: rewardPoints.get(account) ?? 0 })),
];

/**
 * A short form of an offer. Without a link the finished offer has no `action_link`.
 */
type Row = [id: number, name: string, about: string, worth: string, link?: string];

const rows: Row[] = [
  [13, 'Invite and earn', 'Three steps in your first day, and the reward is yours.', 'Rs. 200', '/ref-reward'],
  [12, 'Daily check-in', 'Come every day for more coins.', '100 coins', '/dailyreward'],
  [14, 'Lumavo Quiz Night', 'Answer live and win.', 'Rs. 5000', '/live-quiz-contest'],
  [11, 'Weekly winners', 'Buy something this week and take part in the draw.', '1 surprise'],
  [1, 'Bring your friends', 'Share your code with everyone you know.', '', '/invite'],
  [15, 'Reward points', 'What your watching is worth.', '', '/checkinrewards'],
];

/**
 * Builds the offers once, when the module loads. The position matters as well as the content: rows
 * at odd places never expire, the third row gets 20 + 2 * 9 = 38 days, and the picture is taken
 * from a list in the same order. Moving a row therefore changes its icon and its expiry date.
 */
const offers = rows.map(([id, reward_type, short_descriptions, short_detail, action_link], at): Reward => ({
  id,
  reward_type,
  short_descriptions,
  short_detail,
  action_link,
  expiry_date: at % 2 ? null : fromNow(24 * (20 + at * 9)),
  icon: at === 4 ? '' : media(`categories/${['toys', 'jewellery', 'electronics', 'bags', '', 'books'][at]}.jpg`),
  short_icon: '',
  html: `<h3>${reward_type}</h3><p>${short_descriptions}</p><p>The reward arrives within <b>seven days</b>.</p>`,
}));

/**
 * The keys are the ids of the offers as strings, because they are looked up with the raw path
 * parameter. An offer without an entry gets an empty list.
 */
const policies: Record<string, string[]> = {
  '1': ['Each friend can use one code only.', 'Your friend has to confirm the new account.'],
  '11': [
    'Every order of at least Rs. 1000 takes part, once a week.',
    'The draw is on Monday at noon.',
    'Winners are told by phone and send us a short video.',
  ],
  '13': ['All three steps have to be done within 24 hours after you have signed up.', 'One reward for each household.'],
};

const prizes = ['Rs. 10,000', 'A smart watch', 'A dinner for two', 'Sneakers of your choice', 'Rs. 2,000'];

const programme = [
  operation('GET Reward/GetAllRewards/:rewardID/:regionID', ({ params }) => {
    // Other regions get an empty list and not a refusal. A `rewardID` of '0' asks for the whole
    // list.
    const inRegion = ['167', '233'].includes(params.regionID) ? offers : [];
    return success(inRegion.filter(({ id }) => params.rewardID === '0' || id === Number(params.rewardID)));
  }),
  operation('GET Reward/GetRewardPolicy/:rewardID', ({ params }) =>
    success((policies[params.rewardID] ?? []).map((policy) => ({ policy }))),
  ),
  operation('GET Reward/GetWeeklyRewardWinnerList', () => {
    // Keeps the posts that have a video and adds the post id to a copy of it, since a winner's
    // film has to point back to its post.
    const films = posts.flatMap(({ record }) => (record.video ? [{ ...record.video, postID: record.id }] : []));
    return success(
      prizes.map((prize, at): WeeklyRewardWinner => {
        // Winners are taken from every fourth person: places 0, 4, 8, 12 and 16. The empty
        // defaults keep the row valid if `people` is shorter than that.
        const { name: memberName = '', picture: profileImage = '' } = people[at * 4] ?? {};
        // Winners at odd places have no film. Spreading the undefined `video` below then adds no
        // fields, so such a row simply lacks them.
        const film = at % 2 ? undefined : films[at];
        const video = film && { post_id: film.postID, contentId: film.customIdentifier, videoUrl: film.url };
        return { memberName, prize, profileImage: at === 3 ? '' : profileImage, ...video };
      }),
    );
  }),
];

/**
 * One question in each row: the text up to the colon, then the options between commas. Neither
 * sign can be used inside a text, because `split` would cut there.
 */
const surveyRows = [
  'How did you hear about Lumavo?:From a friend,In an advert,In a store',
  'What do you watch most?:Live sales,Shows and concerts,News and talks',
  'How often do you shop online?:Every week,Every month,Hardly ever',
];

/**
 * Ids follow from the position. The second question is 502 and its options are 5020, 5021 and
 * 5022, marked A, B and C. With more than ten options the ids would run into those of the next
 * question, and from the fourth on the letter would be empty.
 */
const survey = surveyRows.map((row, at): SurveyQuestion => {
  const [question = '', options = ''] = row.split(':');
  const question_id = 501 + at;
  return {
    id: question_id,
    question,
    options: options.split(',').map((text, place) => ({
      id: question_id * 10 + place,
      text,
      question_id,
      option: 'ABC'.charAt(place),
    })),
  };
});

/**
 * The accounts that have completed the survey. Membership decides the first step for the member
 * and counts towards the third step of whoever invited them.
 */
const surveyed = new Set<Account>();

/**
 * Friends are found by the code they signed up with, so the steps are worked out anew at each
 * request and need no counter.
 */
const friendsOf = ({ referralCode }: Account) => invitedWith(referralCode);

const referral = [
  operation('GET GameShows/GetSurveyQuestions/:regionID', () => success(survey)),
  operation('POST Reward/InsertRewardSurveyResult', ({ account, body }: Call<never, RewardSurveryResult[]>) => {
    const { id, memberInfo } = account.user;
    // Every row has to carry both ids of the caller. An empty list passes this test, but fails
    // below because its answers are missing.
    if (!body.every(({ user_id, member_id }) => user_id === id && member_id === memberInfo.id)) {
      return refusal('This belongs to another member.');
    }
    if (surveyed.has(account)) return refusal('You have already answered the survey.');
    // The set ignores repeated answers, so answering one question three times does not stand in
    // for the other two.
    const answered = new Set(body.map(({ question_id }) => question_id));
    if (!survey.every((question) => answered.has(question.id))) return refusal('Some answers are missing.');
    // Both changes come after the last refusal. The 50 points are added to what is there, so 25
    // becomes 75, and the entry in `surveyed` keeps them from being added twice.
    surveyed.add(account);
    rewardPoints.set(account, (rewardPoints.get(account) ?? 0) + 50);
    return success(null, 'Thank you! The first step is done.');
  }),
  operation('GET Reward/GetStepsDetails/:memberID', ({ account }) =>
    success({
      step_1: surveyed.has(account) ? 1 : 0,
      step_2: friendsOf(account).length,
      step_3: friendsOf(account).filter((friend) => surveyed.has(friend)).length,
    } satisfies RewardSteps),
  ),
  operation('GET Public/GetReferralMembers/:code', ({ params }) =>
    success(
      invitedWith(params.code).map(({ user: { memberInfo } }): ReferralMember => {
        // Three fields are picked by hand, so the rest of the friend's `memberInfo` stays out of
        // the reply.
        const { id, firstName, lastName } = memberInfo;
        return { id, firstName, lastName };
      }),
    ),
  ),
  operation('GET Reward/SendRewardUpdateNotification/:memberID', ({ account }) =>
    friendsOf(account).length
      ? success(null, 'Your friends have been reminded.')
      : refusal('Nobody has signed up with your code yet.'),
  ),
];

const withdrawal = [
  operation('GET Reward/GetRedeemStatus/:memberID', ({ account }) => success(walletOf(account).withdrawal)),
  sentByMember('POST Reward/InsertRedeemRequest', (body: RedeemRequestModel, account) => {
    const wallet = walletOf(account);
    const { balance } = wallet;
    // Written as a negation so that a missing amount or NaN is refused along with zero and
    // negative ones.
    if (!(body.amount > 0)) return refusal('Please enter an amount.');
    if (isWaiting(wallet)) return refusal('Your last request is still waiting for approval.');
    if (body.amount > balance.cash) return refusal('There is not enough cash in your wallet.');
    // The money moves from one part of the balance to the other and the sum stays the same. Asking
    // for 200 out of 500 leaves 300 in cash and adds 200 on hold.
    balance.cash -= body.amount;
    balance.on_hold_cash += body.amount;
    // A wallet keeps one request, so this replaces the previous one. That is why a waiting request
    // has to be ruled out first.
    wallet.withdrawal = { ...body, status_id: 13, remarks: null };
    notify(account, 'Withdrawal requested', `We will check your withdrawal of Rs. ${body.amount} within two days.`);
    return success(null, 'Your request has been sent.');
  }),
];

export const rewards = [...daily, ...programme, ...referral, ...withdrawal];
