import { createHmac } from 'node:crypto';

import type { CallAccount } from '../../src/app/models/credentials.model.ts';
import type { Account } from './accounts.ts';

const accounts = new Map<number, CallAccount>();

// Ranges of their own, so that a mix-up shows.
const FIRST_MEMBER = 700_000;
let lastDoctor = 900_000;

/** The account of a member at the call service, by which a doctor calls them. */
export function callAccountOf({ user: { id, firstName, lastName } }: Account): CallAccount {
  return open(FIRST_MEMBER + id, firstName, lastName);
}

/** Each page of a doctor gets a new account, so that no page gets the calls of another. */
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
  // There is one account for each id. If the name has changed, it is updated.
  const account = Object.assign(accounts.get(qb_id) ?? record, record);
  accounts.set(qb_id, account);
  return account;
}
