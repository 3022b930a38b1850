import { randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';

import type { PushPayload } from '../../src/app/models/push-payload.model.ts';
import type { Account } from '../world/accounts.ts';

/** The simulated phones that listen now, each known by a cookie, and who has last used it. */
const listening = new Map<ServerResponse, string>();
const users = new Map<string, Account>();

const phoneOf = ({ headers }: IncomingMessage) => /\bphone=([\w-]+)/.exec(headers.cookie ?? '')?.[1];

/** Keeps the connection open, and sends the phone its messages. */
export function openPushes(request: IncomingMessage, response: ServerResponse): void {
  const phone = phoneOf(request) ?? randomUUID();
  listening.set(response, phone);
  response.on('close', () => listening.delete(response));
  response
    .writeHead(200, {
      'Content-Type': 'text/event-stream',
      'Cache-Control': 'no-store',
      'Set-Cookie': `phone=${phone}; Path=/; SameSite=Strict`,
    })
    .write(': Nothing yet.\n\n');
}

/** Each request of a member tells whose phone it is. */
export function noteUser(request: IncomingMessage, account: Account): void {
  const phone = phoneOf(request);
  if (phone) users.set(phone, account);
}

export function push(account: Account, payload: PushPayload): void {
  for (const [response, phone] of listening) {
    if (users.get(phone) === account) response.write(`data: ${JSON.stringify(payload)}\n\n`);
  }
}
