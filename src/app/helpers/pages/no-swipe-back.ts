import { inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular';

import { onVisit } from './on-visit';

/** For pages on which a finger does something else: a swipe from the edge leads back only elsewhere. */
export function noSwipeBack(): void {
  const pages = inject(IonRouterOutlet);
  onVisit((visit) => {
    if (!pages.nativeEl.swipeGesture) return;
    pages.swipeGesture = false;
    visit.add(() => (pages.swipeGesture = true));
  });
}
