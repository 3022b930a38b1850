/*
 * Creates a member's account and signs the new member in. A submit takes a snapshot of the form,
 * looks for the first problem in it, registers the account and then logs in with the same
 * snapshot. An answer that got lost leaves it open whether the account exists, so the user name is
 * remembered and the next try logs in before it registers again. An invitation link fills in the
 * referral code, and somebody who is already signed in is first asked to log out.
 */
import { Component, computed, effect, inject, input, untracked, viewChild } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { RouterLink } from '@angular/router';
import { IonInput } from '@ionic/angular';
import { distinctUntilChanged, map, Observable, switchMap } from 'rxjs';

import { GlobalConstants } from '../../../environments/environment';
import { AccountPageComponent } from '../../common-components/account-page.component';
import { PasswordStrengthBarComponent, WEAK_PASSWORD } from '../../common-components/password-strength-bar.component';
import { SecretFieldComponent } from '../../common-components/secret-field.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { accepted, Refusal } from '../../helpers/accepted';
import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { WrongDirective } from '../../helpers/forms/wrong.directive';
import { nextScreen, stillHere } from '../../helpers/pages/next-screen';
import { UNITED_STATES } from '../../helpers/regions';
import { validateEmail } from '../../helpers/utils';
import { Country } from '../../models/country.model';
import { MemberModel } from '../../models/member.model';
import { deviceIdentifier } from '../../native/device-identifier';
import { Phone } from '../../native/phone';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { DeviceCountry } from '../../services/device-country';
import { Dialogs } from '../../services/dialogs';
import { draft } from '../../services/drafts';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { UnknownOutcome } from '../../services/rest-client';
import { SignIn } from '../../services/sign-in';
import { confirm } from '../modals/confirmdialogs.component';
import { ReferralCodeComponent } from './referral-code.component';

/** New members get this country while theirs can't be found out. */
const FALLBACK_COUNTRY = UNITED_STATES;

@Component({
  selector: 'app-signup',
  imports: [
    AcceptDirective,
    AccountPageComponent,
    IonInput,
    NextKeyDirective,
    PasswordStrengthBarComponent,
    ReferralCodeComponent,
    RouterLink,
    SecretFieldComponent,
    SubmitButtonComponent,
    WrongDirective,
  ],
  templateUrl: './signup.component.html',
  styleUrl: './signup.component.scss',
})
export class SignupComponent {
  /** The referral code of an invitation link. */
  readonly ref = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly isHere = stillHere();
  private readonly open = nextScreen();
  private readonly phone = inject(Phone);
  private readonly signIn = inject(SignIn);

  /**
   * The form asks these two children for their judgement on submit, so both must be in the
   * template whenever problemOf runs.
   */
  private readonly referral = viewChild.required(ReferralCodeComponent);
  private readonly strength = viewChild.required(PasswordStrengthBarComponent);
  /**
   * Undefined until the first lookup answers; member() then takes the fallback, so a slow lookup
   * doesn't hold up the submit.
   */
  private readonly country = toSignal(this.findCountry());
  private readonly request = oneAtATime();
  /** The user name of an account that may be there since an earlier try. */
  private created: string | undefined;

  protected readonly firstName = draft('first name', '');
  protected readonly lastName = draft('last name', '');
  /** Undefined until something is typed. */
  protected readonly emailAddress = draft<string | undefined>('new address', undefined);
  protected readonly userName = draft('new name', '');
  protected readonly password = draft('new password', '');
  protected readonly password2 = draft('new password again', '');
  protected readonly referralCode = draft<string | undefined>('referral code', undefined);

  /**
   * An untouched field isn't wrong yet. The address is trimmed as in member(), so a space at the
   * end raises no complaint about an address that would be sent without it.
   */
  protected readonly emailIsWrong = computed(() => {
    const address = this.emailAddress();
    return address !== undefined && !validateEmail(address.trim());
  });
  protected readonly InProcess = this.request.running;

  constructor() {
    // A code from the link replaces the draft, without its white space: 'AB 12' becomes 'AB12'.
    // Without a link the draft stays as it was.
    effect(() => {
      const ref = this.ref();
      if (ref) this.referralCode.set(ref.replace(/\s/g, ''));
    });
    // Only the link is tracked. If the current member were tracked too, signing in at the end of a
    // registration could bring up the question to log out.
    effect(() => {
      if (this.ref() && untracked(() => this.authentication.currentUserValue)) void this.askToLogOut();
    });
  }

