import { inject, Service, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BehaviorSubject, defer, Observable, of, Subject, switchMap } from 'rxjs';

import { marketCopies } from '../helpers/market-copies';
import { openedRecord } from '../helpers/opened-record';
import { parseJson } from '../helpers/parse-json';
import { timelineCache } from '../helpers/posts/timeline-cache';
import { AuthenticateModel } from '../models/authenticate.model';
import { CountryModel } from '../models/country.model';
import { Reply } from '../models/reply.model';
import { UpdateAppModel } from '../models/update-app.model';
import { UserModel } from '../models/user.model';
import { MemberSession } from './member-session';
import { bare, ofNobody, path, quiet, quietNeverTwice, RestClient } from './rest-client';

const STORED_MEMBER = 'currentUser';
export const STORED_PICTURE = 'profilePic';
const STORED_CONFIRMATION = 'is_account_confirmed';
/** The key for the id of the member whose posts and records are kept in this window. */
const KEPT_FOR = 'keptFor';
export const PROVEN_PHONES = 'provenPhones';
export const PAYMENT_NOTES = 'paymentNotes';
/** These entries stay after a sign-out. Each knows its member: see `UnprovenPhone` and `PaymentNotes`. */
const LASTING = [PROVEN_PHONES, PAYMENT_NOTES];

/** The signed-in member, and the back-end operations around signing in. */
@Service()
export class AuthenticationService {
  private readonly client = inject(RestClient);
  private readonly session = inject(MemberSession);
  private readonly currentUserSubject = new BehaviorSubject<UserModel | null>(storedMember());
  private readonly member = toSignal(this.currentUserSubject, { requireSync: true, equal: () => false });

  /** Emits the signed-in member at once and after each change, or null while nobody is signed in. */
  readonly currentUser = this.currentUserSubject.asObservable();

  constructor() {
    // The session storage keeps data of the member, also when the page is reloaded or the browser has put the tab to sleep. If
    // somebody else has signed in since, it is removed.
    this.currentUser.subscribe((member) => {
      const id = String(member?.id);
      const before = sessionStorage.getItem(KEPT_FOR) ?? id;
      if (before !== id) [timelineCache, openedRecord, marketCopies].forEach((kept) => kept.clear());
      sessionStorage.setItem(KEPT_FOR, id);
    });
  }

  /** All screens share this record. Change it only through `changeMember`, so that they are updated. */
  get currentUserValue(): UserModel | null {
    return this.member();
  }

  /** The member whom a payment link has signed in for one page. */
  private guest: UserModel | null = null;

  /** The member who is signed in with this browser, even while a payment link has signed in somebody else. */
  get owner(): UserModel | null {
    return storedMember();
  }

  /** Emits when the back end has ended the session. The member then reads so, and comes to the sign-in. */
  readonly signedOut = new Subject<void>();

