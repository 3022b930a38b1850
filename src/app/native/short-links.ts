import { CapacitorHttp } from '@capacitor/core';

import { environment } from '../../environments/environment';
import { DynamicLink, ShortLinkRequest } from './phone';

export async function createShortLink(request: ShortLinkRequest): Promise<string> {
  const { shortLink } = await ask<{ shortLink: string }>('shortLinks', {
    // The title is for the message of a share: the service refuses fields it does not know.
    dynamicLinkInfo: { ...request, title: undefined },
    suffix: { option: 'UNGUESSABLE' },
  });
  return shortLink;
}

/** Finds what an address that opened the app leads to: a short link hides it, a long one carries it in its query. */
export async function followLink(address: string): Promise<DynamicLink> {
  if (new URL(address).origin !== new URL(environment.shortLinkDomain).origin) return { deepLink: address };
  const carried = new URL(address).searchParams.get('link');
  return carried ? { deepLink: carried } : ask<DynamicLink>('reopenAttribution', { requestedLink: address });
}

async function ask<Answer>(operation: string, data: object): Promise<Answer> {
  const key = encodeURIComponent(environment.shortLinkServiceKey);
  // Unlike fetch, the shell's own client may ask services that know nothing of web pages.
  const answer = await CapacitorHttp.post({
    url: `${environment.shortLinkServiceUrl}/${operation}?key=${key}`,
    headers: { 'Content-Type': 'application/json' },
    responseType: 'json',
    data,
  });
  if (answer.status !== 200) throw new Error(`The short-link service refused ${operation} with ${answer.status}.`);
  return answer.data as Answer;
}
