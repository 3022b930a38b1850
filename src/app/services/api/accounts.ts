import { MemberModel } from '../../models/member.model';
import { PasswordResetModel } from '../../models/password-reset.model';
import { UserModel } from '../../models/user.model';
import { neverTwice, path, RestClient } from '../rest-client';

export const accountOperations = ({ authorised, plain }: RestClient) => ({
  getUserStatus: (user_id: number) => authorised.get(path`User/GetUserStatus/${user_id}`),
  /** 26 deactivates the account, 24 deletes it. */
  UpdateUserStatus: (userID: number, status_id: number) =>
    authorised.get(path`User/UpdateUserStatus/${userID}/${status_id}`),
  /** `data` is 1, as a number or a text, when the password is right. */
  AuthenticateUser: (user: Pick<UserModel, 'id' | 'password'>) =>
    authorised.post<number | string>(path`User/AuthenticateUser`, user),
  /** The record comes without a token: see `reloadAccount` of the signed-in member. */
  getUserData: (id: number) => plain.get<UserModel>(path`User/GetUserData/${id}`),
  IsAppInstalled: (user: Pick<UserModel, 'id'>) => plain.post(path`User/IsAppInstalled`, user),
  UpdateUserDeviceID: (userID: number, deviceID: string) =>
    authorised.get(path`User/UpdateUsersDeviceID/${userID}/${deviceID}`),

  registerMember: (member: MemberModel) => plain.post(path`Member/Register`, member, neverTwice),
  GetMemberProfile: (memberID: number) => authorised.get<MemberModel>(path`Member/GetMemberProfile/${memberID}`),
  /** A second try would find the old password changed already. */
  UpdateMemberProfile: (member: MemberModel) => authorised.post(path`Member/UpdateMemberProfile`, member, neverTwice),
  CheckingEmail: (email: string, userID: number) => authorised.get(path`Member/CheckingEmail/${email}/${userID}`),
  CheckingPhone: (phoneNum: string | number, memberID: number) =>
    authorised.get(path`Member/CheckingPhone/${phoneNum}/${memberID}`),
  UpdateMemberVerificationDetail: (member: MemberModel) =>
    authorised.post(path`Member/UpdateMemberVerificationDetail`, member),

  passwordReset: (request: PasswordResetModel) => plain.post(path`Public/PasswordReset`, request),
  getPasswordResetDetails: (link: PasswordResetModel) =>
    plain.post<PasswordResetModel>(path`Public/GetPasswordResetDetails`, link),
  updatePassword: (reset: PasswordResetModel) => plain.post(path`Public/UpdatePassword`, reset),
  getEmailConfirmationDetails: (link: PasswordResetModel) => plain.post(path`Public/GetEmailConfirmationDetails`, link),
});
