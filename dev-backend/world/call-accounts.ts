import { createHmac } from 'node:crypto';

import type { CallAccount } from '../../src/app/models/credentials.model.ts';
import type { Account } from './accounts.ts';

const accounts = new Map<number, CallAccount>();

// Ranges of their own, so that a mix-up shows.
const FIRST_MEMBER = 700_000;
let lastDoctor = 900_000;

/** Each member has one, so that a doctor calls exactly this member. */
export function callAccountOf({ user: { id, firstName, lastName } }: Account): CallAccount {
  return open(FIRST_MEMBER + id, firstName, lastName);
}

/** Each page of a doctor has one, so that none hears the calls of another. */
export function addDoctor(firstName: string, lastName: string): CallAccount {
  return open(++lastDoctor, firstName, lastName);
}

export function findCallAccount(is: (account: CallAccount) => boolean): CallAccount | undefined {
  return [...accounts.values()].find(is);
}

export const isDoctor = ({ qb_id }: CallAccount) => qb_id > 900_000;

function open(qb_id: number, FirstName: string, LastName: string): CallAccount {
  const qb_password = createHmac('sha256', 'development').update(`call ${qb_id}`).digest('base64url');
  const record = { qb_id, qb_password, FirstName, LastName, qb_login_id: `caller-${qb_id}` };
  // One account, however often it is asked for, under the name that it has now.
  const account = Object.assign(accounts.get(qb_id) ?? record, record);
  accounts.set(qb_id, account);
  return account;
}
