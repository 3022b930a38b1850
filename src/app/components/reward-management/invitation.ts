import { inject } from '@angular/core';

import { environment } from '../../../environments/environment';
import { noneIfRefused } from '../../helpers/accepted';
import { publicLink } from '../../helpers/links/public-link';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { loadedValue } from '../../services/lists/loaded-value';
import { regionBanners } from '../../services/region-banners';
import { shortLinkRequest } from '../../services/short-link-request';
import { SocialMediaService } from '../../services/social-media.service';

/** How an invitation is sent, by the app that takes it. */
const ways = {
  whatsapp: 'share_with_whatsApp',
  facebook: 'share_with_facebook',
  twitter: 'share_with_twitter',
  instagram: 'share_with_instagram',
  other: 'share_with',
} as const;

/** The member's own code, by which the back end knows who has invited a new member. */
export function invitation() {
  const api = inject(ApiService);
  const socialMedia = inject(SocialMediaService);
  const { currentUserValue, accountID } = inject(AuthenticationService);
  const referralCode = `${currentUserValue?.userName ?? ''}${accountID}`;
  return {
    referralCode,
    /** Who has signed up with it. */
    memberModels: loadedValue(
      () => referralCode,
      (code) => api.GetReferralMembers(code).pipe(noneIfRefused('warning')),
    ),
    banners: regionBanners('referal-reward'),
    /** Where no app is named, the member chooses one. */
    invite_now: (appName: keyof typeof ways = 'other') =>
      socialMedia[ways[appName]](
        shortLinkRequest(publicLink.signup(referralCode), {
          title: `I have started shopping on Lumavo Marketplace where many quality vendors are selling excellent items LIVE at low prices. Lumavo is offering additional 10% discount at checkout, Reward Points for future shopping and No-Shipping charges to all its members. Download Lumavo App today to become a member. Please use my referral code: [${referralCode}] when you create your account to help me earn special rewards from Lumavo.`,
          description: 'Lumavo Media',
          picture: environment.sharingPicture,
        }),
      ),
  };
}
