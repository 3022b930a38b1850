/*
 * Feeds typed texts to readAmount and compares the result with a plain amount, or with undefined
 * where the text allows two readings or none. The rows cover both decimal marks, grouping by
 * thousands and lakhs, blanks, and digits of other scripts.
 */
import { readAmount } from './typed-number';

// In "1.500,50" the comma is the last mark and occurs once, so it splits off "50", and the units
// "1.500" pass as a group of three. "1.500" has only its point, which leaves three decimals and is
// refused. "0,500" ends the same way, since a lone comma counts as a thousands mark only after a
// first digit from 1 to 9.
it.each([
  { typed: '300', amount: '300', why: 'plain' },
  { typed: '12.50', amount: '12.50', why: 'the point is the decimal one' },
  { typed: '12,50', amount: '12.50', why: 'so is the comma in half of the world' },
  { typed: '12,5', amount: '12.5', why: 'one decimal' },
  { typed: '1,500', amount: '1500', why: 'the app itself writes thousands so' },
  { typed: '1,500.5', amount: '1500.5', why: 'both, the English way' },
  { typed: '1.500,50', amount: '1500.50', why: 'both, the German way' },
  { typed: '1.500.000', amount: '1500000', why: 'two points are for thousands' },
  { typed: '1,50,000', amount: '150000', why: 'a lakh and a half' },
  { typed: '1500,75', amount: '1500.75', why: 'thousands without a mark' },
  { typed: ' 1 500 ', amount: '1500', why: 'a blank for thousands, and some around' },
  { typed: '1\u202f500,50', amount: '1500.50', why: 'the narrow blank of French keyboards' },
  { typed: '٣٠٠', amount: '300', why: 'Arabic digits' },
  { typed: '١٬٥٠٠٫٥٠', amount: '1500.50', why: 'Arabic marks' },
  { typed: '۱۲٫۵۰', amount: '12.50', why: 'Persian digits' },
  { typed: '१,५००', amount: '1500', why: 'Devanagari digits' },
  { typed: '007', amount: '7', why: 'zeros in front' },
  { typed: '.5', amount: '0.5', why: 'none in front' },
  { typed: '5.', amount: '5', why: 'a point that nothing follows' },
  { typed: '0,500', amount: undefined, why: 'neither half a unit nor five hundred' },
  { typed: '1.500', amount: undefined, why: 'one and a half, or fifteen hundred' },
  { typed: '12,5000', amount: undefined, why: 'no mark that anybody sets so' },
  { typed: '1,2,5', amount: undefined, why: 'two commas, but no thousands' },
  { typed: '12 50', amount: undefined, why: 'two numbers' },
  { typed: '-5', amount: undefined, why: 'less than nothing' },
  { typed: '.', amount: undefined, why: 'no digit' },
  { typed: '', amount: undefined, why: 'nothing' },
])('reads "$typed" as $amount: $why', ({ typed, amount }) => {
  // Amounts are compared as text, so "12.50" has to keep its last zero and "12,5" must not gain
  // one.
  expect(readAmount(typed)).toBe(amount);
});
