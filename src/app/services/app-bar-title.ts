import { effect, inject, Service } from '@angular/core';
import { Title } from '@angular/platform-browser';
import { RouterStateSnapshot, TitleStrategy } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';

/** Shows the title of each route in the app bar, also on coming back. The window is called the same. */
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
