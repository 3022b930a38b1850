import { HttpClient, HttpContext, HttpContextToken } from '@angular/common/http';
import { inject, Injector, Service } from '@angular/core';
import { catchError, defer, Observable, of, retry, throwError } from 'rxjs';

import { environment } from '../../environments/environment';
import { Reply } from '../models/reply.model';
import { AuthenticationService } from './authentication.service';
import { SharedService } from './shared.service';

/** Whether the server answered the last attempt: without an answer nobody knows if it was carried out. */
export const ANSWERED = new HttpContextToken(() => true);

/** How often a request is sent while it fails, and who hears of the failure beside the caller. */
export interface Attempts {
  readonly most: number;
  readonly repeatUnanswered: boolean;
  readonly reportTo: 'app' | 'console' | 'caller';
}

export const retried: Attempts = { most: 3, repeatUnanswered: true, reportTo: 'app' };
/** For what adds, toggles, orders or redeems: sent again only when the server has said that it failed. */
export const neverTwice: Attempts = { ...retried, repeatUnanswered: false };
export const singleAttempt: Attempts = { ...retried, most: 1 };
export const bare: Attempts = { most: 1, repeatUnanswered: false, reportTo: 'caller' };
/** The same without the event that ends a pull-to-refresh. */
export const quiet: Attempts = { ...retried, reportTo: 'console' };
export const quietNeverTwice: Attempts = { ...neverTwice, reportTo: 'console' };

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

/** The one way to the back end. Nothing is sent before the caller subscribes; each subscription sends anew. */
@Service()
export class RestClient {
  private readonly http = inject(HttpClient);
  private readonly shared = inject(SharedService);
  private readonly injector = inject(Injector);

  private readonly httpOptions = () => ({ 'Content-Type': 'application/json' });
  private readonly httpOptionsWithAuth = () => {
    const token = this.injector.get(AuthenticationService).currentUserValue?.token;
    return { ...this.httpOptions(), ...(token && { Authorization: `Bearer ${token}` }) };
  };

  /** Operations for a signed-in member. */
  readonly authorised = this.verbs(this.httpOptionsWithAuth);
  /** Operations that need nobody signed in. */
  readonly plain = this.verbs(this.httpOptions);
  /** Files, sent as they are to the content network. */
  readonly cdn = this.verbs(() => ({}), environment.cdnApiUrl);

  constructor() {
    this.shared.onApiFailure.subscribe(() => void this.shared.pullToRefreshEvent?.target.complete());
  }

  private verbs(headers: () => Record<string, string>, base = environment.apiUrl) {
    const below = (address: Path) => () => `${base}/${address()}`;
    return {
      get: <Data>(address: Path, attempts = retried) =>
        this.send<Data>('GET', below(address), undefined, headers, attempts),
      post: <Data>(address: Path, body?: unknown, attempts = retried) =>
        this.send<Data>('POST', below(address), body, headers, attempts),
    };
  }

  private send<Data>(
    verb: string,
    address: Path,
    body: unknown,
    headers: () => Record<string, string>,
    attempts: Attempts,
  ): Observable<Reply<Data>> {
    return defer(() => {
      const context = new HttpContext();
      return defer(() => this.http.request<Reply<Data>>(verb, address(), { body, context, headers: headers() })).pipe(
        retry({
          count: attempts.most - 1,
          delay: (failure) =>
            attempts.repeatUnanswered || context.get(ANSWERED) ? of(true) : throwError(() => failure as unknown),
        }),
        catchError((failure: unknown) => this.handleError(failure, attempts)),
      );
    });
  }

  private handleError(failure: unknown, { reportTo }: Attempts): Observable<never> {
    if (reportTo !== 'caller') console.error('A request failed:', failure);
    if (reportTo === 'app') this.shared.onApiFailure.next('no-internet');
    return throwError(() => failure);
  }
}
