import { CapacitorHttp } from '@capacitor/core';

import { environment } from '../../environments/environment';
import { DynamicLink, ShortLinkRequest } from './phone';

export async function createShortLink(request: ShortLinkRequest): Promise<string> {
  const { shortLink } = await ask<{ shortLink: string }>('shortLinks', {
    // The service refuses fields that it doesn't know. The title is only for sharing.
    dynamicLinkInfo: { ...request, title: undefined },
    suffix: { option: 'UNGUESSABLE' },
  });
  return shortLink;
}

/**
 * Finds the link behind the address that has opened the app. A long address has it in its query; for a short one, the service is
 * asked.
 */
export async function followLink(address: string): Promise<DynamicLink> {
  if (new URL(address).origin !== new URL(environment.shortLinkDomain).origin) return { deepLink: address };
  const carried = new URL(address).searchParams.get('link');
  return carried ? { deepLink: carried } : ask<DynamicLink>('reopenAttribution', { requestedLink: address });
}

async function ask<Answer>(operation: string, data: object): Promise<Answer> {
  const key = encodeURIComponent(environment.shortLinkServiceKey);
  // The shell's own client is used, since the service doesn't answer the requests of web pages.
  const answer = await CapacitorHttp.post({
    url: `${environment.shortLinkServiceUrl}/${operation}?key=${key}`,
    headers: { 'Content-Type': 'application/json' },
    responseType: 'json',
    data,
  });
  if (answer.status !== 200) throw new Error(`The short-link service refused ${operation} with ${answer.status}.`);
  return answer.data as Answer;
}
