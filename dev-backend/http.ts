/*
 * Collects request bodies in memory and answers with JSON, on the plain request and response
 * objects of Node.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

export async function readBody(request: IncomingMessage): Promise<Buffer> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks);
}

export async function readJson(request: IncomingMessage): Promise<unknown> {
  const text = (await readBody(request)).toString();
  // An empty body gives undefined, because JSON.parse would throw on it. Malformed JSON still
  // rejects.
  return text ? (JSON.parse(text) as unknown) : undefined;
}

export function sendJson(response: ServerResponse, data: unknown, status = 200): void {
  response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(data));
}
