import type { Reply } from '../src/app/models/reply.model.ts';
import type { Account } from './world/accounts.ts';

type NamesIn<Pattern extends string> = Pattern extends `${infer Segment}/${infer Rest}`
  ? NamesIn<Segment> | NamesIn<Rest>
  : Pattern extends `:${infer Name}`
    ? Name
    : never;

/** One request, as the operation that answers it sees it. */
export interface Call<Name extends string = string, Body = unknown, Sender = Account> {
  readonly params: Readonly<Record<Name, string>>;
  readonly query: URLSearchParams;
  readonly body: Body;
  readonly account: Sender;
  /** The address at which the app was opened. The services beside the back end have the same. */
  readonly origin: string;
}

type Answer = Reply | Promise<Reply>;

export interface Operation {
  readonly verb: string;
  /** Segments that begin with ":" stand for any value. */
  readonly segments: readonly string[];
  /** Whether visitors may use the operation, too. */
  readonly open: boolean;
  readonly answer: (call: Call<string, unknown, Account | undefined>) => Answer;
}

/**
 * An operation of the back end: `operation('GET Common/GetStates/:countryID', ({ params }) => success(…))`. It needs a
 * signed-in member. A value named "memberID" or "userID" must be the sender's own.
 */
export function operation<const Route extends string, Body = never>(
  route: Route,
  answer: (call: Call<NamesIn<Route>, Body>) => Answer,
): Operation {
  return { ...openOperation(route, answer as never), open: false };
}

/** An operation for visitors, too: the account may be undefined. */
export function openOperation<const Route extends string, Body = never>(
  route: Route,
  answer: (call: Call<NamesIn<Route>, Body, Account | undefined>) => Answer,
): Operation {
  const [verb = '', path = ''] = route.split(' ');
  return { verb, segments: path.split('/'), open: true, answer: answer as Operation['answer'] };
}

export function success(data: unknown = null, message = ''): Reply {
  return { status: 'success', message, data };
}

export function refusal(message: string, status = 'error', data: unknown = null): Reply {
  return { status, message, data };
}
