/*
 * Answers the requests about accounts: signing in, the sender's own status and profile,
 * registration, and the links sent by e-mail. Registration adds an unconfirmed account and sends
 * it a link; opening that link sets the confirmed flag that sign-in looks at. A password reset
 * takes the same way, with another kind of link. The handlers change the shared account objects in
 * place, so the next request sees the result. Several values exist both on the user and in its
 * memberInfo, and have to be changed together.
 */
import type { AuthenticateModel } from '../../src/app/models/authenticate.model.ts';
import type { MemberModel } from '../../src/app/models/member.model.ts';
import type { PasswordResetModel } from '../../src/app/models/password-reset.model.ts';
import type { UserModel } from '../../src/app/models/user.model.ts';
import { openOperation, operation, refusal, success } from '../operation.ts';
import {
  type Account,
  accountOfMember,
  AccountStatus,
  addAccount,
  findAccount,
  hash,
  passwordIs,
  tokenOf,
} from '../world/accounts.ts';
import { issueToken, useToken } from '../world/hand-off.ts';
import { accountOfLink, sendLink, useUp } from '../world/links.ts';

/**
 * The token goes into a copy of the user, so the stored user never carries it.
 */
const signedIn = (account: Account) => ({ ...account.user, token: tokenOf(account) });
/**
 * Ignores case. A missing value equals only another missing value.
 */
const same = (one: string | undefined, other: string | undefined) => one?.toLowerCase() === other?.toLowerCase();

/**
 * The account comes first because the token is checked against it. An unknown member and a token
 * that is turned down get the same refusal.
 */
function handOff(memberID: string, token: string | null) {
  const account = accountOfMember(Number(memberID));
  return account && useToken(token, account) ? success(signedIn(account)) : refusal('This link is not valid any more.');
}

/**
 * Used after registration and again when a member asks for another e-mail. The kind given here
 * must be the one that GetEmailConfirmationDetails looks up, or the link would not be found.
 */
function sendConfirmation(account: Account): void {
  sendLink(account, 'strEwid', 'Confirm your e-mail address', `Welcome to Lumavo, ${account.user.firstName}!`);
}

const signIn = [
  openOperation(
    'POST User/AuthenticatePublicV2',
    ({ body }: { body: Partial<AuthenticateModel> & { userName?: string } }) => {
      // The name is accepted under either spelling of the key; "username" wins if both are there.
      const account = findAccount(({ user }) => same(user.userName, body.username ?? body.userName));
      // An unknown name, a deleted account and a wrong password share one message, so the answer
      // doesn't tell which of them it was. The deactivated status is reported only after the
      // password has matched.
      if (!account || account.statusID === AccountStatus.deleted || !passwordIs(account, body.password ?? '')) {
        return refusal('Username or password is incorrect');
      }
      if (account.statusID === AccountStatus.deactivated) {
        return refusal('This account is deactivated. Write to us to have it back.');
      }
      // An unconfirmed account still gets its user data and token, but with the status "warning"
      // and the statusCode 2 in place of a success.
      return account.user.isAccountConfirmed
        ? success(signedIn(account))
        : { ...refusal('Your account is not confirmed yet.', 'warning', signedIn(account)), statusCode: 2 };
    },
  ),
  openOperation('GET User/AuthenticateMemberIDOrg/:id', ({ params, query }) => handOff(params.id, query.get('token'))),
  openOperation('GET User/AuthenticateMemberID/:id', ({ params, query }) => handOff(params.id, query.get('token'))),
  operation('POST User/IssueHandOffToken', ({ account }) => success(issueToken(account))),
];

/**
 * These handlers work on the account of the call and don't read the userID of the route.
 */
const account = [
  operation('GET User/GetUserData/:userID', ({ account }) => success(account.user)),
  operation('GET User/GetUserStatus/:userID', ({ account }) => success({ status_id: account.statusID })),
  operation('GET User/UpdateUserStatus/:userID/:status_id', ({ account, params }) => {
    // Sign-in reads this status, so a change to deactivated or deleted takes effect the next time
    // the member signs in.
    account.statusID = Number(params.status_id);
    return success();
  }),
  operation('POST User/AuthenticateUser', ({ account, body }: { account: Account; body: Partial<UserModel> }) =>
    body.id === account.user.id && passwordIs(account, body.password ?? '')
      ? success(1)
      : refusal('The password is wrong.'),
  ),
  operation('POST User/IsAppInstalled', ({ account, body }: { account: Account; body: Partial<UserModel> }) => {
    // The id comes in the body under the plain name "id", so the handler compares it with the
    // sender itself.
    if (body.id !== account.user.id) return refusal('This is not your account.');
    account.user.isAppInstalled = true;
    return success();
  }),
  operation('GET User/UpdateUsersDeviceID/:userID/:deviceID', ({ account, params }) => {
    account.user.device_id = params.deviceID;
    return success();
  }),
];

