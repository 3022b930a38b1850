import { computed, DestroyRef, inject, Injectable, linkedSignal, signal } from '@angular/core';
import { EMPTY, filter, Observable, of, switchMap, tap } from 'rxjs';

import { accepted } from '../../../helpers/accepted';
import { storedNumber, unknownCountry } from '../../../helpers/forms/phone-number';
import { Country } from '../../../models/country.model';
import { MemberModel } from '../../../models/member.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { countryList } from '../../../services/country-list';
import { DeviceCountry } from '../../../services/device-country';
import { UnprovenPhone } from '../../../services/unproven-phone';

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
  private readonly destroyRef = inject(DestroyRef);
  private readonly deviceCountry = inject(DeviceCountry);
  private readonly unproven = inject(UnprovenPhone);

  readonly countries = countryList();
  /** 0 while none is chosen. */
  readonly selectedCountryId = signal(this.authentication.regionID);
  /** The country that was chosen last. */
  readonly country = linkedSignal<Country | undefined, Pick<Country, 'calling_code' | 'country_code'>>({
    source: () => this.countryOf(this.selectedCountryId()),
    computation: (chosen, last) => chosen ?? last?.value ?? unknownCountry,
  });
  /** The number as it was typed, or as the profile or the opener has it. */
  readonly typedNumber = signal('');
  /** The number as it is dialled within its country. */
  readonly phoneNumber = computed(() => storedNumber(this.typedNumber(), this.country()));

  private memberData: MemberModel = {};
  private given: Given = {};
  /** The request that may still decide whether the new number counts. */
  private pending = Promise.resolve();

  constructor() {
    this.destroyRef.onDestroy(() => {
      void this.pending.catch(() => undefined).then(() => this.takeBack());
    });
  }

  /** Fills in what is known of the member. What the member has chosen or typed meanwhile stays. */
  start(given: Given = {}): void {
    this.given = given;
    this.typedNumber.set(given.phone ?? '');
    // A number belongs to its country, also when another one is stored.
    if (given.country_code) this.selectedCountryId.set(0);
    this.countries.loaded
      .pipe(
        switchMap((countries) => this.ownCountry(countries)),
        tap(({ id }) => this.selectedCountryId.update((chosen) => chosen || id)),
        switchMap(() => (given.phone ? EMPTY : this.api.GetMemberProfile(this.authentication.memberID))),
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

  /** Stores number and country, unless the number belongs to somebody else. Without its code it will not count. */
  save(): Promise<void> {
    this.pending = this.store();
    return this.pending;
  }

  /** Waits for the answer to the code that the member has sent. */
  check(code: Promise<void>): void {
    this.pending = code;
  }

  /** Whether the number is one of another country than the member's. */
  get moves(): boolean {
    return this.unproven.moves(this.chosen());
  }

  /** The code has come back, and the member wants the number. */
  confirm(): void {
    this.unproven.confirm(this.chosen());
  }

  /** Gives the member the earlier number back, unless the new one was confirmed. */
  takeBack(): Promise<void> {
    return this.unproven.release(this);
  }

  private chosen() {
    return { phone: this.phoneNumber(), regionID: this.selectedCountryId() };
  }

  private async store(): Promise<void> {
    const id = this.authentication.memberID;
    await accepted(this.api.CheckingPhone(this.phoneNumber(), id));
    const chosen = this.chosen();
    await this.unproven.keepProven(this, chosen);
    // The dialog was closed meanwhile.
    if (this.destroyRef.destroyed) return;
    await accepted(this.api.UpdateMemberVerificationDetail({ ...this.memberData, id, ...chosen }));
  }

  private ownCountry(countries: Country[]): Observable<Country> {
    const { regionID: stored } = this.authentication;
    const given = this.given.country_code;
    const known = countries.find(({ id, country_code }) => (given ? country_code === given : id === stored));
    return (stored || known ? of(known) : this.deviceCountry.among(countries)).pipe(filter((country) => !!country));
  }

  private countryOf(regionID: number | undefined): Country | undefined {
    return this.countries.rows().find(({ id }) => id === regionID);
  }
}
