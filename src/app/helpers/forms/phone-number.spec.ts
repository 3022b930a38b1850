/**
 * Checks how typed and stored numbers are read for a country, with the real phone library. The
 * functions are imported only in `beforeAll`, from a fresh module, so that the time before the
 * library is there can be tested as well. The tables below rely on that setup having loaded it.
 */
let nationalNumber: typeof import('./phone-number').nationalNumber;
let storedNumber: typeof import('./phone-number').storedNumber;

const pakistan = { calling_code: '+92', country_code: 'PK' };
const ivoryCoast = { calling_code: '+225', country_code: 'CI' };

beforeAll(async () => {
  // The library is loaded once for each module, and another test may have loaded it before.
  vi.resetModules();
  ({ nationalNumber, storedNumber } = await import('./phone-number'));
  // This call also starts the loading of the library. Without it, the next line would have nothing
  // to wait for, and the tables would get their numbers back as typed.
  expect(nationalNumber('300123', pakistan), 'nobody can judge it yet').toBe('300123');
  await vi.dynamicImportSettled();
});

const unitedStates = { calling_code: '+1', country_code: 'US' };

// The calling code is put in front before the number is parsed. "+1" and "6132345678" make a
// number of another country, so comparing the country refuses it although the code fits.
it.each([
  { typed: '3001234567', country: pakistan, national: '3001234567', why: 'complete' },
  { typed: '03001234567', country: pakistan, national: '3001234567', why: 'without the zero for calls at home' },
  { typed: '0707123456', country: ivoryCoast, national: '0707123456', why: 'the zero belongs to the number' },
  { typed: '300123', country: pakistan, national: undefined, why: 'too short' },
  { typed: '923001234567', country: pakistan, national: undefined, why: 'the calling code typed again' },
  { typed: '6132345678', country: unitedStates, national: undefined, why: 'a neighbour with the same calling code' },
  { typed: '', country: pakistan, national: undefined, why: 'nothing typed' },
])('reads "$typed" as $national: $why', ({ typed, country, national }) => {
  expect(nationalNumber(typed, country)).toBe(national);
});

// "923001234567" is first tried with "+92" in front, which gives no valid number, and then with
// "+" alone, which gives "3001234567". "12345" fails both ways and comes back unchanged.
it.each([
  { stored: '923001234567', national: '3001234567', why: 'with its calling code' },
  { stored: '+92 300 1234567', national: '3001234567', why: 'as it is written in letters' },
  { stored: '3001234567', national: '3001234567', why: 'as it is stored today' },
  { stored: '12345', national: '12345', why: 'no number at all' },
])('shows a number stored as "$stored" as $national: $why', ({ stored, national }) => {
  expect(storedNumber(stored, pakistan)).toBe(national);
});
