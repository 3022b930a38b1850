import { CountryCode, parsePhoneNumberFromString } from 'libphonenumber-js';

import { Country } from '../models/country.model';

/** The number as it is dialled within the country, digits only; undefined while it is no number of that country. */
export function nationalNumber(
  typed: string,
  { calling_code, country_code }: Pick<Country, 'calling_code' | 'country_code'>,
): string | undefined {
  const number = parsePhoneNumberFromString(calling_code + typed, country_code as CountryCode);
  if (!number?.isValid() || number.country !== country_code) return undefined;
  return number.nationalNumber.startsWith(calling_code) ? undefined : number.nationalNumber;
}
