import { signal } from '@angular/core';
import type { CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';

import { Country } from '../../models/country.model';
import { latePart } from '../late-part';

type Codes = Pick<Country, 'calling_code' | 'country_code'>;

/** Stands for a country that is not known yet: nobody can tell what its numbers are. */
export const unknownCountry: Codes = { calling_code: '+0', country_code: 'PK' };

// The library is as large as all screens together, so it is loaded when the first number is checked. It is kept in a signal: what
// was computed without it is then computed again.
const parser = signal<typeof parsePhoneNumberFromString | undefined>(undefined);
let loading: Promise<void> | undefined;

/** Wait for this before a number is sent. It resolves when the library is there, or could not be loaded. */
export function judgementReady(): Promise<void> {
  loading ??= latePart(() => import('libphonenumber-js')).then(
    (library) => parser.set(library.parsePhoneNumberFromString),
    // The next number tries to load it again.
    () => void (loading = undefined),
  );
  return loading;
}

/**
 * The number as it is dialled within the country, digits only, or undefined if it is no number of that country. As long as the
 * library or the country is missing, the number stays as it was typed.
 */
export function nationalNumber(typed: string, country: Codes): string | undefined {
  if (!parser() || country === unknownCountry) {
    if (typed) void judgementReady();
    return typed || undefined;
  }
  const number = parse(country.calling_code + typed, country);
  return number && !number.startsWith(country.calling_code) ? number : undefined;
}

/** Does the same for a stored number. That may begin with its calling code, and stays as it is if it is no valid number. */
export function storedNumber(stored: string, country: Codes): string {
  return nationalNumber(stored, country) ?? parse(`+${stored.replace(/\D/g, '')}`, country) ?? stored;
}

/** Whether enough digits are typed to check the number. */
export function isReadable(typed: string, country: Codes): boolean {
  const { calling_code, country_code } = country;
  return !!typed && country !== unknownCountry && !!parser()?.(calling_code + typed, country_code as CountryCode);
}

function parse(international: string, { country_code }: Codes): string | undefined {
  const number = parser()?.(international, country_code as CountryCode);
  return number?.isValid() && number.country === country_code ? number.nationalNumber : undefined;
}
