import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BehaviorSubject, map, Observable, Subject } from 'rxjs';

import { parseJson } from '../helpers/parse-json';
import { timelineCache } from '../helpers/posts/timeline-cache';
import { AuthenticateModel } from '../models/authenticate.model';
import { CountryModel } from '../models/country.model';
import { Reply } from '../models/reply.model';
import { UpdateAppModel } from '../models/update-app.model';
import { UserModel } from '../models/user.model';
import { bare, path, quiet, quietNeverTwice, RestClient } from './rest-client';

const STORED_MEMBER = 'currentUser';

/** The signed-in member, and the back-end operations around signing in. */
@Service()
export class AuthenticationService {
  private readonly client = inject(RestClient);
  private readonly currentUserSubject = new BehaviorSubject<UserModel | null>(storedMember());
  private readonly member = toSignal(this.currentUserSubject, { requireSync: true, equal: () => false });

  /** The member now, then every later one; null while nobody is signed in. */
  readonly currentUser = this.currentUserSubject.asObservable();

  /** The one record that all screens share. They change it through `changeMember`, so that the others hear of it. */
  get currentUserValue(): UserModel | null {
    return this.member();
  }

  /** Whom a payment link has signed in. */
  private guest: UserModel | null = null;

  /** The session has ended without the member's doing here: the member is told, and led to sign-in. */
  readonly sessionEnded = new Subject<void>();

  // Who is who. Each is 0 or empty while nobody is signed in.

  /** Names the member in likes, favourites, comments, reports, subscriptions, payments and searches. */
  get memberID(): number {
    return this.currentUserValue?.memberInfo?.id ?? 0;
  }

  /** Names the member in chats and live rooms, to the support and where a voucher is redeemed. */
  get accountID(): number {
    return this.currentUserValue?.id ?? 0;
  }

  /** The member's country. */
  get regionID(): number {
    return this.currentUserValue?.memberInfo?.regionID ?? 0;
  }

  /** The name of the account, which comments carry. */
  get accountName(): string {
    return fullName(this.currentUserValue);
  }

  /** The name in the member's profile, which chats, live rooms and reports carry. */
  get memberName(): string {
    return fullName(this.currentUserValue?.memberInfo);
  }

  /** The header that names the member to the back end. */
  get authorization(): string {
    const token = this.currentUserValue?.token;
    return token ? `Bearer ${token}` : '';
  }

  setCurrentSubject(user: UserModel | null): void {
    this.currentUserSubject.next(user);
  }

  /** Makes this the signed-in member, now and at the next start. */
  keepMember(user: UserModel): void {
    if (!this.guest) localStorage.setItem(STORED_MEMBER, JSON.stringify(user));
    this.setCurrentSubject(user);
  }

  /**
   * Signs a member in for one page, in memory alone: links get around. Whoever is signed in with this browser still is, and
   * is back as soon as the page has gone.
   */
  welcomeGuest(user: UserModel): void {
    this.guest = user;
    this.setCurrentSubject(user);
  }

  /** The page has gone, unless it is that of another guest by now. */
  dismissGuest(user: UserModel): void {
    if (this.guest !== user) return;
    this.guest = null;
    this.setCurrentSubject(storedMember());
  }

  /** Changes the signed-in member for all screens and for the next start. */
  changeMember(change: (member: UserModel) => void): void {
    const member = this.currentUserValue;
    if (!member) return;
    change(member);
    this.keepMember(member);
  }

  /** Signs the member in if the reply allows it, also with an account that is still to be confirmed. */
  acceptSignIn({ status, statusCode, data }: Reply<UserModel>): boolean {
    const complete = status === 'success';
    if (!complete && statusCode !== 2) return false;
    localStorage.setItem('is_account_confirmed', complete && data.isAccountConfirmed !== false ? '1' : '0');
    if (complete) localStorage.setItem('profilePic', data.memberInfo?.profileImage ?? '');
    this.keepMember(data);
    return true;
  }

  /** Takes over what the back end now knows of the member. Answers whether it did. */
  reloadAccount(): Observable<boolean> {
    const id = this.accountID;
    return this.client.get<UserModel>(path`User/GetUserData/${id}`).pipe(
      map(({ status, data }) => {
        // The member may have signed out meanwhile.
        const member = this.currentUserValue;
        if (status !== 'success' || member?.id !== id) return false;
        this.keepMember({ ...data, token: member.token });
        return true;
      }),
    );
  }

