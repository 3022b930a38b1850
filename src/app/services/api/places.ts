import { City, Country, State } from '../../models/country.model';
import { bare, path, RestClient } from '../rest-client';

export const placeOperations = ({ authorised }: RestClient) => ({
  getCountries: () => authorised.get<Country[]>(path`Common/GetCountries`, bare),
  getOrgCountries: () => authorised.get<Country[]>(path`Common/GetCountries`, bare),
  getOrgStates: (countryID: number) => authorised.get<State[]>(path`Common/GetStates/${countryID}`, bare),
  getOrgCities: (stateID: number) => authorised.get<City[]>(path`Common/GetCities/${stateID}`, bare),
});
