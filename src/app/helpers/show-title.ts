import { effect, signal } from '@angular/core';

import { GlobalConstants } from '../../environments/environment';
import { onVisit } from './on-visit';

/** For screens that name what they show: the title in the app bar while the page is in front. */
export function showTitle(title: () => string | null | undefined): void {
  const isInFront = signal(false);
  onVisit((visit) => {
    isInFront.set(true);
    visit.add(() => isInFront.set(false));
  });
  effect(() => {
    if (isInFront()) GlobalConstants.selectedRouteTitle = title() ?? '';
  });
}
