import { CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';

import { Country } from '../models/country.model';

type Codes = Pick<Country, 'calling_code' | 'country_code'>;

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
  return parsePhoneNumberFromString(calling_code + typed, country_code as CountryCode);
}
