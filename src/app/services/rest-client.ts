import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { catchError, defer, identity, map, Observable, retry, tap, throwError, timeout, timer } from 'rxjs';

import { environment } from '../../environments/environment';
import { Reply } from '../models/reply.model';
import { MemberSession } from './member-session';
import { SharedService } from './shared.service';

/** How a request is sent again after a failure, and who is told of it. */
export interface Attempts {
  readonly most: number;
  /**
   * What a request does at the back end. A "read" changes nothing. A "change" may be sent again. What must happen only "once" is
   * only sent again if the answer says that it was not carried out.
   */
  readonly does: 'read' | 'change' | 'once';
  readonly reportTo: 'app' | 'console' | 'caller';
  /** Milliseconds for all attempts together. */
  readonly timeLimit: number;
  /** Whether the request ends with the session in which it was sent. True if missing. */
  readonly isOfSession?: boolean;
}

export const retried: Attempts = { most: 3, does: 'read', reportTo: 'app', timeLimit: 30_000 };
/** For operations that set or remove something. It does no harm if they are carried out twice. */
export const repeatable: Attempts = { ...retried, does: 'change' };
/**
 * For operations that must not be carried out twice: they add, order, redeem or use up something, turn something on or off, count
 * tries or send an e-mail.
 */
export const neverTwice: Attempts = { ...retried, does: 'once' };
export const singleAttempt: Attempts = { ...neverTwice, most: 1 };
/** The answer may take long, since the member may have to approve the payment on the phone. */
export const payment: Attempts = { ...singleAttempt, timeLimit: 90_000 };
/** One try. Only the caller is told of a failure. */
export const bare: Attempts = { ...retried, most: 1, reportTo: 'caller' };
/** As `retried`, but a failure doesn't end the spinner of a list that is being pulled. */
export const quiet: Attempts = { ...retried, reportTo: 'console' };
export const quietNeverTwice: Attempts = { ...neverTwice, reportTo: 'console' };
/** For requests that sign somebody in, and for those of visitors: they don't end with the session of a member. */
export const ofNobody = (attempts: Attempts): Attempts => ({ ...attempts, isOfSession: false });
export const upload: Attempts = { ...neverTwice, timeLimit: 180_000 };

/** A failed request. The message is that of the back end, if there is one. */
export class RequestFailure extends Error {}

/**
 * There was no answer, so nobody knows whether the request was carried out. The caller has to ask the back end, or to tell the
 * member.
 */
export class UnknownOutcome extends RequestFailure {}

/** There was no connection, so nothing was sent. */
export class Offline extends RequestFailure {
  override readonly message = 'You are offline: nothing has been sent. Please try again once you are connected.';
}

/** Milliseconds before the second try; longer before the third. A network that is just back needs a moment. */
const PAUSE = 500;

/** The part of an address after that of the back end. It is put together when a request is sent. */
export type Path = () => string;

/** Puts each value into the address as one segment, whatever it holds: path`Member/GetMemberProfile/${memberID}`. */
export function path(fixed: TemplateStringsArray, ...values: (string | number | boolean)[]): Path {
  return () => String.raw({ raw: fixed }, ...values.map(segment));
}

function segment(value: string | number | boolean): string {
  const text = String(value);
  // These two are not changed by the encoding. The browser would shorten the address, and another operation would be called.
  if (text === '.' || text === '..') throw new Error(`"${text}" can't be part of an address.`);
  return encodeURIComponent(text);
}

/**
 * Some lists have null in place of a deleted record, which is left out here. Lists of lists stay as they are: those are pairs of
 * the rows and their number.
 */
function withoutGaps<Data>(reply: Reply<Data>): Reply<Data> {
  const { data } = reply;
  const isList = Array.isArray(data) && data.every((row) => typeof row === 'object' && !Array.isArray(row));
  return isList && data.includes(null) ? { ...reply, data: data.filter((row) => row !== null) as Data } : reply;
}

/** The one way to the back end. Nothing is sent before the caller subscribes; each subscription sends anew. */
@Service()
export class RestClient {
  private readonly http = inject(HttpClient);
  private readonly session = inject(MemberSession);
  private readonly shared = inject(SharedService);

  /** Sends files to the content network. */
  readonly cdn = {
    post: <Data>(address: Path, file: File) => this.send<Data>('POST', environment.cdnApiUrl, address, file, upload),
  };

  constructor() {
    this.shared.onApiFailure.subscribe(() => void this.shared.pullToRefreshEvent?.target.complete());
  }

  get<Data>(address: Path, attempts = retried): Observable<Reply<Data>> {
    return this.send('GET', environment.apiUrl, address, undefined, attempts);
  }

  post<Data>(address: Path, body?: unknown, attempts = retried): Observable<Reply<Data>> {
    return this.send('POST', environment.apiUrl, address, body, attempts);
  }

  private send<Data>(verb: string, base: string, address: Path, body: unknown, attempts: Attempts) {
    const inSession = attempts.isOfSession === false ? identity : this.session.bound<Reply<Data>>();
    return defer(() => {
      const url = `${base}/${address()}`;
      const headers: Record<string, string> = body instanceof File ? {} : { 'Content-Type': 'application/json' };
      // After a step back in the history, a browser may repeat an old answer that it has stored. "no-store" prevents that.
      const cache = attempts.does === 'once' ? 'no-store' : 'default';
      /** Whether a try got no answer. That one may have been carried out, whatever happened to the others. */
      let isUnclear = false;
      const isFinal = (failure: unknown) => failure instanceof Offline || (isUnclear && attempts.does === 'once');
      return this.http.request<Reply<Data>>(verb, url, { body, cache, headers }).pipe(
        tap({ error: (failure) => (isUnclear ||= failure instanceof UnknownOutcome) }),
        retry({
          count: attempts.most - 1,
          delay: (failure: unknown, tries) =>
            isFinal(failure) ? throwError(() => failure) : timer(PAUSE * tries ** 2),
        }),
        timeout({ first: attempts.timeLimit, with: () => throwError(() => new UnknownOutcome('No answer in time.')) }),
        catchError((failure: Error) => {
          const isUnknown = isUnclear || failure instanceof UnknownOutcome;
          const { message } = failure;
          if (!isUnknown) return this.handleError(failure, attempts);
          return this.handleError(
            attempts.does === 'read' ? new RequestFailure(message) : new UnknownOutcome(message),
            attempts,
          );
        }),
        map(withoutGaps),
      );
    }).pipe(inSession);
  }

  private handleError(failure: unknown, { reportTo }: Attempts): Observable<never> {
    if (reportTo !== 'caller') console.error('A request failed:', failure);
    if (reportTo === 'app') this.shared.onApiFailure.next('no-internet');
    return throwError(() => failure);
  }
}
