import { inject } from '@angular/core';
import { Params, Router } from '@angular/router';
import { Subscription } from 'rxjs';

import { onVisit } from './on-visit';

/** Tells, when an answer has come, whether the member is still on the page: `if (this.isHere()) …`. */
export function stillHere(): () => boolean {
  const router = inject(Router);
  let visit = new Subscription();
  let address = '';
  onVisit((current) => {
    visit = current;
    address = router.url;
  });
  // A page hears that it is left only once the next one is there.
  return () => !visit.closed && !router.currentNavigation() && router.url === address;
}

/** Leads on when a request has been answered, unless the member has left the page meanwhile. */
export function nextScreen(): (path: string, queryParams?: Params) => Promise<void> {
  const router = inject(Router);
  const isHere = stillHere();
  return async (path, queryParams) => {
    if (isHere()) await router.navigate([path], { queryParams });
  };
}
