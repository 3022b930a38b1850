import { effect, inject, signal } from '@angular/core';
import { Router } from '@angular/router';

import { GlobalConstants } from '../../../environments/environment';
import { onVisit } from './on-visit';

/** Shows a title in the app bar while the page is in front, for screens whose title depends on what they show. */
export function showTitle(title: () => string | null | undefined): void {
  const router = inject(Router);
  const ownAddress = router.url;
  const isInFront = signal(false);
  onVisit((visit) => {
    isInFront.set(true);
    visit.add(() => isInFront.set(false));
  });
  effect(() => {
    // If the member goes on at once, the address is the next screen's already when this page appears.
    if (isInFront() && router.url === ownAddress) GlobalConstants.selectedRouteTitle = title() ?? '';
  });
}
