import { firstValueFrom, map, Observable, OperatorFunction } from 'rxjs';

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

/** Sends the request. In a task of `oneAtATime` the member reads why it was refused, and the task ends there. */
export function accepted<Data>(
  request: Observable<Reply<Data>>,
  kind?: Refusal['kind'],
  words?: string,
): Promise<Reply<Data>> {
  return firstValueFrom(request.pipe(unlessRefused(kind, words)));
}
