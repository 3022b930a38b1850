/*
 * Checks which written website addresses `webAddress` turns into a link, and that a script or a
 * missing address gives an empty string instead.
 */
import { webAddress } from './web-address';

it.each([
  { written: 'http://facebook.com/lumavo', opened: 'http://facebook.com/lumavo', why: 'a whole address' },
  { written: ' facebook.com/lumavo', opened: 'https://facebook.com/lumavo', why: 'as browsers show it' },
  { written: 'javascript:alert(document.domain)', opened: '', why: 'a script' },
  { written: null, opened: '', why: 'missing' },
])('opens "$opened" for $written: $why', ({ written, opened }) => {
  expect(webAddress(written)).toBe(opened);
});
