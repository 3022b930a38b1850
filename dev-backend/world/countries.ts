import { type CountryCode, getCountries, getCountryCallingCode } from 'libphonenumber-js';

import type { Country } from '../../src/app/models/country.model.ts';

// Ids that the app itself names: rewards are offered in the one, the other stands for "no country found".
const settledIds: Partial<Record<CountryCode, number>> = { PK: 167, US: 233 };

const names = new Intl.DisplayNames('en', { type: 'region' });
const taken = new Set(Object.values(settledIds));
let lastId = 0;

function nextId(): number {
  do lastId++;
  while (taken.has(lastId));
  return lastId;
}

export const countries: Country[] = getCountries()
  .map((code) => ({ code, name: names.of(code) ?? code }))
  .sort((one, other) => one.name.localeCompare(other.name))
  .map(({ code, name }) => ({
    id: settledIds[code] ?? nextId(),
    name,
    country_code: code,
    calling_code: `+${getCountryCallingCode(code)}`,
  }));

const currencies: Record<string, string> = { PK: 'Rs.', US: '$', GB: '£', AE: 'AED', SA: 'SAR', IN: '₹', CA: 'CA$' };

export function currencyOf(countryID: number): string {
  const country = countries.find(({ id }) => id === countryID);
  return currencies[country?.country_code ?? ''] ?? '$';
}