const signUp = [
  openOperation('GET Member/CheckMemberRefferalCode/:code', ({ params }) =>
    findAccount(({ referralCode }) => same(referralCode, params.code))
      ? success()
      : refusal('Nobody has this referral code.'),
  ),
  openOperation('POST Member/Register', ({ body }: { body: MemberModel }) => {
    const { userName, emailAddress, firstName, lastName, password, countryID, referralCode, userInfo } = body;
    // Every check comes before addAccount, so a refused registration leaves nothing behind and
    // sends no e-mail. Empty strings count as missing.
    if (!userName || !emailAddress || !firstName || !lastName || !password) return refusal('Some fields are missing.');
    // Names are compared without case: if "Anna" exists, "anna" is taken.
    if (findAccount(({ user }) => same(user.userName, userName))) return refusal('This username is already taken.');
    if (findAccount(({ user }) => same(user.emailAddress, emailAddress))) {
      return refusal('There is already an account with this email address.');
    }
    // The chosen country becomes the member's regionID, or 0 if none was sent. No token is
    // returned here; the member has to sign in.
    sendConfirmation(
      addAccount({
        userName,
        emailAddress,
        firstName,
        lastName,
        password,
        invitedWith: referralCode,
        device_id: userInfo?.device_id ?? '',
        isAppInstalled: false,
        isAccountConfirmed: false,
        memberInfo: { regionID: countryID ?? 0, phone: '', catergoryPreferences: [] },
      }),
    );
    return success(null, 'Your account has been created successfully!');
  }),
];

const profile = [
  operation('GET Member/GetMemberProfile/:memberID', ({ account }) => {
    // Picks single fields, so the rest of memberInfo, such as the vouchers, stays out of the
    // reply.
    const { id, firstName, lastName, emailAddress, phone, regionID, profileImage, isAccountConfirmed } =
      account.user.memberInfo;
    return success({ id, firstName, lastName, emailAddress, phone, regionID, profileImage, isAccountConfirmed });
  }),
  operation(
    'POST Member/UpdateMemberProfile',
    ({ account, body }: { account: Account; body: Required<MemberModel> }) => {
      // This is the id of memberInfo, not the user's id that the operations above compare.
      if (body.id !== account.user.memberInfo.id) return refusal('This is not your profile.');
      // An empty password means that it stays as it is. A new one needs the current one in
      // "password_", and a wrong one returns before anything is changed.
      if (body.password) {
        if (!passwordIs(account, body.password_)) return refusal('Your current password is incorrect.');
        account.passwordHash = hash(body.password);
      }
      const { firstName, lastName, emailAddress, phone, regionID, profileImage } = body;
      // Name and e-mail address are kept twice. Sign-up and password reset search the user's copy,
      // while GetMemberProfile reads memberInfo, so updating just one would make them disagree.
      Object.assign(account.user, { firstName, lastName, emailAddress });
      Object.assign(account.user.memberInfo, { firstName, lastName, emailAddress, phone, regionID });
      // Without a new picture the old one stays.
      if (profileImage) account.user.memberInfo.profileImage = profileImage;
      // Changing the region costs the member the bonus vouchers.
      if (body.changeRegion) account.user.memberInfo.bonusVouchers = [];
      return success(null, 'Your profile has been updated successfully!');
    },
  ),
  operation('GET Member/CheckingEmail/:email/:userID', ({ account, params }) =>
    findAccount((other) => other !== account && same(other.user.emailAddress, params.email))
      ? refusal('This email address belongs to another account.')
      : success(),
  ),
  operation('GET Member/CheckingPhone/:phone/:memberID', ({ account, params }) =>
    findAccount((other) => other !== account && other.user.memberInfo.phone === params.phone)
      ? refusal('This phone number belongs to another account.')
      : success(),
  ),
  operation(
    'POST Member/UpdateMemberVerificationDetail',
    ({ account, body }: { account: Account; body: MemberModel }) => {
      if (body.id !== account.user.memberInfo.id) return refusal('This is not your account.');
      Object.assign(account.user.memberInfo, { phone: body.phone, regionID: body.regionID });
      return success();
    },
  ),
];

const links = [
  openOperation('POST Public/PasswordReset', ({ body }: { body: PasswordResetModel }) => {
    const account = findAccount(({ user }) => same(user.emailAddress, body.emailAddress));
    if (!account) return refusal('There is no account with this email address.');
    sendLink(account, 'ulytiwty', 'Reset your password', `Hello ${account.user.firstName}, choose a new password:`);
    return success();
  }),
  openOperation('POST Public/GetPasswordResetDetails', ({ body }: { body: PasswordResetModel }) => {
    // Only looks the link up and doesn't use it up, because UpdatePassword needs the same token
    // afterwards.
    const account = accountOfLink('ulytiwty', body.userToken);
    if (!account) return refusal('This link is not valid any more.');
    return success({ userToken: body.userToken, emailAddress: account.user.emailAddress, userTypeID: 4 });
  }),
  openOperation('POST Public/UpdatePassword', ({ body }: { body: PasswordResetModel }) => {
    const account = accountOfLink('ulytiwty', body.userToken);
    if (!account) return refusal('This link is not valid any more.');
    if (!body.password || body.password !== body.password2) return refusal('The passwords do not match.');
    account.passwordHash = hash(body.password);
    // Comes last, so that passwords that don't match leave the link usable for another try.
    useUp(body.userToken);
    return success();
  }),
  openOperation('POST Public/GetEmailConfirmationDetails', ({ body }: { body: PasswordResetModel }) => {
    const account = accountOfLink('strEwid', body.userToken);
    if (!account) return refusal('This link is not valid any more.');
    // Both copies of the flag are set: sign-in reads the user's, the profile shows the one in
    // memberInfo.
    account.user.isAccountConfirmed = account.user.memberInfo.isAccountConfirmed = true;
    useUp(body.userToken);
    return success({});
  }),
  openOperation('POST User/EmailConfirmation', ({ body }: { body: UserModel }) => {
    const account = findAccount(({ user }) => user.id === body.id);
    if (!account) return refusal('There is no such account.');
    sendConfirmation(account);
    return success(null, 'A confirmation email has been sent.');
  }),
];

export const accounts = [...signIn, ...account, ...signUp, ...profile, ...links];
