import { inject } from '@angular/core';
import { CanActivateFn, RedirectFunction, Router, UrlTree } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';
import { readPublicPath } from '../helpers/links/read-link';
import { Phone } from '../native/phone';
import { AuthenticationService } from './authentication.service';

/** Chooses the first screen when the root address is opened. */
export const AuthGuard: CanActivateFn = (_route, { url }) => {
  const router = inject(Router);
  const signedIn = !!inject(AuthenticationService).currentUserValue;

  if (!inject(Phone).isNativeShell) return signedIn || router.createUrlTree(['/login']);

  if (GlobalConstants.isDeepLink) {
    // The link opens a screen by itself.
    GlobalConstants.isDeepLink = false;
    return true;
  }
  if (!signedIn) return router.createUrlTree(['/login'], { queryParams: { returnUrl: url } });
  return router.createUrlTree([GlobalConstants.isFirstLaunched ? '/ad_video' : '/home_member']);
};

/** Leads visitors to the sign-in instead of a screen for members. */
export const membersOnly: CanActivateFn = () =>
  !!inject(AuthenticationService).currentUserValue || inject(Router).createUrlTree(['/login']);

/** Some forms sign out whoever opens them. A step back in the history must not do that: it leads to the home screen. */
export const notOnTheWayBack: CanActivateFn = () => {
  const router = inject(Router);
  const isStepBack = router.currentNavigation()?.trigger === 'popstate';
  return !(isStepBack && inject(AuthenticationService).currentUserValue) || router.createUrlTree(['/home_member']);
};

/** If a browser opens a public link, this leads to its screen, with the query that the screen reads. */
export const publicLinks: CanActivateFn = (_route, { url }) => screenOf(url) ?? true;

/** For addresses without a screen. Some of them are public links, whose names differ from those of the screens. */
export const publicLinkOrError: RedirectFunction = ({ url, queryParams }) => {
  const router = inject(Router);
  const address = router.createUrlTree(['/', ...url.map(({ path }) => path)], { queryParams });
  return screenOf(String(address)) ?? router.createUrlTree(['/error']);
};

function screenOf(address: string): UrlTree | undefined {
  const target = readPublicPath(address);
  return target && inject(Router).createUrlTree([`/${target.path}`], { queryParams: target.query });
}
