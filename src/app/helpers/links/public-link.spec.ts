/*
 * Writes a link with each publicLink method and expects the path read back among the app's routes.
 */
import { routes } from '../../app.routes';
import { publicLink } from './public-link';
import { readPublicLink } from './read-link';

const screens = routes.map(({ path }) => path);

it.each(Object.keys(publicLink) as (keyof typeof publicLink)[])('has a screen for the public link "%s"', (name) => {
  // Destructuring or spreading the number 1 yields no fields, so the same call also suits writers
  // that take an object.
  const write = publicLink[name] as (...about: unknown[]) => string;
  expect(screens).toContain(readPublicLink(write(1, 1))?.path);
});
