/*
 * Builds the channels once, at load, from two tables of rows, and then keeps track of who has
 * joined them. A row's position in the joined tables decides its id, its address and several
 * varying fields. Other modules find a channel by key while they set up their data, or by id when
 * a request names one. Joining and leaving change two places that must stay in step: the channel's
 * own map of subscribers and the counter in the member's data.
 */
import { type ChannelModel, ChannelType, SubscriptionStatus } from '../../src/app/models/channel.model.ts';
import { type Account, findAccount } from './accounts.ts';
import { PAKISTAN, whereIs } from './countries.ts';
import { media } from './media.ts';
import { people, pick } from './people.ts';

/** The categories that timelines can be narrowed to, with the ids that the app's chips send. */
export const categoryIDs = {
  Music: 9,
  Sports: 10,
  'Campus Life': 11,
  Vlogs: 13,
  'Short Talks': 15,
  'Daily Deals': 16,
} as const;
/**
 * Taken from the keys above, so a row with a category that has no id doesn't compile.
 */
type Category = keyof typeof categoryIDs;

/**
 * The tags are one string, separated by commas without spaces. The last text fills both the
 * description and the mission.
 */
type Row = [key: string, name: string, category: Category, followers: number, tags: string, about: string];

/**
 * The order matters: ids count up from 20001 by position, so these eight rows get 20001 to 20008.
 * A row inserted in the middle moves the ids, addresses and varying fields of those after it.
 */
const storeRows: Row[] = [
  ['fashion-store', 'Corner Sneakers', 'Daily Deals', 248, 'sneakers,fashion,lahore', 'Shoes that walk with you.'],
  [
    'electronics-store',
    'Volt Electronics',
    'Daily Deals',
    1312,
    'gadgets,electronics,lahore',
    'Phones, sound and light.',
  ],
  ['beauty-store', 'Gulab Beauty', 'Daily Deals', 2904, 'beauty,skincare', 'Kind to your skin, made in small batches.'],
  ['grocery-store', 'Fresh Basket', 'Daily Deals', 4120, 'grocery,organic', 'From the farm to your door before noon.'],
  ['home-store', 'Casa & Co.', 'Daily Deals', 871, 'home,decor', 'Furniture and little things for every room.'],
  ['jewellery-store', 'Noor Jewellers', 'Daily Deals', 1560, 'jewellery,gold', 'Family goldsmiths since 1974.'],
  ['toys', 'The Little Toy Box', 'Daily Deals', 96, 'toys,kids', 'Wooden toys, puzzles and teddy bears.'],
  ['books', 'Page & Ink Booksellers of the Old Town', 'Daily Deals', 35, 'books', 'New and second-hand books.'],
];

/**
 * Positions continue after the stores, so 'cooking' is at 8 and gets the id 20009. One more store
 * would shift all the positions here.
 */
