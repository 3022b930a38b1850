import type { ServerResponse } from 'node:http';

import { filmOf } from '../world/broadcasts.ts';
import { findSession } from '../world/live-sessions.ts';
import { media } from '../world/media.ts';

/**
 * Plays the same two films for all sessions: /streams/ID.m3u8 is there while a session is on air, /streams/ID.mp4 once it
 * has been recorded, /previews/ID.png as long as it has a picture.
 */
export function answerMediaServer(response: ServerResponse, pathname: string): Promise<void> {
  const [, folder, id = '', ending] = /(streams|previews)\/(.+?)(?:_adaptive)?\.(\w+)$/.exec(pathname) ?? [];
  const session = findSession(id);
  const film = filmOf(session?.communitytypeid ?? 0);
  const wanted = folder === 'previews' ? 'png' : session?.mode === 'Live' ? 'm3u8' : 'mp4';
  const file = { png: session?.preview_image, m3u8: media(`${film}/index.m3u8`), mp4: session?.playbackUrl }[wanted];
  if (session && file && ending === wanted) response.writeHead(302, { Location: file }).end();
  else response.writeHead(404).end();
  return Promise.resolve();
}
