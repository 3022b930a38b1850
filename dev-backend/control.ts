import type { ServerResponse } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';

import { sendJson } from './http.ts';
import { refusal } from './operation.ts';

/** What a script can do to the next replies of an operation. */
export interface Disturbance {
  /** The name of the operation, as it is declared: "GET Common/GetCountries". */
  readonly operation: string;
  /**
   * - "refuse": the back end refuses with the `message`
   * - "fail": it fails with the status 500
   * - "drop": the connection is closed without an answer, and nothing is carried out
   * - "lose": the same, but the request was carried out
   * - "unreadable": the answer is no JSON
   * - "sign out": the status is 401
   * - "delay": the answer comes later
   */
  readonly effect: 'refuse' | 'fail' | 'drop' | 'lose' | 'unreadable' | 'sign out' | 'delay';
  /** How many replies are disturbed, 1 if missing. */
  readonly times?: number;
  /** Disturbs only the replies to this account, so that tests at the same time don't disturb each other. */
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

/** Finds the disturbance for this request. It is used up by that. */
export function disturbanceOf(operation: string, accountID: number | undefined): Disturbance | undefined {
  const due = disturbances.find(
    ({ wanted, left }) =>
      left > 0 && wanted.operation === operation && (wanted.accountID === undefined || wanted.accountID === accountID),
  );
  if (due) due.left--;
  return due?.wanted;
}

/** Disturbs a request before it is carried out. Answers whether it is dealt with, and must not be carried out. */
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

/** Disturbs the reply to a request that was carried out. Answers whether the reply was sent. */
export function disturbReply({ effect }: Disturbance, response: ServerResponse): boolean {
  switch (effect) {
    case 'lose':
      // The reply begins and then breaks off. If it did not begin, browsers would send the request again by themselves.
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
