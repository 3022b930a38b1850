import type { Reply } from '../src/app/models/reply.model.ts';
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

export function refusedBy({ message = 'Refused for a test.' }: Disturbance): Reply {
  return refusal(message);
}
