import { firstValueFrom, map, MonoTypeOperatorFunction, Observable, OperatorFunction } from 'rxjs';

import { Reply } from '../models/reply.model';

/** What the back end says when it refuses, for the member to read. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly kind: 'warning' | 'error' = 'warning',
  ) {
    super(message);
  }
}

/**
 * Fails with the back end's message when it has refused, or with these words:
 * `this.api.GetReviews(id, page).pipe(unlessRefused())`.
 */
export function unlessRefused<Data>(
  kind?: Refusal['kind'],
  words?: string,
): OperatorFunction<Reply<Data>, Reply<Data>> {
  return map((reply) => {
    if (reply.status === 'success') return reply;
    throw new Refusal(words ?? reply.message, kind);
  });
}

/**
 * For lists that the back end refuses when they are empty: `this.api.GetMemberFollowedEvents(id).pipe(noneIfRefused())`.
 * With a status, only a refusal of that kind says so.
 */
export function noneIfRefused<Row>(status?: 'warning'): MonoTypeOperatorFunction<Reply<Row[] | null>> {
  return map((reply) => {
    const isNone = reply.status !== 'success' && (!status || reply.status === status);
    return isNone ? { ...reply, status: 'success', data: [] } : reply;
  });
}

/** Sends the request. In a task of `oneAtATime` the member reads why it was refused, and the task ends there. */
export function accepted<Data>(
  request: Observable<Reply<Data>>,
  kind?: Refusal['kind'],
  words?: string,
): Promise<Reply<Data>> {
  return firstValueFrom(request.pipe(unlessRefused(kind, words)));
}
