/*
 * Holds the accounts in memory and covers sign-up, lookup, passwords and tokens. `addAccount`
 * fills gaps with defaults and stores the account under its id, where the other functions find it.
 * Passwords are kept as salted hashes, whereas a token is computed from the id whenever it is
 * needed and stored nowhere.
 */
import { createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

import type { UserModel } from '../../src/app/models/user.model.ts';

export const AccountStatus = { active: 1, deleted: 24, deactivated: 26 } as const;

/** An account, with the data that the app does not get. */
export interface Account {
  user: UserModel & { memberInfo: NonNullable<UserModel['memberInfo']> };
  passwordHash: string;
  statusID: number;
  referralCode: string;
  /** The referral code of another member that was typed at the sign-up, or the empty text. */
  invitedWith: string;
}

export type NewAccount = Partial<Omit<UserModel, 'memberInfo'>> & {
  password?: string;
  invitedWith?: string;
  memberInfo?: Partial<NonNullable<UserModel['memberInfo']>>;
};

const accounts = new Map<number, Account>();

// Each kind of id has a range of its own, so that a mix-up shows.
let lastAccountId = 1000;
let lastMemberId = 5000;

export function addAccount(given: NewAccount): Account {
  const id = ++lastAccountId;
  // The password and the invitation code are taken out here, so that they do not end up in `user`,
  // which is the part for the app.
  const { password = 'Lumavo-2027!', invitedWith = '', memberInfo, ...user } = given;
  const firstName = user.firstName ?? 'Amina';
  const lastName = user.lastName ?? 'Khan';
  const userName = user.userName ?? `member${id}`;
  const emailAddress = user.emailAddress ?? `${userName}@example.com`;
  const isAccountConfirmed = user.isAccountConfirmed ?? true;
  // Order decides here: the spreads come after the defaults, so given values win. `memberInfo`
  // follows `...user` and is merged by itself, so a partial one keeps the other defaults. The
  // default phone for id 1001 is 300 followed by 0001001.
  const account: Account = {
    user: {
      id,
      userName,
      firstName,
      lastName,
      emailAddress,
      isAccountConfirmed,
      userTypeID: 1,
      organizationID: 0,
      device_id: 'known-device',
      isAppInstalled: true,
      dateCreated: new Date().toISOString(),
      organizationInfo: null,
      ...user,
      memberInfo: {
        id: ++lastMemberId,
        userID: id,
        firstName,
        lastName,
        emailAddress,
        isAccountConfirmed,
        phone: `300${String(id).padStart(7, '0')}`,
        regionID: 167,
        profileImage: '',
        numOfSubscribedChannels: 0,
        bonusVouchers: [],
        catergoryPreferences: [{ categoryID: 1, subCategoryID: 11, subCategoryPrefixID: 111 }],
        ...memberInfo,
      },
    },
    passwordHash: hash(password),
    statusID: AccountStatus.active,
    referralCode: `${userName}${id}`,
    invitedWith,
  };
  accounts.set(id, account);
  return account;
}

export function accountOfMember(memberID: number): Account | undefined {
  return findAccount(({ user }) => user.memberInfo.id === memberID);
}

export function findAccount(is: (account: Account) => boolean): Account | undefined {
  // A map keeps the order of insertion, so the earliest sign-up wins if several accounts match.
  return [...accounts.values()].find(is);
}

/** Who has signed up with this referral code. */
export function invitedWith(code: string): Account[] {
  return [...accounts.values()].filter((account) => account.invitedWith.toLowerCase() === code.toLowerCase());
}

/**
 * The salt is stored in front of the colon because `passwordIs` needs it again. By default it is
 * random, so hashing one password twice gives different texts.
 */
export function hash(password: string, salt = randomBytes(16).toString('hex')): string {
  return `${salt}:${scryptSync(password, salt, 32).toString('hex')}`;
}

export function passwordIs(account: Account, password: string): boolean {
  const [salt = ''] = account.passwordHash.split(':');
  // `timingSafeEqual` throws if the lengths differ. Here both texts have a salt, a colon and 64
  // hex digits, and the salt is the same.
  return timingSafeEqual(Buffer.from(hash(password, salt)), Buffer.from(account.passwordHash));
}

/** A token outlives a restart of the server, so that developers stay signed in. */
export function tokenOf({ user }: Account): string {
  return `${user.id}.${createHmac('sha256', 'development').update(String(user.id)).digest('base64url')}`;
}

export function accountOfToken(token: string): Account | undefined {
  // The part before the dot is just used to find the account; the whole token is then compared
  // with a newly computed one. Text that is not a number becomes NaN and finds nothing. Deleted
  // and deactivated accounts are turned away even with a matching token.
  const account = accounts.get(Number(token.split('.')[0]));
  return account?.statusID === AccountStatus.active && tokenOf(account) === token ? account : undefined;
}
