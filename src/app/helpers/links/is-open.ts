import { pathOf } from '../pages/path-of';
import { getUrlParameter, Target } from './read-link';

/** Whether the address already shows the target: the same screen with the same ids. */
export function isOpen(address: string, { path, query }: Target): boolean {
  const ids = Object.entries(query).filter(([name]) => /id$/i.test(name));
  return (
    pathOf(address) === `/${path}` &&
    ids.every(([name, id]) => unpadded(getUrlParameter(address, name)) === unpadded(id))
  );
}

/** In messages, the ids of channels lack the "=" at the end of Base64. */
const unpadded = (id: string) => id.replace(/=+$/, '');
