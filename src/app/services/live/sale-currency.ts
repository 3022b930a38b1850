import { computed, inject, Signal } from '@angular/core';

import { AuthenticationService } from '../authentication.service';
import { loadedValue } from '../lists/loaded-value';

/** The currency of the store's country. Empty until it is known: amounts then stand alone. */
export function saleCurrency(storeID: () => number): Signal<string> {
  const authentication = inject(AuthenticationService);
  const country = loadedValue(
    () => storeID() || undefined,
    (id) => authentication.GetCountryByCommunityID(id),
  );
  return computed(() => country()?.currency ?? '');
}
