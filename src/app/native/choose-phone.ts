import { BrowserPhone } from './browser-phone';
import { Phone } from './phone';

export async function choosePhone(): Promise<Phone> {
  return Promise.resolve(new BrowserPhone());
}
