/*
 * Lets an app upload a picture in two steps and then serves it from memory. signUpload hands out
 * an id and a timestamp with a signature over them and the preset; the app posts these with the
 * file, and the picture is stored under that id if the signature can be computed again. Pictures
 * are lost when the process ends.
 */
import { createHmac, randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';

import type { ImageAccessKeysModel } from '../../src/app/models/credentials.model.ts';
import { readBody, sendJson } from '../http.ts';

const pictures = new Map<string, { type: string; bytes: Buffer }>();

function signatureOf(preset: string, public_id: string, timestamp: number): string {
  // All three values are signed, so an upload with another preset, id or time than the issued one
  // doesn't match.
  return createHmac('sha256', 'development').update(`${preset} ${public_id} ${timestamp}`).digest('hex');
}

/** Signs one upload of a picture. */
export function signUpload(preset: string): ImageAccessKeysModel {
  const public_id = randomUUID();
  // Whole seconds, which come back as text in the form and give the same digits again after
  // Number().
  const timestamp = Math.floor(Date.now() / 1000);
  return {
    cloudinaryApiKey: 'development-pictures-key',
    cloudinaryCloudName: 'development',
    public_id,
    timestamp,
    signature: signatureOf(preset, public_id, timestamp),
  };
}

/** Stores pictures whose upload was signed, and delivers them. */
export async function answerPictures(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  if (request.method === 'POST') {
    const id = await keep(request);
    if (id) sendJson(response, { secure_url: `/services/pictures/${id}` });
    else sendJson(response, { error: { message: 'Invalid signature' } }, 401);
    return;
  }
  const picture = pictures.get(url.pathname.replace('/services/pictures/', ''));
  if (!picture) return void response.writeHead(404).end();
  response.writeHead(200, { 'Content-Type': picture.type }).end(picture.bytes);
}

async function keep(request: IncomingMessage): Promise<string | undefined> {
  const headers = { 'Content-Type': request.headers['content-type'] ?? '' };
  // Response is used here for its form parser. It needs the original content type, because that
  // holds the boundary between the fields.
  const form = await new Response(new Uint8Array(await readBody(request)), { headers }).formData();
  const text = (name: string) => form.get(name) as string;
  const file = form.get('file');
  const id = text('public_id');
  const signature = signatureOf(text('upload_preset'), id, Number(text('timestamp')));
  if (!(file instanceof Blob) || text('signature') !== signature) return undefined;
  // A second upload with the same signed fields replaces the first picture.
  pictures.set(id, { type: file.type, bytes: Buffer.from(await file.arrayBuffer()) });
  return id;
}
