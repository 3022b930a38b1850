import type { UserModel } from '../../src/app/models/user.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { type Account, passwordIs } from '../world/accounts.ts';

export const accounts = [
  operation('GET User/UpdateUserStatus/:userID/:status_id', ({ account, params }) => {
    account.statusID = Number(params.status_id);
    return success();
  }),
  operation('POST User/AuthenticateUser', ({ account, body }: { account: Account; body: Partial<UserModel> }) =>
    body.id === account.user.id && passwordIs(account, body.password ?? '')
      ? success(1)
      : refusal('The password is wrong.'),
  ),
];
