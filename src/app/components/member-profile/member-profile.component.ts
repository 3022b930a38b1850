/*
 * Loads the member's profile into a form, has a new e-mail address or phone number verified, and
 * saves the changes. ProfileForm holds what is edited and the stored profile it is compared with,
 * while the password fields keep their own state in a child component. Saving runs through checks,
 * a region confirmation, the picture upload and a fresh copy of the profile, in that order.
 * Afterwards the saved values go back into the form and into the signed-in member, so both agree
 * with what was sent.
 */
import { Component, computed, inject, viewChild } from '@angular/core';
import { IonButton, IonContent, IonInput, IonSelect, IonSelectOption, IonSkeletonText } from '@ionic/angular';
import { filter, firstValueFrom, Observable } from 'rxjs';

import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { SubmitButtonComponent } from '../../common-components/submit-button.component';
import { accepted, Refusal } from '../../helpers/accepted';
import { AcceptDirective } from '../../helpers/forms/accept.directive';
import { NextKeyDirective } from '../../helpers/forms/next-key.directive';
import { judgementReady } from '../../helpers/forms/phone-number';
import { WrongDirective } from '../../helpers/forms/wrong.directive';
import { stillHere } from '../../helpers/pages/next-screen';
import { onVisit } from '../../helpers/pages/on-visit';
import { MemberModel } from '../../models/member.model';
import { Reply } from '../../models/reply.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { countryList } from '../../services/country-list';
import { DeviceCountry } from '../../services/device-country';
import { Dialogs } from '../../services/dialogs';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { ProfilePicture } from '../../services/profile-picture';
import { sentOnce } from '../../services/sent-once';
import { SharedService } from '../../services/shared.service';
import { UnprovenPhone } from '../../services/unproven-phone';
import { whenOnline } from '../../services/when-online';
import { confirmRegion } from '../modals/confirm-region';
import { verifyAccount } from '../modals/verify-account/verify-account-modal.component';
import { ChangePasswordComponent } from './change-password.component';
import { ProfileForm } from './profile-form';
import { ProfilePictureComponent } from './profile-picture.component';
import { VerificationComponent } from './verification.component';
import { VerifiedValue } from './verified-value';

