import { City, Country, State } from '../../models/country.model';

/** Where the device's network address lies, as far as it is known. */
export interface DevicePlace {
  /** Two letters, as in ISO 3166. */
  readonly country_code2?: string;
  readonly state_prov?: string;
  readonly district?: string;
  readonly city?: string;
}

// These functions choose what an address form starts with. The place is null when it could not be found.

export function countryOf(place: DevicePlace | null, countries: readonly Country[], regionID: number) {
  return (
    countries.find(({ country_code }) => country_code === place?.country_code2) ??
    countries.find(({ id }) => id === regionID)
  );
}

/** If no state has the name of the place, but its district is known, the form starts with the first state. */
export function stateOf(place: DevicePlace | null, states: readonly State[]): State | undefined {
  return (
    named(place?.state_prov, states) ?? named(place?.district, states) ?? (place?.district ? states[0] : undefined)
  );
}

export function cityOf(place: DevicePlace | null, cities: readonly City[]): City | undefined {
  return named(place?.city, cities);
}

function named<Row extends { name: string }>(text: string | undefined, rows: readonly Row[]): Row | undefined {
  return text ? rows.find(({ name }) => name.toLowerCase().includes(text.toLowerCase())) : undefined;
}
