import { effect, inject, Service } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { RouterStateSnapshot, TitleStrategy } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';

/** Shows the title of each route in the app bar, also after a step back, and gives it to the window. */
@Service()
export class AppBarTitle extends TitleStrategy {
  constructor() {
    super();
    const window = inject(Title);
    effect(() => window.setTitle([GlobalConstants.selectedRouteTitle, 'Lumavo'].filter(Boolean).join(' · ')));
  }

  override updateTitle(snapshot: RouterStateSnapshot): void {
    GlobalConstants.selectedRouteTitle = this.buildTitle(snapshot) ?? '';
  }
}
