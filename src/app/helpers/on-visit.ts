import { DestroyRef, ElementRef, inject } from '@angular/core';
import { Subscription } from 'rxjs';

/**
 * Runs `start` each time the page is entered, also when a page that covered it goes. What it adds to the visit (timers,
 * sockets, players, listeners) ends when the page is left, covered or destroyed:
 *
 *     onVisit((visit) => visit.add(interval(5000).subscribe(() => this.reportWatchTime())));
 */
export function onVisit(start: (visit: Subscription) => void): void {
  const page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  let visit = new Subscription();
  const end = () => visit.unsubscribe();
  page.addEventListener('ionViewWillEnter', () => {
    end();
    visit = new Subscription();
    start(visit);
  });
  page.addEventListener('ionViewWillLeave', end);
  inject(DestroyRef).onDestroy(end);
}
