import { inject } from '@angular/core';
import { IonRouterOutlet } from '@ionic/angular';

import { onVisit } from './on-visit';

/** Turns off the swipe from the left edge that leads back, for pages on which a finger does something else. */
export function noSwipeBack(): void {
  const pages = inject(IonRouterOutlet);
  onVisit((visit) => {
    if (!pages.nativeEl.swipeGesture) return;
    pages.swipeGesture = false;
    visit.add(() => (pages.swipeGesture = true));
  });
}
