/*
 * Drives `RestClient` together with the two interceptors against a fake back end and a fake clock.
 * It checks how often a request is sent, which failure the caller gets and how many failure events
 * are raised. `setUp` prepares this for each case and returns the lists that collect failures and
 * events. Further cases cover gaps in lists, the time limit, the encoding of addresses and the end
 * of a session.
 */
import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';

import { environment } from '../../environments/environment';
import { UserModel } from '../models/user.model';
import { AuthenticationService } from './authentication.service';
import { ErrorInterceptor } from './error.interceptor';
import { JwtInterceptor } from './jwt.interceptor';
import {
  Attempts,
  bare,
  neverTwice,
  Offline,
  path,
  payment,
  quiet,
  repeatable,
  RequestFailure,
  RestClient,
  retried,
  singleAttempt,
  UnknownOutcome,
} from './rest-client';
import { SharedService } from './shared.service';

const member = { id: 1001, token: 'token-of-amina' } as UserModel;

// The pauses between tries and the time limit are timers, so a case moves the clock in place of
// waiting.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

function setUp() {
  localStorage.clear();
  vi.spyOn(console, 'error').mockReturnValue();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptorsFromDi()),
      provideHttpClientTesting(),
      { provide: HTTP_INTERCEPTORS, useClass: JwtInterceptor, multi: true },
      { provide: HTTP_INTERCEPTORS, useClass: ErrorInterceptor, multi: true },
    ],
  });
  const failures: unknown[] = [];
  const events: string[] = [];
  TestBed.inject(SharedService).onApiFailure.subscribe((reason) => events.push(reason));
  return {
    client: TestBed.inject(RestClient),
    server: TestBed.inject(HttpTestingController),
    authentication: TestBed.inject(AuthenticationService),
    failures,
    events,
    listener: { error: (failure: unknown) => failures.push(failure) },
  };
}

const unanswered = { status: 0, statusText: 'Unknown Error' };
const serverError = { status: 500, statusText: 'Server Error' };
const noGateway = { status: 502, statusText: 'Bad Gateway' };

/**
 * `unanswered` and `offline` flush the same reply with status 0. They differ only in
 * `navigator.onLine`, which is false for `offline`.
 */
const lost = { unanswered, offline: unanswered, serverError, noGateway };

// `tries` holds the reply to each request in order, so its length is also the number of requests
// expected. With `repeatable`, `unanswered` marks the outcome as unclear and `offline` then ends
// the retries: the failure is `UnknownOutcome`, although the last try failed as `Offline`.
it.each<{ does: Attempts; tries: (keyof typeof lost)[]; fails: Type<Error>; events?: number; why: string }>([
  {
    does: retried,
    tries: ['serverError', 'noGateway', 'unanswered'],
    fails: RequestFailure,
    why: 'a read is repeated',
  },
  { does: repeatable, tries: ['unanswered', 'offline'], fails: UnknownOutcome, why: 'the first one may have arrived' },
  {
    does: neverTwice,
    tries: ['serverError', 'serverError', 'serverError'],
    fails: RequestFailure,
    why: 'the server says that nothing was stored',
  },
  { does: neverTwice, tries: ['serverError', 'unanswered'], fails: UnknownOutcome, why: 'the second may be stored' },
  { does: neverTwice, tries: ['noGateway'], fails: UnknownOutcome, why: 'the gateway does not know' },
  { does: payment, tries: ['offline'], fails: Offline, why: 'nothing has left the phone' },
  { does: singleAttempt, tries: ['serverError'], fails: RequestFailure, why: 'the caller may try again' },
  { does: bare, tries: ['serverError'], fails: RequestFailure, events: 0, why: 'left to the caller' },
  { does: quiet, tries: ['offline'], fails: Offline, events: 0, why: 'no pull-to-refresh waits for it' },
])('after $tries it has failed as $fails.name: $why', ({ does, tries, fails, events = 1 }) => {
  const { client, server, listener, failures, events: raised } = setUp();
  const network = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(tries[0] !== 'offline');
  client.post(path`Post/LikePost`, {}, does).subscribe(listener);
  for (const [at, reply] of tries.entries()) {
    // The client asks whether there is a network when a try begins, so this is set before.
    network.mockReturnValue(tries[at + 1] !== 'offline');
    server.expectOne(`${environment.apiUrl}/Post/LikePost`).flush(null, lost[reply]);
    // The pauses are 500 ms after the first try and 500 * 2 ** 2 = 2000 ms after the second, so
    // this step is long enough for either.
    vi.advanceTimersByTime(2000);
  }
  // The clock has also moved on after the last reply, so a try too many would show up here.
  server.verify();
  // Constructors are compared because `UnknownOutcome` and `Offline` extend `RequestFailure`:
  // `instanceof` would accept them in its place.
  expect(failures.map((failure) => (failure as object).constructor)).toEqual([fails]);
  expect(raised).toHaveLength(events);
});

