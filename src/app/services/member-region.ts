import { computed, effect, inject, Signal, untracked } from '@angular/core';

import { AuthenticationService } from './authentication.service';

/**
 * The member's country, for what is loaded for it: `loadedValue(memberRegion(), (regionID) => …)`. It is 0 until it is found
 * out, which may be when the first screen shows already; undefined once the member has signed out.
 */
export function memberRegion(): Signal<number | undefined> {
  const authentication = inject(AuthenticationService);
  return computed(() => (authentication.currentUserValue ? authentication.regionID : undefined));
}

/** Runs when the country has been found out, and when the member moves: lists that were loaded before are of another one. */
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
