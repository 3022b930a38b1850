import { signal } from '@angular/core';
import type { CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';

import { Country } from '../../models/country.model';
import { latePart } from '../late-part';

type Codes = Pick<Country, 'calling_code' | 'country_code'>;

/** Stands for a country that is not known yet: nobody can tell what its numbers are. */
export const unknownCountry: Codes = { calling_code: '+0', country_code: 'PK' };

// The library weighs as much as all screens together, so it comes when the first number is judged. What is computed from
// a judgement follows by itself.
const parser = signal<typeof parsePhoneNumberFromString | undefined>(undefined);
let loading: Promise<void> | undefined;

/** Before a number is sent: resolves when it can be judged, or when nobody can tell. */
export function judgementReady(): Promise<void> {
  loading ??= latePart(() => import('libphonenumber-js')).then(
    (library) => parser.set(library.parsePhoneNumberFromString),
    // The next number tries again.
    () => void (loading = undefined),
  );
  return loading;
}

/**
 * The number as it is dialled within the country, digits only; undefined while it is no number of that country. Without
 * the library or a country nobody can tell: it stays as it was typed.
 */
export function nationalNumber(typed: string, country: Codes): string | undefined {
  if (!parser() || country === unknownCountry) {
    if (typed) void judgementReady();
    return typed || undefined;
  }
  const number = parse(country.calling_code + typed, country);
  return number && !number.startsWith(country.calling_code) ? number : undefined;
}

/** The same for a stored number, which may have its calling code in front, or be none at all. */
export function storedNumber(stored: string, country: Codes): string {
  return nationalNumber(stored, country) ?? parse(`+${stored.replace(/\D/g, '')}`, country) ?? stored;
}

/** Whether there is enough of the number to judge it. */
export function isReadable(typed: string, country: Codes): boolean {
  const { calling_code, country_code } = country;
  return !!typed && country !== unknownCountry && !!parser()?.(calling_code + typed, country_code as CountryCode);
}

function parse(international: string, { country_code }: Codes): string | undefined {
  const number = parser()?.(international, country_code as CountryCode);
  return number?.isValid() && number.country === country_code ? number.nationalNumber : undefined;
}
