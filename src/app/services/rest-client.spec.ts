import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';

import { environment } from '../../environments/environment';
import { UserModel } from '../models/user.model';
import { AuthenticationService } from './authentication.service';
import { ErrorInterceptor } from './error.interceptor';
import { JwtInterceptor } from './jwt.interceptor';
import {
  bare,
  neverTwice,
  Offline,
  path,
  payment,
  quiet,
  RestClient,
  retried,
  SessionOver,
  singleAttempt,
  UnknownOutcome,
} from './rest-client';
import { SharedService } from './shared.service';

const member = { id: 1001, token: 'token-of-amina' } as UserModel;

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

it.each([
  { attempts: retried, reply: serverError, sent: 3, events: 1, why: 'a read is repeated' },
  { attempts: retried, reply: unanswered, sent: 3, events: 1, why: 'also when nobody answers' },
  { attempts: neverTwice, reply: serverError, sent: 3, events: 1, why: 'the server says that nothing was stored' },
  { attempts: neverTwice, reply: unanswered, sent: 1, events: 1, isUnknown: true, why: 'it may have been stored' },
  { attempts: neverTwice, reply: noGateway, sent: 1, events: 1, isUnknown: true, why: 'the gateway does not know' },
  { attempts: singleAttempt, reply: serverError, sent: 1, events: 1, why: 'a payment' },
  { attempts: bare, reply: serverError, sent: 1, events: 0, why: 'left to the caller' },
  { attempts: quiet, reply: serverError, sent: 3, events: 0, why: 'no pull-to-refresh waits for it' },
])('sends a failing request $sent times: $why', ({ attempts, reply, sent, events, isUnknown = false }) => {
  const { client, server, listener, failures, events: raised } = setUp();
  client.post(path`Post/LikePost`, {}, attempts).subscribe(listener);

  for (let attempt = 1; attempt <= sent; attempt++) {
    server.expectOne(`${environment.apiUrl}/Post/LikePost`).flush(null, reply);
  }
  server.verify();
  expect(failures).toEqual([isUnknown ? expect.any(UnknownOutcome) : reply.statusText]);
  expect(raised).toHaveLength(events);
});

it('knows that nothing has left a phone without a connection', () => {
  const { client, server, listener, failures } = setUp();
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValueOnce(false);
  client.post(path`Member/MakePayment`, {}, payment).subscribe(listener);
  server.expectOne(() => true).flush(null, unanswered);
  expect(failures).toEqual([expect.any(Offline)]);
});

it('shows the rest of a list that has lost a record', () => {
  const { client, server } = setUp();
  const lists: unknown[] = [];
  client.get(path`Post/GetTimeLine2/1`).subscribe(({ data }) => lists.push(data));
  server.expectOne(() => true).flush({ status: 'success', message: '', data: [{ id: 1 }, null, { id: 2 }] });
  expect(lists).toEqual([[{ id: 1 }, { id: 2 }]]);
});

it('takes an answer that never comes for a lost one', () => {
  vi.useFakeTimers();
  const { client, server, listener, failures } = setUp();
  client.post(path`Member/SubscribeChannel`, {}, neverTwice).subscribe(listener);
  server.expectOne(`${environment.apiUrl}/Member/SubscribeChannel`);
  vi.advanceTimersByTime(neverTwice.timeLimit);
  expect(failures).toEqual([expect.any(UnknownOutcome)]);
  server.verify();
  vi.useRealTimers();
});

it.each([
  { value: 'a/b?c#d%', segment: 'a%2Fb%3Fc%23d%25', why: 'it stays one segment' },
  { value: 'x@lumavo.example', segment: 'x%40lumavo.example', why: 'an address' },
  { value: '..', segment: undefined, why: 'the browser would fold the address' },
  { value: '.', segment: undefined, why: 'the same' },
])('puts $value into an address: $why', ({ value, segment }) => {
  const { client, server, listener, failures } = setUp();
  client.get(path`Member/CheckingEmail/${value}/${7}`).subscribe(listener);

  if (segment) server.expectOne(`${environment.apiUrl}/Member/CheckingEmail/${segment}/7`);
  else expect(failures).toHaveLength(1);
  server.verify();
});

it('signs the member out at the first 401 and sends the next attempts without the token', () => {
  const { client, server, authentication, listener, failures } = setUp();
  authentication.keepMember(member);
  client.get(path`Common/GetCountries`).subscribe(listener);

  const tokens = [1, 2, 3].map(() => {
    const attempt = server.expectOne(`${environment.apiUrl}/Common/GetCountries`);
    attempt.flush({ message: 'Please sign in again.' }, { status: 401, statusText: 'Unauthorized' });
    return attempt.request.headers.get('Authorization');
  });

  expect(tokens).toEqual(['Bearer token-of-amina', null, null]);
  expect(authentication.currentUserValue).toBeNull();
  expect(localStorage).toHaveLength(0);
  expect(failures).toEqual([expect.any(SessionOver)]);
});
