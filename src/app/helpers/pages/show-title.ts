import { effect, inject, signal } from '@angular/core';
import { Router } from '@angular/router';

import { GlobalConstants } from '../../../environments/environment';
import { onVisit } from './on-visit';

/** For screens that name what they show: the title in the app bar while the page is in front. */
export function showTitle(title: () => string | null | undefined): void {
  const router = inject(Router);
  const ownAddress = router.url;
  const isInFront = signal(false);
  onVisit((visit) => {
    isInFront.set(true);
    visit.add(() => isInFront.set(false));
  });
  effect(() => {
    // Who goes on at once is at the next screen before this one has come in.
    if (isInFront() && router.url === ownAddress) GlobalConstants.selectedRouteTitle = title() ?? '';
  });
}