/** The member's own profile. A new e-mail address or phone number is verified before it can be saved. */
@Component({
  selector: 'app-member-profile',
  imports: [
    AcceptDirective,
    ChangePasswordComponent,
    EmptyStateComponent,
    IonButton,
    IonContent,
    IonInput,
    IonSelect,
    IonSelectOption,
    IonSkeletonText,
    NextKeyDirective,
    ProfilePictureComponent,
    SubmitButtonComponent,
    VerificationComponent,
    WrongDirective,
  ],
  templateUrl: './member-profile.component.html',
  styleUrl: './member-profile.component.scss',
})
export class MemberProfileComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly deviceCountry = inject(DeviceCountry);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly picture = inject(ProfilePicture);
  private readonly shared = inject(SharedService);
  private readonly unprovenPhone = inject(UnprovenPhone);

  private readonly countries = countryList();
  private readonly passwords = viewChild.required(ChangePasswordComponent);
  private readonly isHere = stillHere();
  private readonly saving = oneAtATime();
  /**
   * hasArrived tells whether the password of an earlier try is stored already. updateProfile1
   * takes an empty result from send to mean that it is.
   */
  private readonly send = sentOnce(() => this.hasArrived());
  protected readonly loading = oneAtATime();
  protected readonly checking = oneAtATime();

  protected readonly form = new ProfileForm();
  protected readonly InProcess = this.saving.running;
  /**
   * Only words the problem and does not judge whether there is one: without a country it asks for
   * that first, then it tells a wrong number from an empty one.
   */
  protected readonly numberProblem = computed(() => {
    if (!this.form.country()) return 'Please select region';
    return this.form.phoneNum() ? 'Invalid phone number' : 'Please enter your phone number';
  });

  constructor() {
    // A picture that was chosen but not saved is dropped on a visit.
    onVisit(() => this.picture.newImgSrc.set(''));
    this.getMemberProfile();
    // Loads again only after a failed attempt, so coming back online does not fetch a profile that
    // is already there.
    whenOnline(() => this.loading.failed() && this.getMemberProfile());
    // The rest of the profile can be edited before the countries are loaded.
    this.countries.loaded.subscribe((countries) => {
      this.form.countryList.set(countries);
      // The device's country is looked up among the loaded countries, so it has to wait for them.
      this.deviceCountry.among(countries).subscribe((country) => this.form.deviceCountry.set(country));
    });
  }

  protected get member() {
    return this.authentication.currentUserValue;
  }

  protected getMemberProfile(): void {
    void this.loading.run(async () => {
      const { data } = await accepted(this.api.GetMemberProfile(this.authentication.memberID));
      // Reached only when the request was accepted; a failure leaves the form's data as it was.
      this.form.memberData.set(data);
    });
  }

  protected checkedEmail(): void {
    const email = this.form.emailAddress().trim();
    const isFree = this.api.CheckingEmail(email, this.authentication.accountID);
    // Shares its runner with updatePhoneNumber, so the two checks are not independent of each
    // other.
    void this.checking.run(() =>
      this.verify(this.form.email, isFree, this.shared.isEmailVerified, () =>
        verifyAccount(this.dialogs, { option: 'email', email }),
      ),
    );
  }

  protected updatePhoneNumber(): void {
    void this.checking.run(async () => {
      // The national number is read after both are ready, since judging it needs the number rules
      // and the chosen country.
      await Promise.all([judgementReady(), this.countries.known()]);
      const phone = this.form.nationalNumber();
      // The member may have left during the wait; without this check the dialog would open over
      // another screen.
      if (!phone || !this.isHere()) return;
      const { calling_code, country_code } = this.form.country() ?? {};
      const isFree = this.api.CheckingPhone(phone, this.authentication.memberID);
      await this.verify(this.form.phone, isFree, this.shared.isPhoneVerified, () =>
        verifyAccount(this.dialogs, { option: 'phone', phone, calling_code, country_code }),
      );
    });
  }

  protected updateProfile(): void {
    const { form, notifications } = this;
    const found = form.deviceCountry();
    // A member without a region gets the device's country, if one was found. This comes before
    // canBeSaved, so that check already sees the region.
    if (!form.regionID() && found) form.selectCountry(found.id);
    if (!form.canBeSaved()) return;

    if (form.namesAreTooShort()) return notifications.showWarning('Please enter atleast 3 character');
    // A number that was left as it is passes unjudged. One that was changed is refused when a
    // country is chosen but no national number can be made of it; a number without a region is
    // caught by the check after this.
    if (form.phone.standing() !== 'unchanged' && form.phoneNum() && form.country() && !form.nationalNumber()) {
      return notifications.showError('Invalid phone number');
    }
    if (form.phoneNum() && !form.regionID()) return notifications.showWarning('Please select region');
    const problem = this.passwords().problem();
    if (problem) return notifications.showWarning(problem);
    void this.saving.run(() => this.updateProfile1());
  }

  /** Has the member confirm the value by a code, unless it belongs to somebody else. */
  private async verify(
    field: VerifiedValue,
    isFree: Observable<Reply>,
    success: Observable<boolean>,
    openDialog: () => Promise<void>,
  ): Promise<void> {
    // Taken before any waiting, so what is refused or accepted is the value that was checked, even
    // if the field changes meanwhile.
    const value = field.value();
    await accepted(isFree).catch((failure: unknown) => {
      // Only a refusal by the back end marks the value. A lost connection says nothing about it
      // and is just passed on.
      if (failure instanceof Refusal) field.refuse(value);
      throw failure;
    });
    // Listening starts before the dialog opens, because the confirmation comes while it is open.
    // The filter lets only true through, and the subscription ends when the dialog does.
    const listening = success.pipe(filter((verified) => verified)).subscribe(() => field.accept(value));
    await openDialog();
    listening.unsubscribe();
  }

  private async updateProfile1(): Promise<void> {
    // Read once, before keepSaved replaces the data the form compares with; the same answer serves
    // the question, the request and the clean-up. A member who declines ends the save before
    // anything is sent.
    const changeRegion = this.form.changeRegion();
    if (changeRegion && !(await confirmRegion(this.dialogs))) return;

    // A failed upload does not stop the save: the profile goes out without a new picture, and the
    // member is told at the end.
    const profileImage = await firstValueFrom(this.picture.upload()).catch(() => undefined);
    // An unproven number is taken back first. What the member has left as it was may have changed on another phone.
    await this.unprovenPhone.restore();
    const { data: latest } = await accepted(this.api.GetMemberProfile(this.authentication.memberID));
    // Later spreads win: the freshly loaded profile is the base, the member's changes lie over it,
    // and a new picture over both. If just the first name was edited, all other fields keep the
    // values the server has now.
    const profile = { ...latest, ...this.form.changes(), ...(profileImage && { profileImage }) };
    // A function, because it may run twice. The passwords are read on each call, so after close()
    // the second request carries empty ones and leaves the stored password alone.
    const save = () =>
      accepted(
        this.api.UpdateMemberProfile({
          ...profile,
          ...this.passwords().toSave(),
          ...(this.form.isNumberNew() && { isContactNumChanged: true }),
          changeRegion,
        }),
        'error',
      );
    let reply = await this.send(save);
    if (!reply) {
      // The new password is there. All else can be saved again.
      this.passwords().close();
      reply = await save();
    }

    // Comes before newImgSrc is read below: an address still there at that point is taken as a
    // picture that was not saved.
    if (profileImage) this.picture.keep(profileImage);
    this.keepSaved(profile, changeRegion);
    if (this.picture.newImgSrc()) {
      this.notifications.showWarning('Your profile is saved, but your picture is not. Please try again.');
    } else {
      this.notifications.showSuccess(reply.message);
    }
  }

  /** Whether the new password is stored already: another try would find the current one wrong. */
  private async hasArrived(): Promise<boolean> {
    // Without a new password there is nothing to test, and the answer is false without a request.
    // Otherwise the new password is tried against the account, and a reply of 1 means it is the
    // stored one.
    const { password } = this.passwords().toSave();
    if (!password) return false;
    const { data } = await accepted(this.api.AuthenticateUser({ id: this.authentication.accountID, password }));
    return Number(data) === 1;
  }

  /** What was saved is what the next changes are compared with, and what all screens show. */
  private keepSaved(profile: MemberModel, changeRegion: boolean): void {
    this.form.memberData.set(profile);
    this.passwords().close();
    const { firstName, lastName, emailAddress, profileImage } = profile;
    this.authentication.changeMember((member) => {
      Object.assign(member, { firstName, lastName, emailAddress });
      if (!member.memberInfo) return;
      // Remembered before Object.assign, which would overwrite it with an empty value from the
      // profile.
      const picture = member.memberInfo.profileImage;
      Object.assign(member.memberInfo, profile);
      // The profile may come without its picture.
      if (!profileImage) member.memberInfo.profileImage = picture;
      // Runs after the profile was copied in, so vouchers that came with it are emptied too.
      if (changeRegion) member.memberInfo.bonusVouchers = [];
    });
    // The verification has served this save, so its flag is put back for the next one. A false
    // reaching the listener in verify would be stopped by its filter.
    if (this.shared.emailVerified) {
      this.shared.emailVerified = false;
      this.shared.setEmailVerified(false);
    }
    if (this.shared.phoneVerified) {
      this.shared.phoneVerified = false;
      this.shared.setPhoneVerified(false);
    }
  }
}
