/*
 * Creates the accounts to sign in with while loading, each in a different situation, and lists
 * them in readyMadeMembers. The order matters: an account has to exist before its referral code
 * can invite another one, so settledMember and newcomer come before the members they invite.
 * settledMember is also exported, so that other modules can give it a history.
 */
import { type Account, addAccount, type NewAccount } from './accounts.ts';
import { type Channel, channelOf, channels, stores, subscribe } from './channels.ts';
import { UNITED_KINGDOM, UNITED_STATES } from './countries.ts';
import { mute } from './hidden.ts';
import { media } from './media.ts';
import { fromNow } from './people.ts';

/** Members to sign in with, and what each is good for. */
export const readyMadeMembers: { userName: string; password: string; about: string }[] = [];

/**
 * The password is spread in last, so all these members share it. The name in the list is read back
 * from the created account.
 */
function readyMade(about: string, given: NewAccount): Account {
  const password = 'Lumavo-2027!';
  const account = addAccount({ ...given, password });
  readyMadeMembers.push({ userName: account.user.userName, password, about });
  return account;
}

/** This member already follows, likes, buys and collects things. All others start with almost nothing. */
export const settledMember = readyMade('complete and confirmed, with a history', {
  userName: 'amina',
  firstName: 'Amina',
  lastName: 'Khan',
});
// Follows the channels at positions 0, 3, 6 and so on, which leaves others to discover.
for (const channel of channels.filter((_, at) => at % 3 === 0)) subscribe(channel, settledMember);
// Muting is recorded by the ids of channel and member, while subscribe takes the objects.
mute({ type: 'Channel', channelID: channelOf('radio').record.id, memberID: settledMember.user.memberInfo.id });

// A region of 0 stands for one that is not known.
readyMade('region not known yet', {
  userName: 'bilal',
  firstName: 'Bilal',
  lastName: 'Ahmed',
  memberInfo: { regionID: 0 },
});
readyMade('account not confirmed', {
  userName: 'carla',
  firstName: 'Carla',
  lastName: 'Mendes da Silva',
  isAccountConfirmed: false,
});
readyMade('no interests chosen', {
  userName: 'daniel',
  firstName: 'Daniel',
  lastName: 'O’Connor',
  memberInfo: { catergoryPreferences: [] },
});

/**
 * Kept in a constant because the channels are followed in a second step, which needs the account.
 */
const abroad = readyMade('lives in the United States, follows two channels', {
  userName: 'ines',
  firstName: 'Inès',
  lastName: 'Moreau',
  memberInfo: { regionID: UNITED_STATES },
});
for (const channel of [channelOf('cooking'), channelOf('music')]) subscribe(channel, abroad);

const image = media('adverts/banner-new-season.jpg');
// The vouchers get the ids 9001, 9002 and 9003. Two share type 1, so a screen can show both
// several of one type and different types.
readyMade('three bonus vouchers', {
  userName: 'emre',
  firstName: 'Emre',
  lastName: 'Yıldız',
  invitedWith: settledMember.referralCode,
  memberInfo: { bonusVouchers: [1, 1, 2].map((voucher_type_id, at) => ({ id: 9001 + at, voucher_type_id, image })) },
});
readyMade('a new device', {
  userName: 'fatima',
  firstName: 'Fatima',
  lastName: 'Noor',
  invitedWith: settledMember.referralCode,
  device_id: '',
  isAppInstalled: false,
});

/**
 * Copies just the fields that an organisation keeps about its store. A store is open unless stated
 * otherwise.
 */
const ownStore = ({ record: { id, name, logo } }: Channel, isActive = true) => ({ id, name, logo, isActive });
/**
 * The arrow function is needed: map would pass the position as the second argument, and the first
 * store would get 0 for `isActive`.
 */
const georgesStores = stores.slice(0, 2).map((store) => ownStore(store));
// The first store is the default one. If there were no stores, both default fields would be
// undefined.
readyMade('owner of two stores', {
  userName: 'george',
  firstName: 'George',
  lastName: 'Papadopoulos-Hernández',
  organizationInfo: {
    id: 301,
    channels: [],
    storeChannels: georgesStores,
    defaultChannelID: georgesStores[0]?.id,
    defaultChannelName: georgesStores[0]?.name,
  },
});
// The closed store comes first and no default is set, so taking the first store without looking at
// `isActive` gives the wrong one.
readyMade('owner of a closed store and of two open ones, one of them without a logo', {
  userName: 'lina',
  firstName: 'Lina',
  lastName: 'Haddad',
  organizationInfo: {
    id: 303,
    storeChannels: [
      ownStore(channelOf('toys'), false),
      ownStore(channelOf('home-store')),
      ownStore(channelOf('books')),
    ],
  },
});
readyMade('owner of a closed store only', {
  userName: 'marco',
  firstName: 'Marco',
  lastName: 'Bianchi',
  organizationInfo: { id: 304, storeChannels: [ownStore(channelOf('jewellery-store'), false)] },
});
// `organizationID` and the id inside `organizationInfo` must be the same.
readyMade('an organisation', {
  userName: 'helpinghands',
  firstName: 'Hana',
  lastName: 'Sato',
  organizationID: 302,
  userTypeID: 2,
  organizationInfo: { id: 302, catergoryPreferences: [], channels: [], storeChannels: [] },
});

// Some rewards depend on how long somebody has been a member.
const newcomer = readyMade('signed up an hour ago', {
  userName: 'hamza',
  firstName: 'Hamza',
  lastName: 'Sheikh',
  dateCreated: fromNow(-1),
});
// Together with the next member this covers both sides of a full day. The dates are set at the
// start, so after an hour of running this one is 24 hours old too.
readyMade('signed up 23 hours ago, invited by Hamza', {
  userName: 'iqra',
  firstName: 'Iqra',
  lastName: 'Yousaf',
  dateCreated: fromNow(-23),
  invitedWith: newcomer.referralCode,
});
readyMade('signed up 25 hours ago', {
  userName: 'javed',
  firstName: 'Javed',
  lastName: 'Akhtar',
  dateCreated: fromNow(-25),
});
readyMade('lives where there are no rewards and no doctors', {
  userName: 'kate',
  firstName: 'Kate',
  lastName: 'Whitfield',
  dateCreated: fromNow(-2),
  memberInfo: { regionID: UNITED_KINGDOM },
});
