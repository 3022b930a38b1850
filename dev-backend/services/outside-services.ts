import type { IncomingMessage, ServerResponse } from 'node:http';

import { sendJson } from '../http.ts';
import { placeOf } from '../world/places.ts';
import { answerPictures } from './pictures.ts';

/** Services of other companies that the app calls by itself. */
export function answerOutsideService(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  if (url.pathname.startsWith('/services/pictures/')) return answerPictures(request, response, url);
  switch (url.pathname) {
    case '/services/geolocation/ipgeo':
      sendJson(response, { country_code2: placeOf(url.searchParams.get('apiKey') ?? '') });
      break;
    default:
      console.error(`No outside service answers ${request.method} ${url.pathname}.`);
      response.writeHead(404).end();
  }
  return Promise.resolve();
}
