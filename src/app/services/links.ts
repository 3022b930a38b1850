import { inject, Service } from '@angular/core';
import { Router } from '@angular/router';

import { GlobalConstants } from '../../environments/environment';
import { readActionPath, readPublicLink, Target } from '../helpers/links/read-link';
import { DynamicLink, Phone } from '../native/phone';
import { PartnerApp } from './partner-app';

/** The action path of a push message that leads out of the app. */
export const PARTNER_APP_PATH = '/lumavopatner';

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
    this.open(readPublicLink(deepLink));
  }

  /** Opens what the action path of a push message names. Answers whether it names anything. */
  routing(actionPath: string): boolean {
    if (actionPath === PARTNER_APP_PATH) {
      this.partnerApp.switchToPartner();
      return true;
    }
    const target = readActionPath(actionPath);
    this.open(target);
    return !!target;
  }

  openBanner(appUrl: string): void {
    this.open(readActionPath(appUrl, 'banner'));
  }

  open(target: Target | undefined): void {
    if (target) void this.router.navigate([`/${target.path}`], { queryParams: target.query });
  }
}
