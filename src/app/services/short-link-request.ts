import { environment } from '../../environments/environment';
import { ShortLinkRequest } from '../native/phone';

/** Asks for a short link that opens the address in the app or, without it, on the web site. */
export function shortLinkRequest(
  link: string,
  preview: { title: string; description: string; picture?: string | undefined },
): ShortLinkRequest {
  return {
    domainUriPrefix: `${environment.shortLinkDomain}/s`,
    link,
    androidInfo: { androidPackageName: 'io.lumavo.pk', androidFallbackLink: link, androidMinPackageVersionCode: 0 },
    iosInfo: { iosBundleId: 'com.lumavo.ios.app', iosFallbackLink: link, iosIpadFallbackLink: link },
    socialMetaTagInfo: {
      socialTitle: preview.title,
      socialDescription: preview.description,
      socialImageLink: preview.picture,
    },
  };
}