const communityRows: Row[] = [
  [
    'cooking',
    'Cooking with Saima',
    'Vlogs',
    18240,
    'cooking,recipes,food,lahore',
    'Everyday dishes from five kitchens.',
  ],
  ['cricket', 'Cricket Corner', 'Sports', 52310, 'cricket,sports', 'Scores, nets and long evenings at the ground.'],
  ['travel', 'Slow Travellers', 'Vlogs', 7430, 'travel,nature', 'By train, by bus, on foot.'],
  ['news', 'City News Desk', 'Short Talks', 91200, 'news,lahore', 'What happened in town today.'],
  ['music', 'Sur & Saaz', 'Music', 12650, 'music,live', 'Concerts from living rooms and roofs.'],
  ['charity', 'Helping Hands Trust', 'Short Talks', 6045, 'charity,volunteers', 'Meals, books and trees.'],
  ['education', 'Campus Connect', 'Campus Life', 9380, 'education,students', 'Scholarships, notes and campus stories.'],
  ['fitness', 'Strong Every Day', 'Sports', 3310, 'fitness,health', 'Twenty minutes are enough.'],
  ['mosque', 'Masjid Al-Noor', 'Short Talks', 2210, 'community,faith', 'Prayer times, classes and announcements.'],
  ['church', 'St. Anne’s Parish', 'Short Talks', 640, 'community,faith', 'Sunday services and the food bank.'],
  ['comedy', 'Laugh Lines', 'Short Talks', 15800, 'comedy,fun', 'Stand-up from open stages.'],
  ['football', 'Sunday League', 'Sports', 4875, 'football,sports', 'Eleven friends and a muddy pitch.'],
  ['gardening', 'Balcony Gardeners', 'Vlogs', 1290, 'gardening,plants', 'Tomatoes on the fifth floor.'],
  ['kids', 'Story Time', 'Campus Life', 2050, 'kids,stories', 'A story before bed, every evening.'],
  ['pets', 'Paws and Whiskers', 'Vlogs', 8840, 'pets,animals', 'Cats, dogs and one very old tortoise.'],
  ['radio', 'Radio Mehfil', 'Music', 3990, 'radio,music', 'Old songs at night.'],
  ['technology', 'Bits & Bytes Meetup', 'Campus Life', 5120, 'technology,coding', 'Talks by people who build things.'],
  ['gaming', 'Pixel Players', 'Sports', 0, '', 'Just opened. The first stream is on its way!'],
  ['poll', 'Person of the Year', 'Short Talks', 73400, 'poll', 'You choose who has moved us most this year.'],
  ['lost-property', 'Lost Property Office', 'Short Talks', 12, '', 'Neither a community nor a store.'],
];

/**
 * Keys, separated by single spaces. A channel that isn't listed gets an empty banner, so a new
 * picture has no effect until its key is added here.
 */
const withBanner =
  'charity cooking cricket education electronics-store fashion-store fitness grocery-store mosque music news travel'.split(
    ' ',
  );
const withoutLogo = ['books', 'lost-property'];

/**
 * Handed out by row position. One entry has no phone number and another no street, so whatever
 * shows a channel has to cope with either being empty.
 */
const addresses = [
  { cityID: 1, address: '14 Mall Road', homePhNo: '+92 42 3555 0114' },
  { cityID: 3, address: '3rd floor, Clifton Arcade, Block 5', homePhNo: '' },
  { cityID: 2, address: '', homePhNo: '+92 61 3555 0190' },
];
/** Channels outside of Pakistan. */
const abroad: Partial<Record<string, (typeof addresses)[number]>> = {
  toys: { cityID: 5, address: '221 Station Street', homePhNo: '+1 212 555 0137' },
  football: { cityID: 6, address: 'Hackney Marshes', homePhNo: '' },
};

/** Special data of single channels. */
const peculiar: Partial<Record<string, Partial<ChannelModel>>> = {
  // The home screen opens this channel by its id.
  poll: { id: 2445, logo: '/assets/img/home/person-of-the-year-logo.jpg' },
  'lost-property': { communityTypeID: 3 as ChannelType },
  // An owner who means harm has entered a script as an address.
  comedy: { facebookURL: 'javascript:alert(document.cookie)', twitterURL: 'https://social.example/laughlines' },
};

/**
 * The remainders of the position spread the variants over the rows. 'cricket' is at 9: its id is
 * 20010, its story is empty (9 % 3 is 0), joining needs no approval (9 % 7 is 2), donations are on
 * (an odd community) and it was established on 2017-01-15. The special data is spread last, so it
 * wins: 'poll' is at 26 but has the id 2445 instead of 20027.
 */
