import { randomUUID } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';

import type { PushPayload } from '../../src/app/models/push-payload.model.ts';
import type { Account } from '../world/accounts.ts';

/** The simulated phones that are connected, each with the id in its cookie. Below, the account that has last used each phone. */
const listening = new Map<ServerResponse, string>();
const users = new Map<string, Account>();

const phoneOf = ({ headers }: IncomingMessage) => /\bphone=([\w-]+)/.exec(headers.cookie ?? '')?.[1];

/** Connects a phone that waits for messages. */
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

/** Notes who is using the phone. Each request of a signed-in member tells that. */
export function noteUser(request: IncomingMessage, account: Account): void {
  const phone = phoneOf(request);
  if (phone) users.set(phone, account);
}

export function push(account: Account, payload: PushPayload): void {
  for (const [response, phone] of listening) {
    if (users.get(phone) === account) response.write(`data: ${JSON.stringify(payload)}\n\n`);
  }
}
