import { Service } from '@angular/core';
import { RouterStateSnapshot, TitleStrategy } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';

/** Shows the title of each route in the app bar, also on coming back. */
@Service()
export class AppBarTitle extends TitleStrategy {
  override updateTitle(snapshot: RouterStateSnapshot): void {
    GlobalConstants.selectedRouteTitle = this.buildTitle(snapshot) ?? '';
  }
}
