import type { DevicePlace } from '../../src/app/helpers/forms/place-presets.ts';
import { cities, countries, states } from './countries.ts';

const moved = new Map<string, string>();

/** Where the device is that asks with this key: in the first city of Pakistan unless a script has moved it. */
export function placeOf(apiKey: string): DevicePlace {
  const country_code2 = moved.get(apiKey) ?? 'PK';
  const country = countries.find(({ country_code }) => country_code === country_code2);
  const state = states.find(({ country_id }) => country_id === country?.id);
  const city = cities.find(({ state_id }) => state_id === state?.id);
  return { country_code2, ...(state && { state_prov: state.name }), ...(city && { city: city.name }) };
}

export function movePlace(accountID: number, countryCode: string): void {
  moved.set(`development-${accountID}`, countryCode);
}
