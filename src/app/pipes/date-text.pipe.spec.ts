/*
 * Checks that a readable date is formatted, while other text stays and null becomes an empty text.
 */
import { dateText } from './date-text.pipe';

it.each([
  { moment: '2026-12-31T09:05', text: 'Dec 31, 2026', why: 'a date' },
  { moment: '31/12/2026', text: '31/12/2026', why: 'typed in by hand' },
  { moment: null, text: '', why: 'missing' },
])('writes $moment as "$text": $why', ({ moment, text }) => {
  expect(dateText(moment, 'mediumDate')).toBe(text);
});
