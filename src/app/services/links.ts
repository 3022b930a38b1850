import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';
import { readActionPath, readPublicLink, Target } from '../helpers/links/read-link';
import { DynamicLink, Phone } from '../native/phone';
import { membersOnly } from './auth.guard';
import { PartnerApp } from './partner-app';

/** The action path of a push message that leads out of the app. */
export const PARTNER_APP_PATH = '/lumavopatner';

/** A screen for everybody, which only messages lead to. */
const UPDATE_NOTICE = 'update_notifier';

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
    if (!target || this.isForVisitors(target)) return false;
    this.goTo(target);
    return true;
  }

  /** Most screens for visitors sign out who is there, which nobody but the member may do. */
  private isForVisitors({ path }: Target): boolean {
    const route = this.router.config.find((candidate) => candidate.path === path);
    return !!route && !route.canActivate?.includes(membersOnly) && path !== UPDATE_NOTICE;
  }

  private goTo({ path, query }: Target): void {
    void this.router.navigate([`/${path}`], { queryParams: query });
  }
}
