import { inject, Service } from '@angular/core';
import { catchError, map, Observable, of, switchMap } from 'rxjs';

import { environment } from '../../environments/environment';
import { DevicePlace } from '../helpers/forms/place-presets';
import { Country } from '../models/country.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';
import { OutsideHttp } from './outside-http';

/** Finds the country that the device's network address belongs to. */
@Service()
export class DeviceCountry {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly http = inject(OutsideHttp);

  /** Answers undefined when anything on the way fails: the member can always choose. */
  find(): Observable<Country | undefined> {
    return this.api.getCountries().pipe(
      switchMap(({ status, data }) => (status === 'success' ? this.among(data) : of(undefined))),
      catchError(() => of(undefined)),
    );
  }

  /** Finds the country in a list that the caller has already. */
  among(countries: Country[]): Observable<Country | undefined> {
    return this.place().pipe(
      map((place) => countries.find(({ country_code }) => country_code === place?.country_code2)),
    );
  }

  /** The place itself, or null when it can't be found. */
  place(): Observable<DevicePlace | null> {
    return this.serviceKey().pipe(
      switchMap((apiKey) =>
        apiKey
          ? this.http.get<DevicePlace | null>(`${environment.ipGeoLocationUrl}/ipgeo`, { params: { apiKey } })
          : of(null),
      ),
      catchError(() => of(null)),
    );
  }

  /** Visitors use the key in the settings. The back end gives its key only to members. */
  private serviceKey(): Observable<string | undefined> {
    if (!this.authentication.currentUserValue) return of(environment.ipGeoLocationKey);
    return this.api
      .GetIPGeoLocationKeys()
      .pipe(map(({ status, data }) => (status === 'success' ? data.apiKey : undefined)));
  }
}
