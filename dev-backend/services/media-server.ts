import type { ServerResponse } from 'node:http';
import { join } from 'node:path';

import { serveFile } from '../files.ts';
import { filmOf } from '../world/broadcasts.ts';
import { findSession } from '../world/live-sessions.ts';
import { offerOf } from '../world/streams.ts';
import { dashOf, hlsOf, partOf, playlistOf } from './endless-films.ts';

const films = join(import.meta.dirname, '../media');
const address = '/services/media-server/streams';

/**
 * Two short films are used for all broadcasts. While a session is on air, its stream is at /streams/ID_adaptive.m3u8, ID.m3u8 or
 * ID.mpd: see `Offer`. Its recording is at /streams/ID.mp4, its picture at /previews/ID.png.
 */
export async function answerMediaServer(response: ServerResponse, { pathname, searchParams }: URL): Promise<void> {
  // In production, the media server has another origin than the app. Errors need this header, too.
  response.setHeader('Access-Control-Allow-Origin', '*');
  const [, folder, name = '', type = ''] = /(streams|previews)\/(.+)\.(\w+)$/.exec(decodeURIComponent(pathname)) ?? [];
  const [, film = '', kind = '', number] = /^(videos\/\w+)\/([a-z]+)(?:-(\d+))?$/.exec(name) ?? [];
  if (folder === 'previews') {
    const { preview_image, community_logo = '' } = findSession(name) ?? {};
    const picture = preview_image ?? community_logo;
    response.writeHead(picture ? 302 : 404, { Location: picture }).end();
  } else if (number) {
    response.writeHead(200, { 'Content-Type': 'video/mp4' }).end(await partOf(join(films, film), kind, Number(number)));
  } else if (kind && type === 'm3u8') {
    // The station's own programme belongs to no session, and never ends.
    const id = searchParams.get('of');
    sendManifest(response, playlistOf(kind, id !== null && !['adaptive', 'plain'].includes(offerOf(id))));
  } else {
    const manifest = manifestOf(name, type);
    if (manifest) sendManifest(response, manifest);
    else await serveFile(response, films, kind ? `${name}.${type}` : fileOf(name, type));
  }
}

function sendManifest(response: ServerResponse, manifest: string): void {
  response.writeHead(200, { 'Cache-Control': 'no-store' }).end(manifest);
}

/** The name of a DASH stream may have a folder in front. */
function manifestOf(name: string, type: string): string | undefined {
  const [id = '', isAdaptive] = (name.split('/').at(-1) ?? '').split('_adaptive');
  const offer = offerOf(id);
  const film = `${address}/${filmOf(findSession(id)?.communitytypeid ?? 0)}`;
  if (type === 'mpd' && ['dash', 'adaptive', 'plain'].includes(offer)) return dashOf(film);
  const isThere = offer === (isAdaptive === undefined ? 'plain' : 'adaptive');
  return type === 'm3u8' && isThere ? hlsOf(film, id, offer === 'adaptive') : undefined;
}

/** The recording of a session, or a film by its own name. */
function fileOf(name: string, type: string): string {
  const session = findSession(name);
  if (session && type === 'mp4' && (session.mode === 'Recorded' || offerOf(name) === 'file')) {
    return `${filmOf(session.communitytypeid)}.mp4`;
  }
  return `videos/${name}.${type}`;
}
