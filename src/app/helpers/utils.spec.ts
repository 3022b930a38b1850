/*
 * Checks how flags, card numbers and e-mail addresses are read. Each is held against a fixed list
 * or pattern, and a near miss counts as no match.
 */
import { getBoolean, getCartType, validateEmail } from './utils';

// The comparison keeps types and capitals apart: the number 1 and the text '1' are both listed,
// while 'TRUE' and 2 are not.
it('takes only the agreed values for a set flag', () => {
  expect(['true', 1, 'on', 'yes', '1', true].every(getBoolean)).toBe(true);
  expect(['false', 0, 'TRUE', 'Yes', 2, undefined, null].some(getBoolean)).toBe(false);
});

// Only the first digits and the length decide; no check digit is worked out. The range from 2221
// to 2720 is put together from several patterns, so both ends and their neighbours are tried: 2720
// is an alternative of its own, and 2721 fits none.
it.each([
  { number: '4'.padEnd(13, '1'), brand: 'visa', why: 'the short form' },
  { number: '4'.padEnd(15, '1'), brand: 'Unknown Card', why: 'no visa has 15 digits' },
  { number: 4111111111111111, brand: 'visa', why: 'a number counts as its digits' },
  { number: '4111 1111 1111 1111', brand: 'Unknown Card', why: 'blanks are refused' },
  { number: '2220'.padEnd(16, '0'), brand: 'Unknown Card', why: 'just below the range' },
  { number: '2221'.padEnd(16, '0'), brand: 'mastercard', why: 'first of the range' },
  { number: '2720'.padEnd(16, '0'), brand: 'mastercard', why: 'last of the range' },
  { number: '2721'.padEnd(16, '0'), brand: 'Unknown Card', why: 'just above the range' },
  { number: '5500000000000004', brand: 'mastercard', why: 'the older range' },
  { number: '340000000000009', brand: 'americanexpress', why: '15 digits' },
  { number: '6011000000000004', brand: 'discover', why: 'by four digits' },
  { number: '6500000000000002', brand: 'discover', why: 'by two digits' },
  { number: '3530111333300000', brand: 'JCB', why: '16 digits' },
  { number: '180011113333000', brand: 'JCB', why: 'the form of 15 digits' },
])('calls $number $brand: $why', ({ number, brand }) => {
  expect(getCartType(number)).toBe(brand);
});

// The address must end in a dot and two to four small letters, so "store" is one letter too long.
// The pattern is tied to both ends of the text, which is why a blank in front is refused.
it.each([
  { address: 'Amina.Khan_1@mail.lumavo.example.pk', valid: true, why: 'several labels, capitals in front' },
  { address: 'amina@Lumavo.com', valid: false, why: 'capitals after the at sign' },
  { address: 'amina+shop@lumavo.com', valid: false, why: 'no plus' },
  { address: 'amina@lumavo.store', valid: false, why: 'five letters at the end' },
  { address: 'amina@lumavo', valid: false, why: 'no ending' },
  { address: ' amina@lumavo.com', valid: false, why: 'the whole text counts' },
])('finds $address valid: $valid, $why', ({ address, valid }) => {
  expect(validateEmail(address)).toBe(valid);
});
