import { openOperation, operation, success } from '../operation.ts';
import { countries, currencyOf } from '../world/countries.ts';
import { release } from '../world/release.ts';
import { countryOfChannel } from '../world/stores.ts';

const states = [
  { id: 1, name: 'Punjab', country_id: 167 },
  { id: 2, name: 'Sindh', country_id: 167 },
  { id: 3, name: 'California', country_id: 233 },
  { id: 4, name: 'New York', country_id: 233 },
];

const cities = [
  { id: 1, name: 'Lahore', state_id: 1 },
  { id: 2, name: 'Multan', state_id: 1 },
  { id: 3, name: 'Karachi', state_id: 2 },
  { id: 4, name: 'Los Angeles', state_id: 3 },
  { id: 5, name: 'New York', state_id: 4 },
];

const withCurrency = (id: number) => ({ id, currency: currencyOf(id) });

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
];
