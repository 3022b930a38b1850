/*
 * Works out what the stores behind a list of products charge for delivery into the member's city,
 * as a total and one row per store.
 */
import type { DeliveryCharges } from '../../src/app/models/shipping.model.ts';
import { channelOf, stores } from './channels.ts';
import { PAKISTAN } from './countries.ts';
import { findProduct } from './products.ts';

/** This store delivers for nothing. */
const withoutCharge = channelOf('grocery-store');

/** The charges for a delivery of these products into a city. */
export function deliveriesTo(memberCityID: number, productIDs: readonly (number | string)[]): DeliveryCharges {
  const storeIDs = productIDs.map((id) => findProduct(id)?.communityID);
  // Goes through the stores, not the products, so several products of one store are charged once.
  // Two stores in Pakistan, one of them in the member's city, make 150 + 280 = 430.
  const charges = stores
    .filter((store) => storeIDs.includes(store.record.id) && store !== withoutCharge)
    .map(({ record, countryID, cityID }) => {
      const [sameCity, elsewhere] = deliveryCharges(countryID);
      return { store_id: record.id, charges: cityID === memberCityID ? sameCity : elsewhere };
    });
  return [charges.reduce((sum, row) => sum + row.charges, 0), charges];
}

export function deliveryCharges(countryID: number): [sameCity: number, elsewhere: number] {
  return countryID === PAKISTAN ? [150, 280] : [5, 12];
}
