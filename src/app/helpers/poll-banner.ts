import { LumavoAdsModel } from '../models/advert.model';
import { parseJson } from './parse-json';

const KEPT = 'pollingLumavoads';
const POLL = 50;

/** The banner that leads to the poll. */
export function pollIn(banners: readonly LumavoAdsModel[]): LumavoAdsModel | undefined {
  return banners.find(({ id }) => id === POLL);
}

/** The home screen keeps it for the page of the channel that holds the poll. */
export function keepPoll(banners: readonly LumavoAdsModel[]): void {
  localStorage.setItem(KEPT, JSON.stringify(pollIn(banners) ?? null));
}

export function keptPoll(): LumavoAdsModel | undefined {
  const banner = parseJson(localStorage.getItem(KEPT)) as LumavoAdsModel | undefined;
  return banner && pollIn([banner]);
}
