import { inject, Injectable, linkedSignal, signal } from '@angular/core';
import { EMPTY, filter, Observable, of, switchMap, tap } from 'rxjs';

import { Country } from '../../../models/country.model';
import { MemberModel } from '../../../models/member.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { DeviceCountry } from '../../../services/device-country';

/** The phone number that the member verifies, and its country. */
@Injectable()
export class PhoneToVerify {
  private readonly api = inject(ApiService);
  private readonly deviceCountry = inject(DeviceCountry);
  private readonly memberInfo = inject(AuthenticationService).currentUserValue?.memberInfo;
  private readonly memberID = this.memberInfo?.id ?? 0;

  readonly countryList = signal<Country[]>([]);
  /** 0 while none is chosen. */
  readonly selectedCountryId = signal(this.memberInfo?.regionID ?? 0);
  /** The one chosen last. */
  readonly country = linkedSignal<Country | undefined, Pick<Country, 'calling_code' | 'country_code'>>({
    source: () => this.countryList().find(({ id }) => id === this.selectedCountryId()),
    computation: (chosen, last) => chosen ?? last?.value ?? { calling_code: '+0', country_code: 'PK' },
  });
  /** The national number: a text from the profile or the opener, a number when it is typed. */
  readonly phoneNumber = signal<string | number>('');

  private memberData: MemberModel = {};

  /** Fills in what is known of the member. What the member has chosen or typed meanwhile stays. */
  GetCountry(given: { phone?: string | undefined; country_code?: string | undefined }): void {
    this.phoneNumber.set(given.phone ?? '');
    this.api
      .getCountries()
      .pipe(
        filter(({ status }) => status === 'success'),
        tap(({ data }) => this.countryList.set(data)),
        switchMap(({ data }) => this.ownCountry(data, given.country_code)),
        tap(({ id }) => this.selectedCountryId.update((chosen) => chosen || id)),
        switchMap(() => (given.phone ? EMPTY : this.api.GetMemberProfile(this.memberID))),
      )
      .subscribe({
        next: ({ status, data }) => {
          if (status !== 'success') return;
          this.memberData = data;
          this.phoneNumber.update((typed) => typed || (data.phone ?? ''));
        },
        error: (failure: unknown) => console.error(failure),
      });
  }

  /** Stores number and country, unless the number belongs to somebody else. */
  save(): Observable<Reply> {
    return this.api.CheckingPhone(this.phoneNumber(), this.memberID).pipe(
      switchMap((reply) =>
        reply.status === 'success'
          ? this.api.UpdateMemberVerificationDetail({
              ...this.memberData,
              id: this.memberID,
              phone: String(this.phoneNumber()),
              regionID: this.selectedCountryId(),
            })
          : of(reply),
      ),
    );
  }

  private ownCountry(countries: Country[], givenCode: string | undefined): Observable<Country> {
    const stored = this.memberInfo?.regionID;
    const known = countries.find(({ id, country_code }) => (stored ? id === stored : country_code === givenCode));
    return (stored || known ? of(known) : this.deviceCountry.among(countries)).pipe(filter((country) => !!country));
  }
}
