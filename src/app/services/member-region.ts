import { computed, effect, inject, Signal, untracked } from '@angular/core';

import { AuthenticationService } from './authentication.service';

/**
 * The member's country, for what depends on it: `loadedValue(memberRegion(), (regionID) => …)`. It is 0 until it is known, which
 * may be only after the first screen is shown, and undefined when nobody is signed in.
 */
export function memberRegion(): Signal<number | undefined> {
  const authentication = inject(AuthenticationService);
  return computed(() => (authentication.currentUserValue ? authentication.regionID : undefined));
}

/** Runs when the country becomes known or changes. Lists that were loaded before are then those of another country. */
export function whenRegionChanges(run: () => unknown): void {
  const region = memberRegion();
  let last = region();
  effect(() => {
    const current = region();
    if (!current || current === last) return;
    last = current;
    untracked(run);
  });
}
