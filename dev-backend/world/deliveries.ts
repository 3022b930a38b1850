import type { Channel } from './channels.ts';
import { PAKISTAN } from './countries.ts';

/** What a store asks for a delivery into a city. */
export function deliveryCharge({ countryID, cityID }: Channel, memberCityID: number): number {
  const [sameCity, elsewhere] = deliveryCharges(countryID);
  return cityID === memberCityID ? sameCity : elsewhere;
}

export function deliveryCharges(countryID: number): [sameCity: number, elsewhere: number] {
  return countryID === PAKISTAN ? [150, 280] : [5, 12];
}
