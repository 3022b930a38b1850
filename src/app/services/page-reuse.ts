import { inject, Injector, Service } from '@angular/core';
import { ActivatedRouteSnapshot, NavigationBehaviorOptions, Router } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular';

/** For a navigation to the screen that is open: its page goes, and a new one begins. */
export const anew: NavigationBehaviorOptions = { onSameUrlNavigation: 'reload', replaceUrl: true };

/** A page stays while only the query changes, unless it is to open anew. */
@Service()
export class PageReuse extends IonicRouteStrategy {
  // The router itself asks for this one.
  private readonly injector = inject(Injector);

  override shouldReuseRoute(future: ActivatedRouteSnapshot, current: ActivatedRouteSnapshot): boolean {
    const opensAnew = this.injector.get(Router).currentNavigation()?.extras.onSameUrlNavigation === 'reload';
    return super.shouldReuseRoute(future, current) && !(future.routeConfig && opensAnew);
  }
}
