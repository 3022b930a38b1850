/*
 * Runs one HTTP server that sends each request to a handler by the first part of its path, and
 * falls back to the files of the built app. The live connections for rooms, signalling and calls
 * are attached to the same server, so everything shares one port.
 */
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { parseArgs } from 'node:util';

import { serveFile } from './files.ts';
import { sendJson } from './http.ts';
import { answerOperation } from './rest.ts';
import { openCallChat } from './services/call-service.ts';
import { answerHistory, openRooms } from './services/chat-server.ts';
import { answerOutsideService } from './services/outside-services.ts';
import { openSignalling } from './services/signalling.ts';
import { answerStandIn } from './stand-in.ts';
import { readyMadeMembers } from './world/ready-made.ts';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4201' },
    /** The folder of a built app to serve beside the back end. */
    app: { type: 'string' },
  },
});

const server = createServer((request, response) => {
  // Rejections of the awaited handlers end up here. Once headers are out, the status can't change
  // any more, so the connection is cut instead of sending a 500.
  answer(request, response).catch((failure: unknown) => {
    // When a browser stops loading a file, that is no failure.
    if (response.headersSent) return void response.destroy();
    console.error(failure);
    sendJson(response, { message: String(failure) }, 500);
  });
});

async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
  const url = new URL(request.url ?? '/', 'http://localhost');
  // "/api/Common" splits into "", "api" and "Common", so the area is the second item.
  const [, area = ''] = url.pathname.split('/');
  switch (area) {
    case 'api':
      return answerOperation(request, response, url);
    case 'services':
      return answerOutsideService(request, response, url);
    case 'getAllDocuments':
      answerHistory(response, url.pathname);
      return;
    case 'stand-in':
      return answerStandIn(request, response, url);
    default:
      return serveFile(response, values.app, url.pathname, 'index.html');
  }
}

openRooms(server);
openSignalling(server);
openCallChat(server);
// Bound to the loopback address, so other machines can't connect.
server.listen(Number(values.port), '127.0.0.1', () => {
  console.log(`The stand-in back end listens at http://localhost:${values.port}. Its outbox: /stand-in/outbox`);
  console.table(readyMadeMembers);
});
