/*
 * Keeps documents in memory and streams them to the apps that watch a collection. A PUT stores a
 * document and sends the whole collection to its watchers, while other methods open an event
 * stream that begins with the current content.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

import { readJson } from '../http.ts';

/** The documents by collection and key, and below the apps that watch each collection. */
const collections = new Map<string, Map<string, unknown>>();
const watchers = new Map<string, Set<ServerResponse>>();

function contentOf(collection: string): string {
  const documents = [...(collections.get(collection) ?? [])].map(([key, document]) => ({ key, document }));
  // Keys are unique within a collection, so the comparison needs no case for equal ones.
  documents.sort((one, other) => (one.key < other.key ? -1 : 1));
  return `data: ${JSON.stringify(documents)}\n\n`;
}

export function storeDocument(collection: string, key: string, document: unknown): void {
  const documents = collections.get(collection) ?? new Map<string, unknown>();
  collections.set(collection, documents.set(key, document));
  for (const watcher of watchers.get(collection) ?? []) watcher.write(contentOf(collection));
}

export async function answerDocuments(
  request: IncomingMessage,
  response: ServerResponse,
  pathname: string,
): Promise<void> {
  const path = pathname.replace('/services/documents/', '');
  if (request.method === 'PUT') {
    // The last slash separates the key: "rooms/7/notes" is the document "notes" in the collection
    // "rooms/7".
    const end = path.lastIndexOf('/');
    storeDocument(path.slice(0, end), path.slice(end + 1), await readJson(request));
    response.writeHead(204).end();
    return;
  }
  const watching = watchers.get(path) ?? new Set();
  // Nothing is awaited from here to the first write, so no change can fall in between.
  watchers.set(path, watching.add(response));
  response.on('close', () => watching.delete(response));
  response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-cache' });
  response.write(contentOf(path));
}