  /** Looks for the country again after a signed-in member has signed out. */
  private findCountry(): Observable<Country | undefined> {
    // Injected here and not inside switchMap: this method runs while the fields are set up, when
    // inject() is allowed, but the callback runs later, when it would throw.
    const device = inject(DeviceCountry);
    // Reduced to signed in or not, so that other changes of the member start no new lookup.
    // switchMap drops a lookup that is still under way when a new one starts.
    return this.authentication.currentUser.pipe(
      map((member) => !!member),
      distinctUntilChanged(),
      switchMap(() => device.find()),
    );
  }

  protected registerMember(): void {
    void this.request.run(async () => {
      // Read once, so the checks, the registration and the login all see the same values even if
      // the visitor types on meanwhile.
      const member = this.member();
      const problem = await this.problemOf(member);
      if (problem) {
        this.notifications.showWarning(problem);
        return;
      }
      // An earlier try got past the registration with this name, so logging in may be all that is
      // left. The empty text means success and ends the run; a refusal leads on to a new
      // registration. With another user name this step is skipped.
      if (this.created === member.userName && !(await this.logIn(member))) return;
      const unknown = await this.create(member);
      // Reached after a success and after an unknown outcome, but not after a clear refusal, which
      // create() throws. Setting it before the login lets the next try begin with the login if
      // this one fails.
      this.created = member.userName;
      // Also without an answer the account may be there: then the member gets in.
      const refusal = await this.logIn(member).catch(
        () => 'Your account is there, but you are not signed in yet. Try again.',
      );
      // A login that works settles the matter, even if the registration got no answer. Otherwise
      // the unknown outcome goes first, because the login's text would claim more than is known;
      // after a confirmed registration the visitor reads the login's refusal.
      if (refusal) throw unknown ?? new Refusal(refusal);
    });
  }

  /** Answers the failure after which nobody knows whether there is an account now. */
  private async create(member: MemberModel): Promise<UnknownOutcome | undefined> {
    const { userName, password, password2 } = member;
    const userInfo = { userName, password, password2, device_id: await deviceIdentifier(this.phone) };
    try {
      // The user name and both passwords go out twice: at the top level with the rest of the
      // member, and in userInfo beside the device identifier.
      const { message } = await accepted(this.api.registerMember({ ...member, userInfo }), 'error');
      this.notifications.showSuccess(message);
      return undefined;
    } catch (failure) {
      // Returned rather than thrown, so that registerMember goes on to try the login. Every other
      // failure ends the run here.
      if (failure instanceof UnknownOutcome) return failure;
      throw failure;
    }
  }

  /** Answers why the back end refuses, or the empty text. */
  private logIn({ userName, password }: MemberModel): Promise<string> {
    return this.signIn.run({ userName, password, fcmToken: GlobalConstants.fcmToken }, this.isHere);
  }

  /** An invitation was opened by somebody who has an account. */
  private async askToLogOut(): Promise<void> {
    // After a cancel the member goes home, but only if still signed in. If the session has ended
    // while the question stood open, the form stays, as there is nobody left to log out.
    const isSure = await confirm(this.dialogs, {
      title: 'Confirm.',
      message: 'You are already logged in. you need log out before creating new account as member..',
      buttonText: { ok: 'Logout', cancel: 'Cancel' },
    });
    // The question also goes when the back end has ended the session.
    if (isSure) this.authentication.logout();
    else if (this.authentication.currentUserValue) await this.open('/home_member');
  }

  private member(): MemberModel {
    // Names and address lose the spaces around them, while the passwords are taken exactly as
    // typed, since a space may be part of one.
    return {
      firstName: this.firstName().trim(),
      lastName: this.lastName().trim(),
      emailAddress: this.emailAddress()?.trim() ?? '',
      userName: this.userName().trim(),
      password: this.password(),
      password2: this.password2(),
      referralCode: this.referralCode(),
      countryID: this.country()?.id ?? FALLBACK_COUNTRY,
    };
  }

  /** The first thing that keeps the account from being created. */
  private async problemOf(member: MemberModel): Promise<string | undefined> {
    const { firstName, lastName, emailAddress, userName, password, password2 } = member;
    // Read before the wait for the referral code: the bar follows the field, and by then the
    // visitor could have typed a password other than the one in the snapshot.
    const isStrong = this.strength().isStrong();
    // The referral code is judged first, so an empty form with a wrong code hears about the code.
    // An empty code passes. If the back end can't be asked, the failure goes up through
    // registerMember and no account is created.
    if (!(await this.referral().passes())) return 'Invalid referral code.';
    // password2 isn't listed: when only it is empty, it differs from the password and the
    // comparison below reports that.
    if (!firstName || !lastName || !emailAddress || !userName || !password) return 'All fields are required.';
    if (!isStrong) return WEAK_PASSWORD;
    if (password !== password2) return 'Password did not match.';
    if (!validateEmail(emailAddress)) return 'Please enter a correct email address.';
    return undefined;
  }
}
