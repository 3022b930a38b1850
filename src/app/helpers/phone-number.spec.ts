/*
 * Checks which typed texts count as a number of the chosen country, and in what form they come
 * back.
 */
import { nationalNumber } from './phone-number';

// The parser comes by a dynamic import, and until then nationalNumber answers undefined to
// everything: the first two rows would fail, and the others would pass without testing anything.
beforeAll(() => vi.dynamicImportSettled());

const pakistan = { calling_code: '+92', country_code: 'PK' };
const unitedStates = { calling_code: '+1', country_code: 'US' };

it.each([
  { typed: '3001234567', country: pakistan, national: '3001234567', why: 'complete' },
  { typed: '03001234567', country: pakistan, national: '3001234567', why: 'without the zero for calls at home' },
  { typed: '300123', country: pakistan, national: undefined, why: 'too short' },
  { typed: '923001234567', country: pakistan, national: undefined, why: 'the calling code typed again' },
  { typed: '6132345678', country: unitedStates, national: undefined, why: 'a neighbour with the same calling code' },
  { typed: '', country: pakistan, national: undefined, why: 'nothing typed' },
])('reads "$typed" as $national: $why', ({ typed, country, national }) => {
  expect(nationalNumber(typed, country)).toBe(national);
});
