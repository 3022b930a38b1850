import type { ServerResponse } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';

import { sendJson } from './http.ts';
import { refusal } from './operation.ts';

/** What scripts can have the next replies of an operation do. */
export interface Disturbance {
  /** As in the operation's own declaration: "GET Common/GetCountries". */
  readonly operation: string;
  /**
   * "drop" closes the connection without an answer, "lose" does so when the request was carried out; "sign out" answers
   * 401, "unreadable" something that is no JSON.
   */
  readonly effect: 'refuse' | 'fail' | 'drop' | 'lose' | 'unreadable' | 'sign out' | 'delay';
  /** How many replies; one unless given. */
  readonly times?: number;
  /** Only those to this account, so that tests side by side do not meet. */
  readonly accountID?: number;
  readonly message?: string;
  /** Milliseconds, for "delay". */
  readonly delay?: number;
}

export interface LoggedRequest {
  readonly operation: string;
  readonly path: string;
  readonly accountID: number | undefined;
  readonly body: unknown;
}

const disturbances: { wanted: Disturbance; left: number }[] = [];
const log: LoggedRequest[] = [];

export function disturb(wanted: Disturbance): void {
  disturbances.push({ wanted, left: wanted.times ?? 1 });
}

export function record(request: LoggedRequest): void {
  log.push(request);
  if (log.length > 5000) log.shift();
}

/** Oldest first. */
export function requestsOf(accountID: number | undefined, operation: string | null): LoggedRequest[] {
  return log.filter(
    (request) =>
      (accountID === undefined || request.accountID === accountID) && (!operation || request.operation === operation),
  );
}

/** The disturbance due for this request, used up by being asked for. */
export function disturbanceOf(operation: string, accountID: number | undefined): Disturbance | undefined {
  const due = disturbances.find(
    ({ wanted, left }) =>
      left > 0 && wanted.operation === operation && (wanted.accountID === undefined || wanted.accountID === accountID),
  );
  if (due) due.left--;
  return due?.wanted;
}

/** For a request that has just come. Answers whether that was all: it is not carried out then. */
export async function disturbRequest({ effect, delay, message }: Disturbance, response: ServerResponse) {
  switch (effect) {
    case 'delay':
      await pause(delay ?? 1000);
      return false;
    case 'drop':
      response.req.socket.destroy();
      return true;
    case 'fail':
      sendJson(response, { message: message ?? '' }, 500);
      return true;
    case 'refuse':
      sendJson(response, refusal(message ?? 'Refused for a test.'));
      return true;
    case 'sign out':
      sendJson(response, refusal('Please sign in again.'), 401);
      return true;
    default:
      return false;
  }
}

/** For one that was carried out, but nobody will know. Answers whether it has taken the place of the reply. */
export function disturbReply({ effect }: Disturbance, response: ServerResponse): boolean {
  switch (effect) {
    case 'lose':
      // Without a first byte, browsers would send the request again by themselves.
      response.writeHead(200, { 'Content-Type': 'application/json', 'Content-Length': 1000 }).write('{');
      setTimeout(() => response.req.socket.destroy(), 50);
      return true;
    case 'unreadable':
      response.writeHead(200).end('<!doctype html>');
      return true;
    default:
      return false;
  }
}
