import type { Reply } from '../src/app/models/reply.model.ts';
import { type Call, type Operation, operation, refusal } from './operation.ts';
import type { Account } from './world/accounts.ts';

/** The member id in a body, in each of its spellings. */
interface Sender {
  memberID?: number | string;
  member_id?: number;
  memeber_id?: number;
}

/** An operation whose body names its sender. Another id, such as the account's, is refused, so that a mix-up shows. */
export function sentByMember(route: `POST ${string}`, answer: (body: never, account: Account) => Reply): Operation {
  return operation(route, ({ body, account }: Call<never, Sender>) => {
    const sender = body.memberID ?? body.member_id ?? body.memeber_id;
    return Number(sender) === account.user.memberInfo.id
      ? answer(body as never, account)
      : refusal('This belongs to another member.');
  });
}
