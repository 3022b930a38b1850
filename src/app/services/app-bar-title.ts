import { effect, inject, Service } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { Route, RouterStateSnapshot, TitleStrategy } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';

/** Shows the title of each route in the app bar, also on coming back. The window is called the same. */
@Service()
export class AppBarTitle extends TitleStrategy {
  private shown?: Route | null | undefined;

  constructor() {
    super();
    const window = inject(Title);
    effect(() => window.setTitle([GlobalConstants.selectedRouteTitle, 'Lumavo'].filter(Boolean).join(' · ')));
  }

  override updateTitle(snapshot: RouterStateSnapshot): void {
    const route = snapshot.root.firstChild?.routeConfig;
    // When only the query changes the screen stays, and with it the name that it may have set.
    if (route !== this.shown) GlobalConstants.selectedRouteTitle = this.buildTitle(snapshot) ?? '';
    this.shown = route;
  }
}
