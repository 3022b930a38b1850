import { inject, Service } from '@angular/core';
import { NavigationBehaviorOptions, Router } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';
import { isOpen } from '../helpers/links/is-open';
import { readActionPath, readPublicLink, Target } from '../helpers/links/read-link';
import { DynamicLink, Phone } from '../native/phone';
import { notOnTheWayBack } from './auth.guard';
import { PartnerApp } from './partner-app';

/** The action path of a push message that opens the partner app. */
export const PARTNER_APP_PATH = '/lumavopatner';

/** Reloads a screen that is open already: a new page replaces the old one. */
const anew: NavigationBehaviorOptions = { onSameUrlNavigation: 'reload', replaceUrl: true };

/** Opens the screens that links, scanned codes and push messages name. */
@Service()
export class Links {
  private readonly partnerApp = inject(PartnerApp);
  private readonly phone = inject(Phone);
  private readonly router = inject(Router);

  initializeDynamicLinks(): void {
    this.phone
      .openingLink()
      .then((link) => link && this.performDeepLinkAction(link))
      .catch((failure: unknown) => console.error('The link that opened the app could not be read:', failure));
    this.phone.linkFollowed.subscribe((link) => this.performDeepLinkAction(link));
  }

  performDeepLinkAction({ deepLink }: DynamicLink): void {
    if (!deepLink) return;
    GlobalConstants.isDeepLink = true;
    const target = readPublicLink(deepLink);
    if (target) this.goTo(target);
  }

  /** Opens the target of a push message. Answers whether it has one. */
  routing(actionPath: string): boolean {
    if (actionPath === PARTNER_APP_PATH) {
      this.partnerApp.switchToPartner();
      return true;
    }
    return this.open(readActionPath(actionPath));
  }

  openBanner(appUrl: string): void {
    this.open(readActionPath(appUrl, 'banner'));
  }

  /** Opens a screen that anybody may have named, for instance in a link. Answers whether it was opened. */
  open(target: Target | undefined): boolean {
    if (!target || this.signsOut(target)) return false;
    this.goTo(target);
    return true;
  }

  /** The forms for signing in and up sign out whoever opens them. No link may do that. */
  private signsOut({ path }: Target): boolean {
    const route = this.router.config.find((candidate) => candidate.path === path);
    return !!route?.canActivate?.includes(notOnTheWayBack);
  }

  private goTo(target: Target): void {
    // An open screen is loaded again: what it shows may have changed, for instance a quiz that has begun.
    const isOpenNow = isOpen(this.router.url, target);
    // The page for video calls is waiting for calls already, or in one.
    if (isOpenNow && target.path === 'video_call') return;
    const extras = { queryParams: target.query, ...(isOpenNow && anew) };
    void this.router.navigate([`/${target.path}`], extras);
  }
}