export const channels = [...storeRows, ...communityRows].map(([key, name, category, followers, tags, about], at) => {
  // Holds only as long as the stores come first in the joined list.
  const isStore = at < storeRows.length;
  // Drops everything but the letters a to z, so that the name fits into a host name: 'Casa & Co.'
  // becomes 'casaco'.
  const page = name.toLowerCase().replace(/[^a-z]+/g, '');
  const { cityID, address, homePhNo } = abroad[key] ?? pick(addresses, at);
  const { countryID, cityName, countryName } = whereIs(cityID);
  // The key, the city id and the country id stay outside the record, because channelFor spreads
  // the whole record into what the member gets.
  return {
    key,
    cityID,
    countryID,
    /** Followers who have no account here. */
    followers,
    subscribers: new Map<number, SubscriptionStatus>(),
    record: {
      id: 20001 + at,
      name,
      category,
      tags,
      address,
      cityName,
      countryName,
      homePhNo,
      communityTypeID: isStore ? ChannelType.store : ChannelType.community,
      logo: withoutLogo.includes(key) ? '' : media(key === 'toys' ? 'categories/toys.jpg' : `channels/${key}.jpg`),
      banner: withBanner.includes(key) ? media(`banners/${key}.jpg`) : '',
      description: about,
      mission: about,
      story: at % 3 ? `${name} began with a handful of friends. Today people from many towns belong to it.` : '',
      subscriptionApprovalRequired: at % 7 === 4,
      isDonationEnabled: !isStore && at % 2 === 1,
      established: `${2008 + (at % 15)}-0${1 + (at % 9)}-15`,
      faxNumber: '',
      emailAddress: `hello@${page}.example`,
      website: `https://${page}.example`,
      facebookURL: `https://social.example/${page}`,
      twitterURL: '',
      instagramURL: at % 2 ? `https://pictures.example/${page}` : '',
      linkedInURL: '',
      ...peculiar[key],
    },
  };
});
export type Channel = (typeof channels)[number];

/** All stores. The last one has no products yet. */
export const stores = channels.filter(({ record }) => record.communityTypeID === ChannelType.store);

/**
 * Takes the id as text too, as it comes from an address. Text that isn't a number becomes NaN,
 * which equals no id, so the result is undefined.
 */
export function findChannel(id: number | string): Channel | undefined {
  return channels.find(({ record }) => record.id === Number(id));
}

/** Finds a channel by its key, which is used in the lists of posts. */
export function channelOf(key: string): Channel {
  const channel = channels.find((candidate) => candidate.key === key);
  // Throws instead of returning undefined, so a misspelt key in data that is set up at load, such
  // as the prepared chats, shows up at the start.
  if (!channel) throw new Error(`There is no channel "${key}".`);
  return channel;
}

export function countryOfChannel(id: number | string): number {
  // An unknown channel counts as one in Pakistan.
  return findChannel(id)?.countryID ?? PAKISTAN;
}

/** The account that owns a channel. */
export function ownerOf({ record }: Channel): number {
  // Looks through both lists of each account, as stores and communities are kept apart there. An
  // account without an organization simply has two empty lists.
  const owner = findAccount(({ user }) =>
    [...(user.organizationInfo?.storeChannels ?? []), ...(user.organizationInfo?.channels ?? [])].some(
      ({ id }) => id === record.id,
    ),
  );
  // If no account lists the channel, one of the people is picked by the channel's id, so that
  // callers still get an account id.
  return owner?.user.id ?? pick(people, record.id).accountID;
}

export function subscribe(channel: Channel, { user }: Account): void {
  // A waiting request is an entry as well. Without this check, asking twice would raise the
  // member's counter twice.
  if (channel.subscribers.has(user.memberInfo.id)) return;
  const { pending, subscribed } = SubscriptionStatus;
  // Approval is needed at the positions 4, 11, 18 and 25, so 'news' starts as pending while
  // 'cricket' is subscribed at once.
  channel.subscribers.set(user.memberInfo.id, channel.record.subscriptionApprovalRequired ? pending : subscribed);
  // Pending requests are counted too, which matches unsubscribe: it lowers the counter whatever
  // the status was.
  user.memberInfo.numOfSubscribedChannels++;
}

/** The requests to join that wait for the owner. */
export function waitingRequests(): { channel: Channel; memberID: number }[] {
  // A map keeps the order of insertion, so within a channel the earliest request comes first.
  return channels.flatMap((channel) =>
    [...channel.subscribers]
      .filter(([, status]) => status === SubscriptionStatus.pending)
      .map(([memberID]) => ({ channel, memberID })),
  );
}

export function unsubscribe(channel: Channel, { user }: Account): void {
  // The deletion tells whether there was an entry, so leaving a channel twice lowers the counter
  // once.
  if (channel.subscribers.delete(user.memberInfo.id)) user.memberInfo.numOfSubscribedChannels--;
}
