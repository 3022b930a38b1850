import { Capacitor } from '@capacitor/core';

import { environment } from '../../environments/environment';
import { BrowserPhone } from './browser-phone';
import { Phone } from './phone';

export async function choosePhone(): Promise<Phone> {
  if (Capacitor.isNativePlatform()) {
    const { CapacitorPhone } = await import('./capacitor-phone');
    return new CapacitorPhone();
  }
  if (!environment.production) {
    const { phone, panel } = developersChoice();
    if (phone === 'android' || phone === 'ios') {
      const { simulatePhone } = await import('./simulated-phone');
      return simulatePhone(phone, panel !== 'off');
    }
  }
  return new BrowserPhone();
}

/**
 * Reads `?phone=android`, `ios` or `none` and `?panel=on` or `off`. The choice is kept in the session storage, since signing in
 * empties the local storage. It is removed from the address, since some screens compare the whole address.
 */
function developersChoice(): { phone: string | null; panel: string | null } {
  const address = new URL(location.href);
  for (const name of ['phone', 'panel']) {
    const choice = address.searchParams.get(name);
    if (choice === null) continue;
    sessionStorage.setItem(`simulated-${name}`, choice);
    address.searchParams.delete(name);
    history.replaceState(history.state, '', address);
  }
  return { phone: sessionStorage.getItem('simulated-phone'), panel: sessionStorage.getItem('simulated-panel') };
}
