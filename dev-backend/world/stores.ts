/*
 * Turns a short table of rows into the list of stores, and answers what can be asked about one:
 * who has this id, in which country a channel is, and what a delivery costs. The charge depends on
 * the store's country and on whether the member lives in its city.
 */
import { media } from './media.ts';

const PAKISTAN = 167;
const UNITED_STATES = 233;

type Row = [name: string, logo: string, countryID: number, cityID: number];

/**
 * The position gives the id: the first row becomes 20001, The Little Toy Box 20007. A row put in
 * between shifts all ids after it.
 */
const rows: Row[] = [
  ['Corner Sneakers', 'channels/fashion-store.jpg', PAKISTAN, 1],
  ['Volt Electronics', 'channels/electronics-store.jpg', PAKISTAN, 3],
  ['Gulab Beauty', 'channels/beauty-store.jpg', PAKISTAN, 1],
  ['Fresh Basket', 'channels/grocery-store.jpg', PAKISTAN, 2],
  ['Casa & Co.', 'channels/home-store.jpg', PAKISTAN, 3],
  ['Noor Jewellers', 'channels/jewellery-store.jpg', PAKISTAN, 1],
  ['The Little Toy Box', 'categories/toys.jpg', UNITED_STATES, 5],
  ['Page & Ink Booksellers of the Old Town', '', PAKISTAN, 1],
];

/** The last one has nothing to sell yet. */
export const stores = rows.map(([name, logo, countryID, cityID], at) => ({
  id: 20001 + at,
  name,
  logo: logo && media(logo),
  countryID,
  cityID,
}));
export type Store = (typeof stores)[number];

/**
 * The text '20003' finds the same store as the number. Text that is no number becomes NaN, which
 * equals no id.
 */
export function findStore(id: number | string): Store | undefined {
  return stores.find((store) => store.id === Number(id));
}

/** Communities are at home in Pakistan. */
export function countryOfChannel(channelID: number | string): number {
  return findStore(channelID)?.countryID ?? PAKISTAN;
}

/** What a store asks for a delivery into a city. */
export function deliveryCharge({ countryID, cityID }: Store, memberCityID: number): number {
  // Volt Electronics asks 150 from a member in its city 3, and 280 from one in city 1.
  const [sameCity, elsewhere] = deliveryCharges(countryID);
  return cityID === memberCityID ? sameCity : elsewhere;
}

export function deliveryCharges(countryID: number): [sameCity: number, elsewhere: number] {
  return countryID === PAKISTAN ? [150, 280] : [5, 12];
}
