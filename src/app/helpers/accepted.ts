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
 * A refused reply becomes an error, with `words` or else the back end's own message:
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
 * The back end refuses some lists when they are empty. Such a refusal becomes an empty list here:
 * `this.api.GetMemberFollowedEvents(id).pipe(noneIfRefused())`. With `'warning'`, a refusal with the status "error" is a failure.
 */
export function noneIfRefused<Row>(status?: 'warning'): MonoTypeOperatorFunction<Reply<Row[] | null>> {
  return map((reply) => {
    if (reply.status === 'success') return reply;
    if (status && reply.status !== status) throw new Refusal(reply.message);
    return { ...reply, status: 'success', data: [] };
  });
}

/** For a list that needs the answer of another request first. If that request is refused, the list is refused, too. */
export function ifAccepted<Data, Row>(
  load: (data: Data) => Observable<Reply<Row[] | null>>,
): OperatorFunction<Reply<Data>, Reply<Row[] | null>> {
  return switchMap((reply) => (reply.status === 'success' ? load(reply.data) : of({ ...reply, data: null })));
}

/**
 * Some lists come with a status that says "refused". Their rows are shown all the same:
 * `this.api.getReligions().pipe(evenIfRefused())`.
 */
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
