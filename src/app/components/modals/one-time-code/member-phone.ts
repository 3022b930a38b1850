import { inject, Injectable, linkedSignal, signal } from '@angular/core';
import { EMPTY, filter, Observable, of, switchMap, tap } from 'rxjs';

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
  private readonly deviceCountry = inject(DeviceCountry);
  private readonly memberInfo = inject(AuthenticationService).currentUserValue?.memberInfo;
  private readonly memberID = this.memberInfo?.id ?? 0;

  readonly countryList = signal<Country[]>([]);
  /** 0 while none is chosen. */
  readonly selectedCountryId = signal(this.memberInfo?.regionID ?? 0);
  /** The one chosen last. */
  readonly country = linkedSignal<Country | undefined, Pick<Country, 'calling_code' | 'country_code'>>({
    source: () => this.countryOf(this.selectedCountryId()),
    computation: (chosen, last) => chosen ?? last?.value ?? { calling_code: '+0', country_code: 'PK' },
  });
  /** The national number: a text from the profile or the opener, a number when it is typed. */
  readonly phoneNumber = signal<string | number>('');

  private memberData: MemberModel = {};
  private given: Given = {};

  start(given: Given = {}): void {
    this.given = given;
    this.phoneNumber.set(given.phone ?? '');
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
        switchMap(() => (this.given.phone ? EMPTY : this.api.GetMemberProfile(this.memberID))),
        filter(({ status }) => status === 'success'),
      )
      .subscribe({
        next: ({ data }) => {
          this.memberData = data;
          const callingCode = this.countryOf(data.regionID)?.calling_code ?? '';
          this.phoneNumber.update((typed) => typed || (data.phone ?? '').replace(callingCode, ''));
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

  private ownCountry(countries: Country[]): Observable<Country> {
    const stored = this.memberInfo?.regionID;
    const known = countries.find(({ id, country_code }) =>
      stored ? id === stored : country_code === this.given.country_code,
    );
    return (stored || known ? of(known) : this.deviceCountry.among(countries)).pipe(filter((country) => !!country));
  }

  private countryOf(regionID: number | undefined): Country | undefined {
    return this.countryList().find(({ id }) => id === regionID);
  }
}
