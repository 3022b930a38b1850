/*
 * Serves general lookups: countries, states, cities and currencies, the release of the app, QR
 * codes and link answers. Ids in the path are text, so they become numbers before they are
 * compared with the tables.
 */
import { toDataURL } from 'qrcode';

import { openOperation, operation, success } from '../operation.ts';
import { countryOfChannel } from '../world/channels.ts';
import { cities, countries, currencyOf, states } from '../world/countries.ts';
import { release } from '../world/release.ts';

/**
 * Three lookups share this shape, whichever kind of id leads to the country.
 */
const withCurrency = (id: number) => ({ id, currency: currencyOf(id) });

/** The keys of a public link have other names in the app. */
function screenOf(link: string): string {
  // Just the first key after the question mark is renamed, and an unknown key stays as it is. So
  // `?e=12&v=3` becomes `?_postId=12&v=3`.
  const names: Partial<Record<string, string>> = { e: '_postId', i: '_postId', v: '_contentID' };
  return link.replace(/(?<=\?)\w+/, (key) => names[key] ?? key);
}

/**
 * The lookup by region answers with a list, which is empty for region 0 or text that is no number.
 * The lookups by channel and community answer with one object.
 */
export const common = [
  openOperation('GET Common/GetCountries', () => success(countries)),
  operation('GET Common/GetStates/:countryID', ({ params }) =>
    success(states.filter(({ country_id }) => country_id === Number(params.countryID))),
  ),
  operation('GET Common/GetCities/:stateID', ({ params }) =>
    success(cities.filter(({ state_id }) => state_id === Number(params.stateID))),
  ),
  openOperation('GET Common/GetCountryByChannelID/:channelID', ({ params }) =>
    success(withCurrency(countryOfChannel(params.channelID))),
  ),
  openOperation('GET Common/GetCountryByCommunityID/:channelID', ({ params }) =>
    success(withCurrency(countryOfChannel(params.channelID))),
  ),
  openOperation('GET Common/GetCountryByRegionID/:regionID', ({ params }) =>
    success(Number(params.regionID) ? [withCurrency(Number(params.regionID))] : []),
  ),
  openOperation('GET Common/GetUpdateAppDetail', () => success(release.detail)),
  openOperation('GET Common/GetAppVersion', () => success(` ${release.version} `)),
  openOperation('GET Common/GetLumavoQRCode/:url', async ({ params }) => success(await toDataURL(params.url))),
  // There is no service for short links here, so the answer is the address itself.
  openOperation('POST Common/CreateShortLink', ({ body }: { body: { dynamicLinkInfo: { link: string } } }) =>
    success(JSON.stringify({ shortLink: screenOf(body.dynamicLinkInfo.link) })),
  ),
];
