/*
 * Checks which country and state an address form starts with, from a full match down to the
 * fallbacks. The order of the rows in `states` matters, because the first match wins.
 */
import { Country } from '../../models/country.model';
import { countryOf, stateOf } from './place-presets';

const countries = [
  { id: 167, country_code: 'PK' },
  { id: 233, country_code: 'US' },
] as Country[];
/**
 * "Punjab Province" stands before "West Punjab", and both contain "punjab". "Sindh" is first, so
 * it is also the state that an unmatched district leads to.
 */
const states = ['Sindh', 'Punjab Province', 'West Punjab'].map((name, id) => ({ id, name, country_id: 167 }));

// Region 167 is passed each time. Country codes are compared with their case, unlike the names of
// states.
it.each([
  { place: { country_code2: 'US' }, id: 233, why: 'the device is there' },
  { place: { country_code2: 'us' }, id: 167, why: 'no country is spelt like that, so the member’s region counts' },
  { place: null, id: 167, why: 'the place is not known' },
])('begins with country $id: $why', ({ place, id }) => {
  expect(countryOf(place, countries, 167)?.id).toBe(id);
});

it.each([
  { place: { state_prov: 'punjab' }, state: 'Punjab Province', why: 'the first that contains the name' },
  { place: { state_prov: 'Balochistan' }, state: undefined, why: 'there is none, and no district' },
  { place: { state_prov: 'x', district: 'sindh' }, state: 'Sindh', why: 'the district says more' },
  { place: { state_prov: 'x', district: 'y' }, state: 'Sindh', why: 'a district lies in some state' },
  { place: {}, state: undefined, why: 'nothing is known' },
])('begins with state $state: $why', ({ place, state }) => {
  expect(stateOf(place, states)?.name).toBe(state);
});
