import { computed, inject, Injectable, linkedSignal, signal } from '@angular/core';
import { EMPTY, filter, Observable, of, switchMap, tap } from 'rxjs';

import { unlessRefused } from '../../../helpers/accepted';
import { storedNumber } from '../../../helpers/forms/phone-number';
import { Country } from '../../../models/country.model';
import { MemberModel } from '../../../models/member.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { DeviceCountry } from '../../../services/device-country';

/** What the opener of a dialog knows of the number. */
interface Given {
  phone?: string | undefined;
  country_code?: string | undefined;
}

/** The member's phone number and its country, for one dialog. */
@Injectable()
export class MemberPhone {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly deviceCountry = inject(DeviceCountry);

  readonly countryList = signal<Country[]>([]);
  /** 0 while none is chosen. */
  readonly selectedCountryId = signal(this.authentication.regionID);
  /** The one chosen last. */
  readonly country = linkedSignal<Country | undefined, Pick<Country, 'calling_code' | 'country_code'>>({
    source: () => this.countryOf(this.selectedCountryId()),
    computation: (chosen, last) => chosen ?? last?.value ?? { calling_code: '+0', country_code: 'PK' },
  });
  /** As it was typed, or as the profile or the opener has it. */
  readonly typedNumber = signal('');
  /** As it is dialled within its country. */
  readonly phoneNumber = computed(() => storedNumber(this.typedNumber(), this.country()));

  private memberData: MemberModel = {};
  private given: Given = {};

  start(given: Given = {}): void {
    this.given = given;
    this.typedNumber.set(given.phone ?? '');
    // A number belongs to its country, also when another one is stored.
    if (given.country_code) this.selectedCountryId.set(0);
    this.GetCountry();
  }

  /** Fills in what is known of the member. What the member has chosen or typed meanwhile stays. */
  GetCountry(): void {
    this.api
      .getCountries()
      .pipe(
        filter(({ status }) => status === 'success'),
        tap(({ data }) => this.countryList.set(data)),
        switchMap(({ data }) => this.ownCountry(data)),
        tap(({ id }) => this.selectedCountryId.update((chosen) => chosen || id)),
        switchMap(() => (this.given.phone ? EMPTY : this.api.GetMemberProfile(this.authentication.memberID))),
        filter(({ status }) => status === 'success'),
      )
      .subscribe({
        next: ({ data }) => {
          this.memberData = data;
          const callingCode = this.countryOf(data.regionID)?.calling_code ?? '';
          this.typedNumber.update((typed) => typed || (data.phone ?? '').replace(callingCode, ''));
        },
        error: (failure: unknown) => console.error(failure),
      });
  }

  /** Stores number and country, unless the number belongs to somebody else. */
  save(): Observable<Reply> {
    const id = this.authentication.memberID;
    return this.api.CheckingPhone(this.phoneNumber(), id).pipe(
      unlessRefused(),
      switchMap(() =>
        this.api.UpdateMemberVerificationDetail({
          ...this.memberData,
          id,
          phone: this.phoneNumber(),
          regionID: this.selectedCountryId(),
        }),
      ),
    );
  }

  private ownCountry(countries: Country[]): Observable<Country> {
    const { regionID: stored } = this.authentication;
    const given = this.given.country_code;
    const known = countries.find(({ id, country_code }) => (given ? country_code === given : id === stored));
    return (stored || known ? of(known) : this.deviceCountry.among(countries)).pipe(filter((country) => !!country));
  }

  private countryOf(regionID: number | undefined): Country | undefined {
    return this.countryList().find(({ id }) => id === regionID);
  }
}
