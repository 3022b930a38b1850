import { signal } from '@angular/core';
import type { CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';

import { Country } from '../models/country.model';

type Codes = Pick<Country, 'calling_code' | 'country_code'>;

// The library weighs as much as all screens together, so the first one does not wait for it. Until it is there no number
// can be judged; what is computed from a judgement follows by itself.
const parser = signal<typeof parsePhoneNumberFromString | undefined>(undefined);
void import('libphonenumber-js').then((library) => parser.set(library.parsePhoneNumberFromString));

/** The number as it is dialled within the country, digits only; undefined while it is no number of that country. */
export function nationalNumber(typed: string, country: Codes): string | undefined {
  const number = parse(typed, country);
  if (!number?.isValid() || number.country !== country.country_code) return undefined;
  return number.nationalNumber.startsWith(country.calling_code) ? undefined : number.nationalNumber;
}

/** Whether there is enough of the number to judge it. */
export function isReadable(typed: string, country: Codes): boolean {
  return !!typed && !!parse(typed, country);
}

function parse(typed: string, { calling_code, country_code }: Codes) {
  return parser()?.(calling_code + typed, country_code as CountryCode);
}
