import { randomUUID } from 'node:crypto';
import type { IncomingMessage, Server, ServerResponse } from 'node:http';

import { type WebSocket, WebSocketServer } from 'ws';

import type { CallAccount, VideoCallKeys } from '../../src/app/models/credentials.model.ts';
import { readJson, sendJson } from '../http.ts';
import { findCallAccount, isDoctor } from '../world/call-accounts.ts';

const address = '/services/video-calls';
const domain = 'calls.example.com';
const credentials = { appId: 77, authKey: 'development-call-key' };

/** The connection of a signed-in app, and its account. */
interface Line {
  readonly account: CallAccount;
  readonly socket: WebSocket;
  readonly jid: string;
}

const lines = new Set<Line>();
const sessions = new Set<string>();

/** What an app needs to sign in to the call service with this account. */
export function callKeys(member: CallAccount, origin: string): VideoCallKeys {
  const { host } = new URL(origin);
  const chat_url = `${origin.replace('http', 'ws')}${address}/chat`;
  return { credentials, member, endpoints: { api: host, api_url: `${origin}${address}`, chat: domain, chat_url } };
}

/** The members who wait for a call, each once. */
export function waitingMembers(): CallAccount[] {
  return [...new Set([...lines].map(({ account }) => account))].filter((account) => !isDoctor(account));
}

/** From now on, this account's connections get no answer, but nobody closes them. That happens after a change of network. */
export function silence({ qb_id }: CallAccount): void {
  for (const { account, socket } of lines) {
    if (account.qb_id !== qb_id) continue;
    socket.pause();
    socket.send = () => undefined;
  }
}

export async function answerCallService(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  const operation = operations[`${request.method} ${url.pathname.replace(address, '')}`];
  if (!operation) return void response.writeHead(404).end();
  const token = String(request.headers['cb-token']);
  const reply = operation(token, {
    ...Object.fromEntries(url.searchParams),
    ...((await readJson(request)) as object),
  } as never);
  sendJson(response, reply ?? { errors: ['Unauthorized'] }, reply ? 200 : 401);
}

/** Each operation answers undefined if the sender has no right to it. */
const operations: Record<string, (token: string, asked: never) => object | undefined> = {
  'POST /session.json': (_, { auth_key, user }: { auth_key: string; user: { login: string; password: string } }) => {
    const account = findCallAccount(
      ({ qb_login_id, qb_password }) => qb_login_id === user.login && qb_password === user.password,
    );
    if (!account || auth_key !== credentials.authKey) return;
    const session = { token: randomUUID(), user_id: account.qb_id, application_id: credentials.appId };
    sessions.add(session.token);
    return { session };
  },
  'DELETE /session.json': (token) => (sessions.delete(token) ? {} : undefined),
  'GET /users/v2.json': (token, { id }: { id: string }) => {
    const found = findCallAccount(({ qb_id }) => qb_id === Number(id));
    const items = found ? [{ id: found.qb_id, full_name: `${found.FirstName} ${found.LastName}` }] : [];
    return sessions.has(token) ? { items } : undefined;
  },
};

/** The chat over which two apps arrange a call: XMPP, with one stanza in each message of a socket. */
export function openCallChat(server: Server): void {
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    if (request.url?.startsWith(`${address}/chat`)) sockets.handleUpgrade(request, socket, head, talk);
  });
}

function talk(socket: WebSocket): void {
  let account: CallAccount | undefined;
  let line: Line | undefined;
  const framing = 'xmlns="urn:ietf:params:xml:ns:xmpp-framing"';

  const answers: Record<string, (stanza: string) => string> = {
    open: () => {
      const next = account
        ? '<bind xmlns="urn:ietf:params:xml:ns:xmpp-bind"/>'
        : '<mechanisms xmlns="urn:ietf:params:xml:ns:xmpp-sasl"><mechanism>PLAIN</mechanism></mechanisms>';
      socket.send(`<open ${framing} from="${domain}" id="${randomUUID()}" version="1.0"/>`);
      return `<stream:features xmlns:stream="http://etherx.jabber.org/streams">${next}</stream:features>`;
    },
    auth: (stanza) => {
      const [, secret = ''] = />(.*)</.exec(stanza) ?? [];
      const [, name = '', password] = Buffer.from(secret, 'base64').toString().split('\0');
      account = findCallAccount(({ qb_id, qb_password }) => userOf(name) === qb_id && qb_password === password);
      const outcome = account ? 'success' : 'failure';
      return `<${outcome} xmlns="urn:ietf:params:xml:ns:xmpp-sasl">${account ? '' : '<not-authorized/>'}</${outcome}>`;
    },
    iq: (stanza) => {
      let result = '';
      if (account && stanza.includes('<bind')) {
        const jid = `${account.qb_id}-${credentials.appId}@${domain}/${randomUUID()}`;
        lines.add((line = { account, socket, jid }));
        result = `<bind xmlns="urn:ietf:params:xml:ns:xmpp-bind"><jid>${jid}</jid></bind>`;
      }
      return `<iq xmlns="jabber:client" type="result" id="${attribute(stanza, 'id')}">${result}</iq>`;
    },
    message: (stanza) => {
      if (line) handOver(line, stanza);
      return '';
    },
    close: () => `<close ${framing}/>`,
  };
  socket.on('message', (data: Buffer) => {
    const stanza = data.toString();
    const [, name = ''] = /^<(\w+)/.exec(stanza) ?? [];
    const answer = answers[name]?.(stanza);
    if (answer) socket.send(answer);
  });
  socket.on('close', () => line && lines.delete(line));
}

/** Sends the stanza to all apps of the receiver. The sender's other apps get it, too, so that they stop ringing. */
function handOver(sender: Line, stanza: string): void {
  const to = attribute(stanza, 'to');
  const content = stanza.slice(stanza.indexOf('>') + 1);
  const id = attribute(stanza, 'id');
  const message = `<message xmlns="jabber:client" type="headline" id="${id}" from="${sender.jid}" to="${to}">${content}`;
  const copy = `<sent xmlns="urn:xmpp:carbons:2"><forwarded xmlns="urn:xmpp:forward:0">${message}</forwarded></sent>`;
  for (const { account, socket } of lines) {
    if (account.qb_id === userOf(to)) socket.send(message);
    else if (account === sender.account && socket !== sender.socket) {
      socket.send(`<message xmlns="jabber:client" type="headline" from="${sender.jid}">${copy}</message>`);
    }
  }
}

/** Accounts have two names in the chat, with and without the domain. Both begin with the account's id. */
const userOf = (name: string) => parseInt(name);

const attribute = (stanza: string, name: string) => new RegExp(` ${name}="([^"]*)"`).exec(stanza)?.[1] ?? '';
