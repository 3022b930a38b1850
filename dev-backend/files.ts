/*
 * Streams one file of a folder to the response, whole or as the byte range that the request names.
 * The path becomes a place on disk and is checked there before any header is written, because the
 * status, the length and the range depend on the file's size. Whatever is not a regular file ends
 * as an empty 404.
 */
import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import type { ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { pipeline } from 'node:stream/promises';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.m4s': 'video/mp4',
  '.m4r': 'audio/mp4',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ts': 'video/mp2t',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** Sends a file of the folder. A path without an ending is an address of the app: it gets the fallback. */
export async function serveFile(
  response: ServerResponse,
  folder: string | undefined,
  path: string,
  fallback?: string,
): Promise<void> {
  if (!folder) return void response.writeHead(404).end();
  // The leading slash makes normalize drop each ".." that would climb above the root, so the
  // joined path stays below the folder.
  const wanted = fallback && !extname(path) ? fallback : normalize(`/${decodeURIComponent(path)}`);
  const file = join(folder, wanted);
  const found = await stat(file).catch(() => undefined);
  if (!found?.isFile()) return void response.writeHead(404).end();
  // Players jump within a film by asking for a part of it.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(response.req.headers.range ?? '') ?? [];
  const start = Number(from ?? 0);
  // Both ends are inclusive: for 1000 bytes, "bytes=200-" gives 200 to 999, a length of 800.
  const end = Math.min(to ? Number(to) : Infinity, found.size - 1);
  response.writeHead(from ? 206 : 200, {
    'Content-Type': types[extname(file)] ?? 'application/octet-stream',
    'Content-Length': end - start + 1,
    'Accept-Ranges': 'bytes',
    ...(from && { 'Content-Range': `bytes ${start}-${end}/${found.size}` }),
  });
  await pipeline(createReadStream(file, { start, end }), response);
}
