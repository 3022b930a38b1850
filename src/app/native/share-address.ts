/*
 * Puts message and link, percent-encoded, into the address scheme of the chosen app.
 */
import { ShareContent, ShareTarget } from './phone';

/** The address that opens another app with a message to share. */
export function shareAddress(target: ShareTarget, { message = '', url = '' }: ShareContent): string {
  const text = encodeURIComponent([message, url].filter(Boolean).join(' '));
  switch (target) {
    case 'facebook': {
      // This address is encoded once more as the value of href. Otherwise its "&quote=" would end
      // that value and count as a parameter of the outer address.
      const page = `https://www.facebook.com/sharer/sharer.php?u=${encodeURIComponent(url)}&quote=${encodeURIComponent(message)}`;
      return `fb://facewebmodal/f?href=${encodeURIComponent(page)}`;
    }
    case 'twitter':
      return `twitter://post?message=${text}`;
    case 'instagram':
      return `instagram://sharesheet?text=${text}`;
    case 'whatsapp':
      return `whatsapp://send?text=${text}`;
  }
}
