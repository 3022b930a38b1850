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
    // The link leads to a screen of its own.
    GlobalConstants.isDeepLink = false;
    return true;
  }
  if (!signedIn) return router.createUrlTree(['/login'], { queryParams: { returnUrl: url } });
  return router.createUrlTree([GlobalConstants.isFirstLaunched ? '/ad_video' : '/home_member']);
};

/** Screens that read the signed-in member at once: without one they lead to sign-in. */
export const membersOnly: CanActivateFn = () =>
  !!inject(AuthenticationService).currentUserValue || inject(Router).createUrlTree(['/login']);

/** For forms that sign out who opens them: a step back through the history does not ask for that. */
export const notOnTheWayBack: CanActivateFn = () => {
  const router = inject(Router);
  const isStepBack = router.currentNavigation()?.trigger === 'popstate';
  return !(isStepBack && inject(AuthenticationService).currentUserValue) || router.createUrlTree(['/home_member']);
};

/** Leads a public link that a browser opens to the screen with the query that it reads. */
export const publicLinks: CanActivateFn = (_route, { url }) => screenOf(url) ?? true;

/** For addresses that no screen has: public links name some of them otherwise. */
export const publicLinkOrError: RedirectFunction = ({ url, queryParams }) => {
  const router = inject(Router);
  const address = router.createUrlTree(['/', ...url.map(({ path }) => path)], { queryParams });
  return screenOf(String(address)) ?? router.createUrlTree(['/error']);
};

function screenOf(address: string): UrlTree | undefined {
  const target = readPublicPath(address);
  return target && inject(Router).createUrlTree([`/${target.path}`], { queryParams: target.query });
}
