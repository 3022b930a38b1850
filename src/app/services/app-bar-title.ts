import { Service } from '@angular/core';
import { Route, RouterStateSnapshot, TitleStrategy } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';

/** Shows the title of each route in the app bar, also on coming back. */
@Service()
export class AppBarTitle extends TitleStrategy {
  private shown?: Route | null | undefined;

  override updateTitle(snapshot: RouterStateSnapshot): void {
    const route = snapshot.root.firstChild?.routeConfig;
    // When only the query changes the screen stays, and with it the name that it may have set.
    if (route !== this.shown) GlobalConstants.selectedRouteTitle = this.buildTitle(snapshot) ?? '';
    this.shown = route;
  }
}
