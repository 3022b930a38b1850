import { HttpClient } from '@angular/common/http';
import { inject, Service } from '@angular/core';
import { catchError, defer, identity, map, Observable, retry, tap, throwError, timeout, timer } from 'rxjs';

import { environment } from '../../environments/environment';
import { Reply } from '../models/reply.model';
import { MemberSession } from './member-session';
import { SharedService } from './shared.service';

/** How a request is sent while it fails, and who hears of the failure beside the caller. */
export interface Attempts {
  readonly most: number;
  /**
   * What a request does at the back end. After a change without an answer nobody knows whether it was carried out. One that
   * must happen only `once` is sent again only after an answer that says it was not.
   */
  readonly does: 'read' | 'change' | 'once';
  readonly reportTo: 'app' | 'console' | 'caller';
  /** Milliseconds for all attempts together. */
  readonly timeLimit: number;
  /** Unless it says no, it ends with the session in which it began. */
  readonly isOfSession?: boolean;
}

export const retried: Attempts = { most: 3, does: 'read', reportTo: 'app', timeLimit: 30_000 };
/** For what sets or removes something, and may do so twice. */
export const repeatable: Attempts = { ...retried, does: 'change' };
/** For what adds, toggles, orders, redeems or uses something up, counts tries or sends a letter. */
export const neverTwice: Attempts = { ...retried, does: 'once' };
export const singleAttempt: Attempts = { ...neverTwice, most: 1 };
/** The member may have to approve it on the phone before there is an answer. */
export const payment: Attempts = { ...singleAttempt, timeLimit: 90_000 };
/** One try, of whose failure only the caller hears. */
export const bare: Attempts = { ...retried, most: 1, reportTo: 'caller' };
/** As `retried`, but a failure doesn't end the spinner of a list that is being pulled. */
export const quiet: Attempts = { ...retried, reportTo: 'console' };
export const quietNeverTwice: Attempts = { ...neverTwice, reportTo: 'console' };
/** For what signs somebody in, whoever was there before, and what visitors ask. */
export const ofNobody = (attempts: Attempts): Attempts => ({ ...attempts, isOfSession: false });
export const upload: Attempts = { ...neverTwice, timeLimit: 180_000 };

/** Why a request has failed, in the words of the back end, if it has any. */
export class RequestFailure extends Error {}

/** No answer tells whether it was carried out: the caller asks how things stand, or says that nobody knows. */
export class UnknownOutcome extends RequestFailure {}

/** Without a connection, the request has never left the phone. */
export class Offline extends RequestFailure {
  override readonly message = 'You are offline: nothing has been sent. Please try again once you are connected.';
}

/** Milliseconds before the second try; longer before the third. A network that is just back needs a moment. */
const PAUSE = 500;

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

/** Where a list has lost a record, the others still show. Some replies are a pair of the rows and their number. */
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
    const inSession = attempts.isOfSession === false ? identity : this.session.bound<Reply<Data>>();
    return defer(() => {
      const url = `${base}/${address()}`;
      const headers: Record<string, string> = body instanceof File ? {} : { 'Content-Type': 'application/json' };
      // On the way back through its history, a browser repeats the answers that it has kept, however old.
      const cache = attempts.does === 'once' ? 'no-store' : 'default';
      /** A try without an answer may have been carried out, whatever became of the others. */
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
