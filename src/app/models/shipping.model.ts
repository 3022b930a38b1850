export interface MemberShippingAddress {
  /** Absent for a new address. */
  id?: number;
  memberID: number;
  /** The name that the member has given to the address. */
  name: string;
  phone: string;
  addressLine1: string;
  addressLine2?: string;
  zipCode?: string;
  countryID: number;
  stateID: number;
  cityID: number;
  countryName?: string;
  stateName?: string;
  cityName?: string;
  /** Sent back with false to remove the address. */
  isActive: boolean;
}

export interface RegionDeliveryCharge {
  is_same_city: boolean;
  amount: number;
}

export interface StoreDeliveryCharge {
  store_id: number;
  charges: number;
}

/** The charges of all goods, then those of each store. */
export type DeliveryCharges = [total: number, stores: StoreDeliveryCharge[]];
