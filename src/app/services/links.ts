import { inject, Service } from '@angular/core';
import { NavigationBehaviorOptions, Router } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';
import { isOpen } from '../helpers/links/is-open';
import { readActionPath, readPublicLink, Target } from '../helpers/links/read-link';
import { DynamicLink, Phone } from '../native/phone';
import { notOnTheWayBack } from './auth.guard';
import { PartnerApp } from './partner-app';

/** The action path of a push message that leads out of the app. */
export const PARTNER_APP_PATH = '/lumavopatner';

/** For a navigation to the screen that is open: its page goes, and a new one begins. */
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

  /** Opens what the action path of a push message names. Answers whether it names anything. */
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

  /** For what may name any screen. Answers whether it opens one. */
  open(target: Target | undefined): boolean {
    if (!target || this.signsOut(target)) return false;
    this.goTo(target);
    return true;
  }

  /** The forms around an account sign out who is there, which nobody but the member may do. */
  private signsOut({ path }: Target): boolean {
    const route = this.router.config.find((candidate) => candidate.path === path);
    return !!route?.canActivate?.includes(notOnTheWayBack);
  }

  private goTo(target: Target): void {
    // The screen may show it as it was a while ago: the show may have begun since.
    const isOpenNow = isOpen(this.router.url, target);
    // It waits for calls already, and may be in one.
    if (isOpenNow && target.path === 'video_call') return;
    const extras = { queryParams: target.query, ...(isOpenNow && anew) };
    void this.router.navigate([`/${target.path}`], extras);
  }
}
