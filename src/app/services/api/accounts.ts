import { UserModel } from '../../models/user.model';
import { path, RestClient } from '../rest-client';

export const accountOperations = ({ authorised }: RestClient) => ({
  /** 26 deactivates the account, 24 deletes it. */
  UpdateUserStatus: (userID: number, status_id: number) =>
    authorised.get(path`User/UpdateUserStatus/${userID}/${status_id}`),
  /** `data` is 1, as a number or a text, when the password is right. */
  AuthenticateUser: (user: Pick<UserModel, 'id' | 'password'>) =>
    authorised.post<number | string>(path`User/AuthenticateUser`, user),
});
