import { inject } from '@angular/core';
import { Params, Router } from '@angular/router';
import { Subscription } from 'rxjs';

import { onVisit } from './on-visit';

/** Answers a function that tells whether the member is still on the page, for use after a request: `if (this.isHere()) …`. */
export function stillHere(): () => boolean {
  const router = inject(Router);
  let visit = new Subscription();
  let address = '';
  onVisit((current) => {
    visit = current;
    address = router.url;
  });
  // The visit only ends when the next page is there. So a navigation that is under way counts as leaving, too.
  return () => !visit.closed && !router.currentNavigation() && router.url === address;
}

/** Opens the next screen after a request, unless the member has left the page meanwhile. */
export function nextScreen(): (path: string, queryParams?: Params) => Promise<void> {
  const router = inject(Router);
  const isHere = stillHere();
  return async (path, queryParams) => {
    if (isHere()) await router.navigate([path], { queryParams });
  };
}