  /** Forgets the member and all that the app has stored for them. The caller leads to the next screen. */
  logout(): void {
    if (this.guest) return this.setCurrentSubject(null);
    localStorage.clear();
    timelineCache.clear();
    // The gallery and the recording that were opened last, with this member's likes.
    sessionStorage.removeItem('post');
    sessionStorage.removeItem('livedata');
    this.setCurrentSubject(null);
  }

  /** Takes the header that was refused: a late refusal of an earlier session changes nothing. */
  endSession(refused: string | null): void {
    if (!this.currentUserValue || (refused ?? '') !== this.authorization) return;
    this.logout();
    this.sessionEnded.next();
  }

  /** Another tab of the browser may have signed the member out meanwhile, or somebody else in. */
  followOtherTabs(): void {
    const stored = storedMember();
    if (!this.currentUserValue || this.guest || stored?.id === this.accountID) return;
    if (stored) {
      location.reload();
    } else {
      this.logout();
      this.sessionEnded.next();
    }
  }

  login(body: AuthenticateModel | Partial<UserModel>) {
    return this.client.post<UserModel>(path`User/AuthenticatePublicV2`, body, quiet);
  }

  /** Signs in from a payment link, for the cart page. */
  authenticateMemberID(id: number, token: string) {
    return this.client.get<UserModel>(path`User/AuthenticateMemberIDOrg/${id}?token=${token}`, quietNeverTwice);
  }

  /** Signs in from a payment link, for the other pages. */
  AuthenticateMemberID(id: number, token: string) {
    return this.client.get<UserModel>(path`User/AuthenticateMemberID/${id}?token=${token}`, quietNeverTwice);
  }

  /** A one-time token that signs the member in on the payment pages. */
  issueHandOffToken() {
    return this.client.post<string>(path`User/IssueHandOffToken`, undefined, bare);
  }

  getCountryByChannelID(channelID: number) {
    return this.client.get<CountryModel>(path`Common/GetCountryByChannelID/${channelID}`, bare);
  }

  GetCountryByCommunityID(channelId: number) {
    return this.client.get<CountryModel>(path`Common/GetCountryByCommunityID/${channelId}`, bare);
  }

  getCountryByRegionID(regionID: number) {
    return this.client.get<CountryModel[]>(path`Common/GetCountryByRegionID/${regionID}`, bare);
  }

  GetUpdateAppDetail() {
    return this.client.get<UpdateAppModel>(path`Common/GetUpdateAppDetail`, bare);
  }

  checkMemberRefferalCode(referralCode: string) {
    return this.client.get(path`Member/CheckMemberRefferalCode/${referralCode}`, bare);
  }

  /** Counts a view; answers the new count. */
  updatePostViews(body: { ID: string }) {
    return this.client.post<number>(path`Public/UpdatePostViews`, body, quietNeverTwice);
  }

  updatePostViewsSql(body: { ID: number; views: number }) {
    return this.client.post(path`Post/UpdatePostViews`, body, quiet);
  }

  /** Sends the confirmation e-mail again. */
  emailConfirmation(body: UserModel) {
    return this.client.post(path`User/EmailConfirmation`, body, quietNeverTwice);
  }

  /** The source of the picture that shows an address as a QR code. */
  GetLumavoQRCode(url: string) {
    return this.client.get<string>(path`Common/GetLumavoQRCode/${url}`, quiet);
  }

  /** Redeems a scanned voucher; `data` is null when the serial gives nothing. */
  UpdateDiscountSerials(serial_no: string, channel_id: number, user_id: number, platform: 'member') {
    return this.client.get<{ short_detail: string; expiry_date: string } | null>(
      path`Common/UpdateDiscountSerials/${serial_no}/${channel_id}/${user_id}/${platform}`,
      quietNeverTwice,
    );
  }
}

function fullName(names: { firstName?: string; lastName?: string } | null | undefined): string {
  return names ? `${names.firstName ?? ''} ${names.lastName ?? ''}` : '';
}

/** What the app stored at the last sign-in, unless it is no member record. */
function storedMember(): UserModel | null {
  const member = parseJson(localStorage.getItem(STORED_MEMBER)) as Partial<UserModel> | undefined;
  return typeof member?.id === 'number' ? (member as UserModel) : null;
}
