import type { Reply } from '../src/app/models/reply.model.ts';
import { type Call, type Operation, operation, refusal } from './operation.ts';
import type { Account } from './world/accounts.ts';

/** The fields of a body that name its sender, in all their spellings. */
interface Sender {
  memberID?: number | string;
  member_id?: number;
  memeber_id?: number;
  user_id?: number;
  userId?: number;
}

/**
 * An operation whose body names its sender. It refuses the id of somebody else, and also the account id in place of the member
 * id.
 */
export function sentByMember(route: `POST ${string}`, answer: (body: never, account: Account) => Reply): Operation {
  return operation(route, ({ body, account }: Call<never, Sender>) =>
    isSentBy(account, body) ? answer(body as never, account) : refusal('This belongs to another member.'),
  );
}

function isSentBy({ user }: Account, { memberID, member_id, memeber_id, user_id, userId }: Sender): boolean {
  const member = memberID ?? member_id ?? memeber_id;
  const account = user_id ?? userId;
  return (
    (member ?? account) !== undefined &&
    (member === undefined || Number(member) === user.memberInfo.id) &&
    (account === undefined || account === user.id)
  );
}
