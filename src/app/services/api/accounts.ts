import { MemberModel } from '../../models/member.model';
import { PasswordResetModel } from '../../models/password-reset.model';
import { UserModel } from '../../models/user.model';
import { neverTwice, path, repeatable, RestClient } from '../rest-client';

export const accountOperations = (client: RestClient) => ({
  getUserStatus: (user_id: number) => client.get(path`User/GetUserStatus/${user_id}`),
  /** 26 deactivates the account, 24 deletes it. */
  UpdateUserStatus: (userID: number, status_id: number) =>
    client.get(path`User/UpdateUserStatus/${userID}/${status_id}`, repeatable),
  /** `data` is 1, as a number or a text, when the password is right. */
  AuthenticateUser: (user: Pick<UserModel, 'id' | 'password'>) =>
    client.post<number | string>(path`User/AuthenticateUser`, user, neverTwice),
  /** The record has no token. To reload the signed-in member, use `reloadAccount` of the `AuthenticationService`. */
  getUserData: (id: number) => client.get<UserModel>(path`User/GetUserData/${id}`),
  IsAppInstalled: (user: Pick<UserModel, 'id'>) => client.post(path`User/IsAppInstalled`, user, repeatable),
  UpdateUserDeviceID: (userID: number, deviceID: string) =>
    client.get(path`User/UpdateUsersDeviceID/${userID}/${deviceID}`, repeatable),

  registerMember: (member: MemberModel) => client.post(path`Member/Register`, member, neverTwice),
  GetMemberProfile: (memberID: number) => client.get<MemberModel>(path`Member/GetMemberProfile/${memberID}`),
  /** Never sent twice: after a change of the password, the old one would be wrong at the second try. */
  UpdateMemberProfile: (member: MemberModel) => client.post(path`Member/UpdateMemberProfile`, member, neverTwice),
  CheckingEmail: (email: string, userID: number) => client.get(path`Member/CheckingEmail/${email}/${userID}`),
  CheckingPhone: (phoneNum: string | number, memberID: number) =>
    client.get(path`Member/CheckingPhone/${phoneNum}/${memberID}`),
  UpdateMemberVerificationDetail: (member: MemberModel) =>
    client.post(path`Member/UpdateMemberVerificationDetail`, member, repeatable),

  passwordReset: (request: PasswordResetModel) => client.post(path`Public/PasswordReset`, request, neverTwice),
  getPasswordResetDetails: (link: PasswordResetModel) =>
    client.post<PasswordResetModel>(path`Public/GetPasswordResetDetails`, link),
  updatePassword: (reset: PasswordResetModel) => client.post(path`Public/UpdatePassword`, reset, neverTwice),
  getEmailConfirmationDetails: (link: PasswordResetModel) =>
    client.post(path`Public/GetEmailConfirmationDetails`, link, neverTwice),
});
