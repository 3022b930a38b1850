/*
 * Checks when two version codes count as different, including blanks around them and codes that
 * are not known.
 */
import { isOtherVersion } from './update-check';

// In the last row, `Number(' ')` is 0 and differs from 121, so only the test for a blank text
// keeps the answer false.
it.each([
  { installed: '120', published: '121 ', isOther: true, why: 'a newer one is published' },
  { installed: '121', published: ' 121 ', isOther: false, why: 'blanks do not count' },
  { installed: '122', published: '121', isOther: true, why: 'a newer one is installed' },
  { installed: '', published: '121', isOther: false, why: 'the phone does not know' },
  { installed: '121', published: ' ', isOther: false, why: 'nothing is published' },
])('compares installed "$installed" with published "$published": $why', ({ installed, published, isOther }) => {
  expect(isOtherVersion(installed, published)).toBe(isOther);
});
