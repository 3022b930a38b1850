import { computed, linkedSignal, signal } from '@angular/core';

import { longest } from '../../helpers/forms/longest';
import { nationalNumber, storedNumber } from '../../helpers/forms/phone-number';
import { validateEmail } from '../../helpers/utils';
import { Country } from '../../models/country.model';
import { MemberModel } from '../../models/member.model';
import { VerifiedValue } from './verified-value';

/** What the member edits, beside what is stored. */
export class ProfileForm {
  /** The stored profile; undefined until it is loaded. Setting it fills the fields. */
  readonly memberData = signal<MemberModel | undefined>(undefined);
  readonly countryList = signal<Country[]>([]);
  /** The country that the device is in. */
  readonly deviceCountry = signal<Country | undefined>(undefined);

  readonly firstName = linkedSignal(() => this.memberData()?.firstName ?? '');
  readonly lastName = linkedSignal(() => this.memberData()?.lastName ?? '');
  readonly longestFirstName = computed(() => longest(20, this.memberData()?.firstName));
  readonly longestLastName = computed(() => longest(20, this.memberData()?.lastName));
  readonly emailAddress = linkedSignal(() => this.memberData()?.emailAddress ?? '');

  /** The stored region. A member without one gets the country that the device is in. */
  private readonly selectedCountryId = computed(() => {
    const member = this.memberData();
    return member ? firstKnown(member.regionID, this.deviceCountry()?.id) : 0;
  });
  /** 0 while none is chosen. The device's country may be found when the member has already chosen. */
  readonly regionID = linkedSignal<number, number>({
    source: this.selectedCountryId,
    // What the member has not chosen follows the profile.
    computation: (known, last) => (last?.value === last?.source ? known : firstKnown(last?.value, known)),
  });
  /** The region that was chosen last: the number stays one of that country. */
  readonly country = linkedSignal<Country | undefined, Country | undefined>({
    source: () => this.countryOf(this.regionID()),
    computation: (chosen, last) => chosen ?? last?.value,
  });
  private readonly storedCountry = computed(() => this.countryOf(this.memberData()?.regionID) ?? this.country());

  private readonly storedPhone = computed(() => {
    const { phone = '' } = this.memberData() ?? {};
    const country = this.storedCountry();
    return phone && country ? storedNumber(phone, country) : phone;
  });
  private readonly storedNumber = computed(() => numberIn(this.storedCountry(), this.storedPhone()));
  /** Keeps what the member is typing when the countries, or the library that checks numbers, are loaded only then. */
  readonly phoneNum = linkedSignal<{ member?: MemberModel; phone: string }, string>({
    source: () => ({ member: this.memberData(), phone: this.storedPhone() }),
    computation: ({ member, phone }, last) =>
      last && last.source.member === member && last.value !== last.source.phone ? last.value : phone,
  });

  readonly email = new VerifiedValue(
    () => this.emailAddress().trim().toLowerCase(),
    () => (this.memberData()?.emailAddress ?? '').toLowerCase(),
    () => validateEmail(this.emailAddress().trim()),
  );
  /** As it is dialled within the country; undefined while it is no number of that country. */
  readonly nationalNumber = computed(() => national(this.phoneNum(), this.country()));
  /** Who moves to another country may have no number there yet. */
  readonly isNumberGivenUp = computed(() => !this.phoneNum() && !!this.storedPhone() && this.changeRegion());
  readonly phone = new VerifiedValue(
    () => (this.isNumberGivenUp() ? this.storedNumber() : numberIn(this.country(), this.phoneNum())),
    () => this.storedNumber(),
    // Without the countries nobody can tell yet.
    () => !this.countryList().length || !!this.nationalNumber(),
  );

  readonly isNumberNew = computed(() => this.phone.standing() !== 'unchanged' || this.isNumberGivenUp());

  /** Stored names may be shorter than new ones. */
  readonly namesAreTooShort = computed(() => {
    const { firstName, lastName } = this.memberData() ?? {};
    const isTooShort = (name: string, stored?: string) => name !== stored && name.trim().length < 3;
    return isTooShort(this.firstName(), firstName) || isTooShort(this.lastName(), lastName);
  });
  readonly canBeSaved = computed(() => !!this.memberData() && this.email.canBeSaved() && this.phone.canBeSaved());
  readonly changeRegion = computed(() => this.regionID() !== this.selectedCountryId());

  /** A number belongs to its country: another region asks for another number. */
  selectCountry(id: number): void {
    const former = this.country();
    this.regionID.set(id);
    const { regionID } = this.memberData() ?? {};
    if (regionID && this.country() !== former) this.phoneNum.set(id === regionID ? this.storedPhone() : '');
  }

  /** The profile as the member sees it. */
  edited(): MemberModel {
    return { ...this.memberData(), ...this.changes() };
  }

  /** What the member has changed in it. */
  changes(): MemberModel {
    const { firstName, lastName, emailAddress, regionID } = this.memberData() ?? {};
    return {
      ...(this.firstName() !== firstName && { firstName: this.firstName().trim() }),
      ...(this.lastName() !== lastName && { lastName: this.lastName().trim() }),
      ...(this.emailAddress() !== emailAddress && { emailAddress: this.emailAddress().trim() }),
      ...((this.isNumberNew() || this.phone.isAnotherProven()) && { phone: this.nationalNumber() ?? this.phoneNum() }),
      ...(this.regionID() !== regionID && { regionID: this.regionID() }),
    };
  }

  private countryOf(regionID: number | undefined): Country | undefined {
    return this.countryList().find(({ id }) => id === regionID);
  }
}

function firstKnown(...regionIDs: (number | undefined)[]): number {
  return regionIDs.find((id) => !!id) ?? 0;
}

function national(typed: string, country: Country | undefined): string | undefined {
  return country && nationalNumber(typed, country);
}

/** The same digits are another number in another country. */
function numberIn(country: Country | undefined, typed: string): string {
  return typed && `${country?.country_code ?? ''} ${national(typed, country) ?? typed}`;
}
