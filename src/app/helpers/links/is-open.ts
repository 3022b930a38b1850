import { pathOf } from '../pages/path-of';
import { getUrlParameter, Target } from './read-link';

/** Whether an address shows the very thing already. */
export function isOpen(address: string, { path, query }: Target): boolean {
  const ids = Object.entries(query).filter(([name]) => /id$/i.test(name));
  return (
    pathOf(address) === `/${path}` &&
    ids.every(([name, id]) => unpadded(getUrlParameter(address, name)) === unpadded(id))
  );
}

/** Messages name channels without the padding of Base64. */
const unpadded = (id: string) => id.replace(/=+$/, '');
