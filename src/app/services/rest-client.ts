import { HttpClient, HttpContext, HttpContextToken } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { catchError, defer, map, Observable, of, retry, throwError, timeout } from 'rxjs';

import { environment } from '../../environments/environment';
import { Reply } from '../models/reply.model';
import { SharedService } from './shared.service';

/** Whether the latest failure said that the request was not carried out. Without such an answer nobody knows. */
export const NOT_CARRIED_OUT = new HttpContextToken(() => false);

/** Whether the request belonged to a session that the back end has ended. */
export const SESSION_OVER = new HttpContextToken(() => false);

/** How a request is sent while it fails, and who hears of the failure beside the caller. */
export interface Attempts {
  readonly most: number;
  /** It must not happen twice: it is sent again only after an answer that says it was not carried out. */
  readonly once: boolean;
  readonly reportTo: 'app' | 'console' | 'caller';
  /** Milliseconds for all attempts together. */
  readonly timeLimit: number;
}

export const retried: Attempts = { most: 3, once: false, reportTo: 'app', timeLimit: 30_000 };
/** For what adds, toggles, orders, redeems or uses something up, counts tries or sends a letter. */
export const neverTwice: Attempts = { ...retried, once: true };
export const singleAttempt: Attempts = { ...neverTwice, most: 1 };
/** The member may have to approve it on the phone before there is an answer. */
export const payment: Attempts = { ...singleAttempt, timeLimit: 90_000 };
export const bare: Attempts = { ...retried, most: 1, reportTo: 'caller' };
/** The same without the event that ends a pull-to-refresh. */
export const quiet: Attempts = { ...retried, reportTo: 'console' };
export const quietNeverTwice: Attempts = { ...neverTwice, reportTo: 'console' };
export const upload: Attempts = { ...neverTwice, timeLimit: 180_000 };

/** No answer tells whether it was carried out: the caller asks how things stand, or says that nobody knows. */
export class UnknownOutcome extends Error {}

/** Without a connection, the request has never left the phone. */
export class Offline extends Error {
  override readonly message = 'You are offline: nothing has been sent. Please try again once you are connected.';
}

/** The member has been signed out, and has read so. */
export class SessionOver extends Error {}

/** An address below the back end's, put together when it is needed. */
export type Path = () => string;

/** Puts each value into the address as one segment, whatever it holds: path`Member/GetMemberProfile/${memberID}`. */
export function path(fixed: TemplateStringsArray, ...values: (string | number | boolean)[]): Path {
  return () => String.raw({ raw: fixed }, ...values.map(segment));
}

function segment(value: string | number | boolean): string {
  const text = String(value);
  // Encoding leaves these two as they are, and the browser would fold the address: another endpoint would be asked.
  if (text === '.' || text === '..') throw new Error(`"${text}" can't be part of an address.`);
  return encodeURIComponent(text);
}

/** Where a list has lost a record, the others still show. */
function withoutGaps<Data>(reply: Reply<Data>): Reply<Data> {
  const { data } = reply;
  const hasGaps = Array.isArray(data) && data.includes(null);
  return hasGaps ? { ...reply, data: data.filter((row) => row !== null) as Data } : reply;
}

/** The one way to the back end. Nothing is sent before the caller subscribes; each subscription sends anew. */
@Service()
export class RestClient {
  private readonly http = inject(HttpClient);
  private readonly shared = inject(SharedService);

  /** Files, sent as they are to the content network. */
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
    return defer(() => {
      const context = new HttpContext();
      const isOutcomeUnknown = () => attempts.once && !context.get(NOT_CARRIED_OUT);
      const headers: Record<string, string> = body instanceof File ? {} : { 'Content-Type': 'application/json' };
      // On the way back through its history, a browser repeats the answers that it has kept, however old.
      const cache = attempts.once ? 'no-store' : 'default';
      const options = { body, cache, context, headers } as const;
      return defer(() => this.http.request<Reply<Data>>(verb, `${base}/${address()}`, options)).pipe(
        retry({
          count: attempts.most - 1,
          delay: (failure) => (isOutcomeUnknown() ? throwError(() => failure as unknown) : of(true)),
        }),
        timeout(attempts.timeLimit),
        catchError((failure: unknown) => {
          if (isOutcomeUnknown()) return this.handleError(new UnknownOutcome(String(failure)), attempts);
          return this.handleError(context.get(SESSION_OVER) ? new SessionOver(String(failure)) : failure, attempts);
        }),
        map(withoutGaps),
      );
    });
  }

  private handleError(failure: unknown, { reportTo }: Attempts): Observable<never> {
    if (reportTo !== 'caller') console.error('A request failed:', failure);
    if (reportTo === 'app') this.shared.onApiFailure.next('no-internet');
    return throwError(() => failure);
  }
}
