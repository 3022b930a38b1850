import { City, Country, State } from '../../models/country.model';
import { bare, path, RestClient } from '../rest-client';

export const placeOperations = (client: RestClient) => ({
  getCountries: () => client.get<Country[]>(path`Common/GetCountries`, bare),
  getOrgCountries: () => client.get<Country[]>(path`Common/GetCountries`, bare),
  getOrgStates: (countryID: number) => client.get<State[]>(path`Common/GetStates/${countryID}`, bare),
  getOrgCities: (stateID: number) => client.get<City[]>(path`Common/GetCities/${stateID}`, bare),
});
