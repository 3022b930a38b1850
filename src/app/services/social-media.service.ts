import { inject, Service } from '@angular/core';

import { Phone, ShareContent, ShareTarget, ShortLinkRequest } from '../native/phone';

/** Shares a short link. Failures are ignored, even if there is no link. */
@Service()
export class SocialMediaService {
  private readonly phone = inject(Phone);
  /** The last tap on each link. Earlier ones are dropped, or the phone would ask twice where to share it. */
  private readonly latest = new Map<string, symbol>();

  share_with(data: ShortLinkRequest): void {
    this.withLink(data, (url) => this.phone.share({ url, chooserTitle: 'Choose an app' }));
  }

  share_with_facebook(data: ShortLinkRequest): void {
    this.shareTo('facebook', data, (url) => ({ message: data.title, url }));
  }

  share_with_twitter(data: ShortLinkRequest): void {
    this.shareTo('twitter', data, (url) => ({ message: data.title, url }));
  }

  /** Instagram takes no address, only text. */
  share_with_instagram(data: ShortLinkRequest): void {
    this.shareTo('instagram', data, (url) => ({ message: url }));
  }

  share_with_whatsApp(data: ShortLinkRequest): void {
    this.shareTo('whatsapp', data, (url) => ({ message: '', url }));
  }

  private shareTo(target: ShareTarget, data: ShortLinkRequest, content: (url: string) => ShareContent): void {
    this.withLink(data, (url) => {
      console.log('Dynamic link was created:', url);
      return this.phone.shareTo(target, content(url));
    });
  }

  private withLink(data: ShortLinkRequest, share: (url: string) => Promise<void>): void {
    const turn = Symbol();
    this.latest.set(data.link, turn);
    this.phone
      .createShortLink(data)
      .then((url) => (turn === this.latest.get(data.link) ? share(url) : undefined))
      .catch(() => undefined);
  }
}