  /** The country where the phone is, for members without a country in their profile. It is not stored, since they may travel. */
  readonly presentRegion = signal(0);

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
    const member = this.currentUserValue?.memberInfo;
    return member ? (member.regionID ?? 0) || this.presentRegion() : 0;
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
    const before = this.currentUserSubject.value;
    if (before && before.id !== user?.id) this.session.ended.next();
    this.currentUserSubject.next(user);
  }

  /** Makes this the signed-in member, now and at the next start. */
  keepMember(user: UserModel): void {
    localStorage.setItem(STORED_MEMBER, JSON.stringify(user));
    this.setCurrentSubject(user);
  }

  /**
   * Signs a member in for one page. The record is only kept in memory, since anybody may get the link. Whoever is signed in with
   * this browser stays so, and is shown again when the page is left.
   */
  welcomeGuest(user: UserModel): void {
    this.guest = user;
    this.setCurrentSubject(user);
  }

  /** Is called when the page of a payment link is left. If another link has signed in somebody since, nothing changes. */
  dismissGuest(user: UserModel): void {
    if (this.guest !== user) return;
    this.guest = null;
    this.setCurrentSubject(storedMember());
  }

  /**
   * Changes the signed-in member for all screens and windows, and for the next start. It first reads what other windows have
   * stored. If somebody else has signed in there, nothing is changed.
   */
  changeMember(change: (member: UserModel) => void): void {
    if (!this.followOtherWindows()) return;
    const member = this.currentUserValue;
    if (!member) return;
    change(member);
    if (this.guest) this.setCurrentSubject(member);
    else this.keepMember(member);
  }

  /** Signs the member in if the reply allows it, also with an account that is still to be confirmed. */
  acceptSignIn({ status, statusCode, data }: Reply<UserModel>): boolean {
    const complete = status === 'success';
    if (!complete && statusCode !== 2) return false;
    localStorage.setItem(STORED_CONFIRMATION, complete && data.isAccountConfirmed !== false ? '1' : '0');
    if (complete) localStorage.setItem(STORED_PICTURE, data.memberInfo?.profileImage ?? '');
    this.keepMember(data);
    return true;
  }

  /** Loads the member's record again. Answers whether the back end has sent it. */
  reloadAccount(): Observable<boolean> {
    return defer(() => {
      const known = JSON.stringify(this.currentUserValue);
      return this.client.get<UserModel>(path`User/GetUserData/${this.accountID}`).pipe(
        switchMap(({ status, data }) => {
          if (status !== 'success') return of(false);
          // If the record has changed here in the meantime, the answer is older: ask again.
          if (known !== JSON.stringify(this.currentUserValue)) return this.reloadAccount();
          this.changeMember((member) => {
            const { token, organizationInfo: before } = member;
            Object.assign(member, data, { token });
            // The back end does not know which of their stores merchants work on.
            if (before?.defaultChannelID !== undefined && member.organizationInfo) {
              const { defaultChannelID, defaultChannelName } = before;
              Object.assign(member.organizationInfo, { defaultChannelID, defaultChannelName });
            }
            if (this.guest) return;
            localStorage.setItem(STORED_PICTURE, member.memberInfo?.profileImage ?? '');
            // It may have been confirmed on another phone.
            if (data.isAccountConfirmed) localStorage.setItem(STORED_CONFIRMATION, '1');
          });
          return of(true);
        }),
      );
    });
  }

  /** Signs the member out, and deletes what the app has stored for them. The caller has to open the next screen. */
  logout(): void {
    if (this.guest) return this.setCurrentSubject(null);
    // Nobody is signed in here, but somebody has signed in in another window: their data must stay.
    if (!this.currentUserValue && storedMember()) return;
    const lasting = LASTING.map((name) => ({ name, text: localStorage.getItem(name) }));
    localStorage.clear();
    for (const { name, text } of lasting) if (text) localStorage.setItem(name, text);
    this.setCurrentSubject(null);
  }

  /**
   * Ends the session after a refused request. `refused` is the header of that request: if it belongs to an earlier session,
   * nothing happens.
   */
  endSession(refused: string | null): void {
    if (!this.currentUserValue || (refused ?? '') !== this.authorization) return;
    this.logout();
    this.signedOut.next();
  }

  /**
   * Another window of the browser may have changed the member, signed them out, or signed in somebody else. This reads what it
   * has stored, and answers whether this window still has the same member.
   */
  followOtherWindows(): boolean {
    const member = this.currentUserValue;
    if (!member || this.guest) return true;
    const stored = storedMember();
    if (stored?.id === member.id) {
      if (JSON.stringify(stored) !== JSON.stringify(member)) this.setCurrentSubject(stored);
      return true;
    }
    if (stored) {
      this.session.ended.next();
      location.reload();
    } else {
      this.logout();
      this.signedOut.next();
    }
    return false;
  }

  login(body: AuthenticateModel | Partial<UserModel>) {
    return this.client.post<UserModel>(path`User/AuthenticatePublicV2`, body, ofNobody(quiet));
  }

  /** Signs in from a payment link, for the cart page. */
  authenticateMemberID(id: number, token: string) {
    return this.client.get<UserModel>(
      path`User/AuthenticateMemberIDOrg/${id}?token=${token}`,
      ofNobody(quietNeverTwice),
    );
  }

  /** Signs in from a payment link, for the other pages. */
  AuthenticateMemberID(id: number, token: string) {
    return this.client.get<UserModel>(path`User/AuthenticateMemberID/${id}?token=${token}`, ofNobody(quietNeverTwice));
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
    return this.client.get(path`Member/CheckMemberRefferalCode/${referralCode}`, ofNobody(bare));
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

export function fullName(names: { firstName?: string; lastName?: string } | null | undefined): string {
  return names ? `${names.firstName ?? ''} ${names.lastName ?? ''}` : '';
}

/** The record that was stored at the last sign-in, or null if it is incomplete. */
function storedMember(): UserModel | null {
  const member = parseJson(localStorage.getItem(STORED_MEMBER)) as Partial<UserModel> | undefined;
  const isWhole = typeof member?.id === 'number' && (member.memberInfo ?? member.organizationInfo);
  return isWhole ? (member as UserModel) : null;
}
