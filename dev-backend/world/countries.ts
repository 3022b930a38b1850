/*
 * Builds the list of countries from the phone number library and links a few states and cities to
 * it by id. Everything is made once at load, in an order that matters: the fixed ids are reserved
 * before the others are numbered, and the states need the finished countries.
 */
import { type CountryCode, getCountries, getCountryCallingCode } from 'libphonenumber-js';

import { PAKISTAN, UNITED_STATES } from '../../src/app/helpers/regions.ts';
import type { City, Country, State } from '../../src/app/models/country.model.ts';

export { PAKISTAN, UNITED_STATES };

// The app has rules for these two countries, so their ids are fixed.
const settledIds: Partial<Record<CountryCode, number>> = { PK: PAKISTAN, US: UNITED_STATES };

const names = new Intl.DisplayNames('en', { type: 'region' });
const taken = new Set(Object.values(settledIds));
let lastId = 0;

function nextId(): number {
  // Counts on at least once and then past the reserved ids: if 2 is taken, 1 is followed by 3.
  do lastId++;
  while (taken.has(lastId));
  return lastId;
}

/**
 * Sorting comes before numbering, so the free ids follow the English names. They can shift if the
 * library's list or the names change, so look a country up by its code instead of writing down its
 * id.
 */
export const countries: Country[] = getCountries()
  .map((code) => ({ code, name: names.of(code) ?? code }))
  .sort((one, other) => one.name.localeCompare(other.name))
  .map(({ code, name }) => ({
    id: settledIds[code] ?? nextId(),
    name,
    country_code: code,
    calling_code: `+${getCountryCallingCode(code)}`,
  }));

/** A country without any payment service. */
export const UNITED_KINGDOM = countries.find(({ country_code }) => country_code === 'GB')?.id ?? 0;

export const states: State[] = [
  { id: 1, name: 'Punjab', country_id: PAKISTAN },
  { id: 2, name: 'Sindh', country_id: PAKISTAN },
  { id: 3, name: 'California', country_id: UNITED_STATES },
  { id: 4, name: 'New York', country_id: UNITED_STATES },
  { id: 5, name: 'England', country_id: UNITED_KINGDOM },
];

export const cities: City[] = [
  { id: 1, name: 'Lahore', state_id: 1 },
  { id: 2, name: 'Multan', state_id: 1 },
  { id: 3, name: 'Karachi', state_id: 2 },
  { id: 4, name: 'Los Angeles', state_id: 3 },
  { id: 5, name: 'New York', state_id: 4 },
  { id: 6, name: 'London', state_id: 5 },
];

/** The names of a city, its state and its country. */
export function whereIs(cityID: number) {
  const city = cities.find(({ id }) => id === cityID);
  const state = states.find(({ id }) => id === city?.state_id);
  const country = countries.find(({ id }) => id === state?.country_id);
  // Follows the links upwards: city 3 leads to state 2, Sindh, and from there to Pakistan. If a
  // link is missing, the lookups after it find nothing either, and the result has empty names and
  // zeros instead of an error.
  return {
    cityID,
    cityName: city?.name ?? '',
    stateID: state?.id ?? 0,
    stateName: state?.name ?? '',
    countryID: country?.id ?? 0,
    countryName: country?.name ?? '',
  };
}

const currencies: Record<string, string> = { PK: 'Rs.', US: '$', GB: '£', AE: 'AED', SA: 'SAR', IN: '₹', CA: 'CA$' };

export function currencyOf(countryID: number): string {
  const country = countries.find(({ id }) => id === countryID);
  // A country without an entry, or an unknown id, gets the dollar sign.
  return currencies[country?.country_code ?? ''] ?? '$';
}