// In the second row, 0 is not an object, so `withoutGaps` doesn't take it for a list of records
// and leaves the null where it is.
it.each([
  { data: [{ id: 1 }, null, { id: 2 }], shown: [{ id: 1 }, { id: 2 }], why: 'a lost record' },
  { data: [null, 0], shown: [null, 0], why: 'no rows, and their number' },
])('shows what is left of $data: $why', ({ data, shown }) => {
  const { client, server } = setUp();
  const lists: unknown[] = [];
  client.get(path`Post/GetTimeLine2/1`).subscribe((reply) => lists.push(reply.data));
  server.expectOne(() => true).flush({ status: 'success', message: '', data });
  expect(lists).toEqual([shown]);
});

it('fails with an unknown outcome when no answer comes in time', () => {
  const { client, server, listener, failures } = setUp();
  client.post(path`Member/SubscribeChannel`, {}, neverTwice).subscribe(listener);
  server.expectOne(`${environment.apiUrl}/Member/SubscribeChannel`);
  // The limit sits outside the retries and covers all tries together, so reaching it ends the
  // request and no second one is sent.
  vi.advanceTimersByTime(neverTwice.timeLimit);
  expect(failures).toEqual([expect.any(UnknownOutcome)]);
  server.verify();
});

it.each([
  { value: 'a/b?c#d%', segment: 'a%2Fb%3Fc%23d%25', why: 'it stays one segment' },
  { value: 'x@lumavo.example', segment: 'x%40lumavo.example', why: 'an address' },
  { value: '..', segment: undefined, why: 'the browser would fold the address' },
  { value: '.', segment: undefined, why: 'the same' },
])('puts $value into an address: $why', ({ value, segment }) => {
  const { client, server, listener, failures } = setUp();
  client.get(path`Member/CheckingEmail/${value}/${7}`).subscribe(listener);

  // The address is put together on subscription, so the error for `.` and `..` reaches the
  // listener instead of being thrown by `path`, and nothing is sent.
  if (segment) server.expectOne(`${environment.apiUrl}/Member/CheckingEmail/${segment}/7`);
  else expect(failures).toHaveLength(1);
  server.verify();
});

it('ends with the session what was begun in it, also when the back end has ended it', () => {
  const { client, server, authentication, listener, failures } = setUp();
  authentication.keepMember(member);
  const answers: unknown[] = [];
  client.post(path`Member/UpdateMemberProfile`, {}).subscribe({ ...listener, next: (reply) => answers.push(reply) });
  client.get(path`Common/GetCountries`).subscribe(listener);
  const saving = server.expectOne(`${environment.apiUrl}/Member/UpdateMemberProfile`);
  const refused = server.expectOne(`${environment.apiUrl}/Common/GetCountries`);
  expect(refused.request.headers.get('Authorization')).toBe('Bearer token-of-amina');

  refused.flush({ message: 'Please sign in again.' }, { status: 401, statusText: 'Unauthorized' });
  expect(authentication.currentUserValue).toBeNull();
  expect(localStorage).toHaveLength(0);
  // The next member is there before the timers run: a retry left over from the first session would
  // now go out in the name of this one.
  authentication.keepMember({ ...member, id: 1002 });
  vi.runAllTimers();

  expect(saving.cancelled).toBe(true);
  server.verify();
  // The end of the session unsubscribes the listeners, so even the request that was answered with
  // 401 reports no failure.
  expect([answers, failures]).toEqual([[], []]);
});
