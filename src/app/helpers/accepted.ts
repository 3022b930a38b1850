import { firstValueFrom, map, MonoTypeOperatorFunction, Observable, of, OperatorFunction, switchMap } from 'rxjs';

import { Reply } from '../models/reply.model';

/** What the back end says when it refuses, for the member to read. */
export class Refusal extends Error {
  constructor(
    message: string | null,
    readonly kind: 'warning' | 'error' = 'warning',
  ) {
    super(message ?? '');
  }
}

/**
 * Fails with the back end's message when it has refused, or with these words:
 * `this.api.getMemberEwalletCoins(id).pipe(unlessRefused())`.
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
 * For lists that the back end refuses once they are empty: `this.api.GetMemberFollowedEvents(id).pipe(noneIfRefused())`. What
 * showed goes then. With a status, only a refusal of that kind says so, and any other fails.
 */
export function noneIfRefused<Row>(status?: 'warning'): MonoTypeOperatorFunction<Reply<Row[] | null>> {
  return map((reply) => {
    if (reply.status === 'success') return reply;
    if (status && reply.status !== status) throw new Refusal(reply.message);
    return { ...reply, status: 'success', data: [] };
  });
}

/** For a list behind another request: where that one is refused, so is the list. */
export function ifAccepted<Data, Row>(
  load: (data: Data) => Observable<Reply<Row[] | null>>,
): OperatorFunction<Reply<Data>, Reply<Row[] | null>> {
  return switchMap((reply) => (reply.status === 'success' ? load(reply.data) : of({ ...reply, data: null })));
}

/** For lists that count whatever the status says, where they come: `this.api.getReligions().pipe(evenIfRefused())`. */
export function evenIfRefused<Row>(): MonoTypeOperatorFunction<Reply<Row[] | null>> {
  return map((reply) => (reply.data ? { ...reply, status: 'success' } : reply));
}

/** Sends the request. In a task of `oneAtATime` the member reads why it was refused, and the task ends there. */
export function accepted<Data>(
  request: Observable<Reply<Data>>,
  kind?: Refusal['kind'],
  words?: string,
): Promise<Reply<Data>> {
  return firstValueFrom(request.pipe(unlessRefused(kind, words)));
}
