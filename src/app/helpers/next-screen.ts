import { inject } from '@angular/core';
import { Params, Router } from '@angular/router';
import { Subscription } from 'rxjs';

import { onVisit } from './on-visit';

/** Leads on when a request has been answered, unless the member has left the page meanwhile. */
export function nextScreen(): (path: string, queryParams?: Params) => Promise<void> {
  const router = inject(Router);
  let visit = new Subscription();
  onVisit((current) => (visit = current));
  return async (path, queryParams) => {
    if (!visit.closed) await router.navigate([path], { queryParams });
  };
}
