import { computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';

import { unlessRefused } from '../../helpers/accepted';
import { cityOf, countryOf, stateOf } from '../../helpers/forms/place-presets';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { DeviceCountry } from '../../services/device-country';
import { loadedList } from '../../services/lists/loaded-list';

/**
 * The country, state and city of an address, chosen one after the other. Until the member chooses, they are those where the
 * device is. Its place may be found late, but never replaces a choice.
 */
export class PlaceChoice {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);

  /** Where the device is; undefined while that is looked up. */
  private readonly device = toSignal(inject(DeviceCountry).place());
  /** Choosing a country forgets the chosen state and city, and choosing a state forgets the city. */
  private readonly chosen = signal<{ countryID?: number | undefined; stateID?: number | undefined; cityID?: number }>(
    {},
  );

  readonly countryList = loadedList(
    () => true,
    () => this.api.getOrgCountries().pipe(unlessRefused()),
  );
  readonly country = computed(() => {
    const { countryID } = this.chosen();
    const countries = this.countryList.rows();
    if (countryID !== undefined) return countries.find(({ id }) => id === countryID);
    const device = this.device();
    return device === undefined ? undefined : countryOf(device, countries, this.authentication.regionID);
  });

  readonly statesList = loadedList(
    () => this.country()?.id,
    (countryID) => this.api.getOrgStates(countryID).pipe(unlessRefused()),
  );
  readonly state = computed(() => {
    const { stateID } = this.chosen();
    const states = this.statesList.rows();
    return stateID === undefined ? stateOf(this.device() ?? null, states) : states.find(({ id }) => id === stateID);
  });

  readonly cityList = loadedList(
    () => this.state()?.id,
    (stateID) => this.api.getOrgCities(stateID).pipe(unlessRefused()),
  );
  readonly city = computed(() => {
    const { cityID } = this.chosen();
    const cities = this.cityList.rows();
    return cityID === undefined ? cityOf(this.device() ?? null, cities) : cities.find(({ id }) => id === cityID);
  });

  selectCountry(countryID: number): void {
    this.chosen.set({ countryID });
  }

  selectState(stateID: number): void {
    this.chosen.set({ countryID: this.country()?.id, stateID });
  }

  selectCity(cityID: number): void {
    this.chosen.set({ countryID: this.country()?.id, stateID: this.state()?.id, cityID });
  }
}
