import { effect, inject, Service } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { Route, RouterStateSnapshot, TitleStrategy } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';

/** Shows the title of each route in the app bar, also after a step back, and gives it to the window. */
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
    const title = this.buildTitle(snapshot);
    // A page that names what it shows does so when it comes in. From one channel to another, the title would blink until then.
    if (title !== undefined || route !== this.shown) GlobalConstants.selectedRouteTitle = title ?? '';
    this.shown = route;
  }
}
