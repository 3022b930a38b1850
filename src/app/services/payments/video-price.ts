import { computed, inject, signal } from '@angular/core';

import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';
import { loadedValue } from '../lists/loaded-value';

/** What a payment for a video takes of its price: as the screen or the link that leads to the payment has it, until a refusal asks the back end. */
export function videoPrice(known: () => number | string, identifier: () => string) {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const refusals = signal(0);
  const latest = loadedValue(
    () => refusals() || undefined,
    () => api.GetVideosByIdentifierID(identifier(), authentication.memberID),
  );
  return {
    amount: computed(() => String(latest()?.price ?? known())),
    sources: [latest],
    refused: () => refusals.update((count) => count + 1),
  };
}
