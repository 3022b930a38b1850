/*
 * Takes a request under /api/ from its URL to a JSON reply. Verb and path pick an operation, the
 * request is recorded, and then it is checked for a valid sign-in and for ids of another member
 * before the operation's own answer runs. A disturbance can end the request ahead of those checks,
 * or take the place of the reply once the operation has already done its work.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';

import { disturbanceOf, disturbReply, disturbRequest, record } from './control.ts';
import { readJson, sendJson } from './http.ts';
import { type Operation, refusal } from './operation.ts';
import { resources } from './resources/index.ts';
import { noteUser } from './services/push-service.ts';
import { type Account, accountOfToken } from './world/accounts.ts';

export const operations = resources.flat();

/** As it is declared: "GET Common/GetStates/:countryID". */
export const nameOf = ({ verb, segments }: Operation) => `${verb} ${segments.join('/')}`;

/** Answers the requests to the back end. */
export async function answerOperation(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  const path = url.pathname.replace('/api/', '');
  // Splitting comes before decoding, so an encoded slash stays inside its segment: "a%2Fb" is one
  // segment, "a/b" two. A malformed escape throws, which server.ts answers with 500.
  const segments = path.split('/').map(decodeURIComponent);
  const operation = findOperation(request.method, segments);
  if (!operation) {
    console.error(`The back end has no operation ${request.method} ${path}.`);
    sendJson(response, refusal(`Unknown operation: ${request.method} ${path}`), 404);
    return;
  }

  const token = request.headers.authorization?.replace('Bearer ', '');
  const account = token === undefined ? undefined : accountOfToken(token);
  if (account) noteUser(request, account);
  const name = nameOf(operation);
  const body = await readJson(request);
  record({ operation: name, path, accountID: account?.user.id, body });

  const disturbance = disturbanceOf(name, account?.user.id);
  if (disturbance && (await disturbRequest(disturbance, response))) return;

  // A token without an account is refused even where the operation is open. Sending no token at
  // all is fine there.
  const isSignedOut = token !== undefined && !account;
  if (isSignedOut || (!operation.open && !account)) {
    sendJson(response, refusal('Please sign in again.'), 401);
    return;
  }
  const params = paramsOf(operation, segments);
  if (account && !isOwn(params, account)) {
    sendJson(response, refusal('This belongs to another member.'), 403);
    return;
  }
  const origin = `http://${request.headers.host ?? ''}`;
  const reply = await operation.answer({ params, query: url.searchParams, body, account, origin });
  if (!disturbance || !disturbReply(disturbance, response)) sendJson(response, reply);
}

export function findOperation(verb: string | undefined, segments: string[]): Operation | undefined {
  // The first match in declared order wins, so a fixed segment must be declared before a parameter
  // in the same place.
  return operations.find(
    (operation) =>
      operation.verb === verb &&
      operation.segments.length === segments.length &&
      operation.segments.every((segment, at) => segment.startsWith(':') || segment === segments[at]),
  );
}

function paramsOf(operation: Operation, segments: string[]): Record<string, string> {
  // For "Common/GetStates/:countryID", the path "Common/GetStates/5" gives { countryID: '5' }.
  // Values stay strings.
  return Object.fromEntries<string>(
    operation.segments.flatMap((segment, at) =>
      segment.startsWith(':') ? [[segment.slice(1), segments[at] ?? '']] : [],
    ),
  );
}

/**
 * An id that the route doesn't have sets no limit. Text that is no number becomes NaN, equals no
 * id and is refused.
 */
function isOwn({ memberID, userID }: Partial<Record<string, string>>, { user }: Account): boolean {
  return (
    (memberID === undefined || Number(memberID) === user.memberInfo.id) &&
    (userID === undefined || Number(userID) === user.id)
  );
}
