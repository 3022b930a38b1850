/*
 * Sorts requests under /services/ by their path. Services with many addresses are recognised by a
 * prefix and get the request handed on, while those with a single address are matched exactly in
 * the switch and mostly answered on the spot. What matches neither is logged and gets a 404.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

import { serveFile } from '../files.ts';
import { readBody, sendJson } from '../http.ts';
import { refusal, success } from '../operation.ts';
import { placeOf } from '../world/places.ts';
import { answerCallService } from './call-service.ts';
import { answerDocuments } from './documents.ts';
import { answerMediaServer } from './media-server.ts';
import { answerPictures } from './pictures.ts';
import { openPushes } from './push-service.ts';

/** Answers for the services of other companies that the app calls directly. */
export async function answerOutsideService(
  request: IncomingMessage,
  response: ServerResponse,
  url: URL,
): Promise<void> {
  if (url.pathname.startsWith('/services/documents/')) return answerDocuments(request, response, url.pathname);
  if (url.pathname.startsWith('/services/media-server/')) return answerMediaServer(response, url);
  if (url.pathname.startsWith('/services/pictures/')) return answerPictures(request, response, url);
  if (url.pathname.startsWith('/services/video-calls/')) return answerCallService(request, response, url);
  switch (url.pathname) {
    // The response isn't ended here: openPushes keeps it as an open stream until the phone
    // disconnects.
    case '/services/push-messages':
      openPushes(request, response);
      break;
    case '/services/geolocation/ipgeo':
      // The place depends on the apiKey in the query, not on where the request comes from.
      sendJson(response, placeOf(url.searchParams.get('apiKey') ?? ''));
      break;
    case '/services/streaming-player':
      await serveFile(response, import.meta.dirname, 'streaming-player.html');
      break;
    case '/services/cdn/api/UploadProductImage': {
      // Just the length of the body counts. The picture is not kept, and an empty body is answered
      // with a refusal.
      const picture = await readBody(request);
      sendJson(response, picture.length ? success() : refusal('The picture is missing.'));
      break;
    }
    default:
      console.error(`No outside service answers ${request.method} ${url.pathname}.`);
      response.writeHead(404).end();
  }
}
