/*
 * Signs members in, either with name and password or with a token handed over to the payment
 * pages. `IssueHandOffToken` stores a random token for the caller, and the `AuthenticateMemberID`
 * routes exchange it for the signed-in user. The tokens live in memory, so a restart ends them.
 */
import { randomUUID } from 'node:crypto';

import type { AuthenticateModel } from '../../src/app/models/authenticate.model.ts';
import { openOperation, operation, refusal, success } from '../operation.ts';
import { type Account, accountOfMember, AccountStatus, findAccount, passwordIs, tokenOf } from '../world/accounts.ts';

/** Tokens that sign a member in on the payment pages, each once. */
const handOffTokens = new Map<string, Account>();

/**
 * The spread makes a copy, so the token goes into the reply and not into the stored user.
 */
export const signedIn = (account: Account) => ({ ...account.user, token: tokenOf(account) });

/**
 * The token has to belong to the member in the path. It is deleted on success, so the same link
 * fails the second time, while a call with the wrong id leaves it in place.
 */
function handOff(memberID: string, token: string | null) {
  const account = handOffTokens.get(token ?? '');
  if (!account || account !== accountOfMember(Number(memberID))) return refusal('This link is not valid any more.');
  handOffTokens.delete(token ?? '');
  return success(signedIn(account));
}

export const user = [
  openOperation(
    'POST User/AuthenticatePublicV2',
    ({ body }: { body: Partial<AuthenticateModel> & { userName?: string } }) => {
      // Two spellings of the field are accepted, and names are compared without regard to case.
      const name = (body.username ?? body.userName ?? '').toLowerCase();
      const account = findAccount((candidate) => candidate.user.userName.toLowerCase() === name);
      // Unknown name, deleted account and wrong password get the same answer, so the reply doesn't
      // tell which it was.
      if (!account || account.statusID === AccountStatus.deleted || !passwordIs(account, body.password ?? '')) {
        return refusal('Username or password is incorrect');
      }
      // Comes after the password check, so just someone who knows the password learns that the
      // account is deactivated.
      if (account.statusID === AccountStatus.deactivated) return refusal('This account is deactivated.');
      // An unconfirmed member is refused but still receives the user and token. `statusCode`
      // stands after the spread so that it overrides any value from `refusal`.
      return account.user.isAccountConfirmed
        ? success(signedIn(account))
        : { ...refusal('Please confirm your account.', 'warning', signedIn(account)), statusCode: 2 };
    },
  ),
  openOperation('GET User/AuthenticateMemberIDOrg/:id', ({ params, query }) => handOff(params.id, query.get('token'))),
  openOperation('GET User/AuthenticateMemberID/:id', ({ params, query }) => handOff(params.id, query.get('token'))),
  operation('POST User/IssueHandOffToken', ({ account }) => {
    const token = randomUUID();
    handOffTokens.set(token, account);
    return success(token);
  }),
];
