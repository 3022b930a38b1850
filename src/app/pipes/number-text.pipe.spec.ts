/*
 * Checks that numbers are rounded and grouped even when they come as text, while other text stays
 * as it is.
 */
import { NumberTextPipe } from './number-text.pipe';

it.each([
  { value: 1200.4, text: '1,200', why: 'a number' },
  { value: '1200.4', text: '1,200', why: 'a number in a text' },
  { value: '1,200/-', text: '1,200/-', why: 'typed in by hand' },
  { value: null, text: '', why: 'what is not known is not 0' },
])('writes $value as "$text": $why', ({ value, text }) => {
  expect(new NumberTextPipe().transform(value, '1.0-0')).toBe(text);
});
