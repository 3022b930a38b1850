/*
 * Compares the requests that the app makes with the operations that the development back end
 * knows, in both directions. It calls the operations of ApiService and a list of
 * AuthenticationService methods with sample arguments, catches the requests in Angular's testing
 * controller instead of sending them, and looks each up by verb and path. A new operation of
 * ApiService is included by itself; a new request of AuthenticationService must be added to the
 * list by hand.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { isObservable, merge } from 'rxjs';

import { environment } from '../../environments/environment';
import { UserModel } from '../models/user.model';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';

interface StandIn {
  operations: { verb: string; segments: string[] }[];
  findOperation: (verb: string, segments: string[]) => StandIn['operations'][number] | undefined;
  nameOf: (operation: StandIn['operations'][number]) => string;
}

// The stand-in world is no part of the app's build, so it is loaded by its address.
const standIn = '/dev-backend/rest.ts';

it('spells the operations as the stand-in back end does', async () => {
  const { operations, findOperation, nameOf } = (await import(/* @vite-ignore */ standIn)) as StandIn;
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  // This argument works as a value, as a body and as a callback.
  const sample = () => 1;
  // Each operation is called without a "this", and with more arguments than it may need, as
  // JavaScript ignores the surplus.
  const operationsOfAll = Object.values(TestBed.inject(ApiService)).map((operation): unknown =>
    Reflect.apply(operation, undefined, [sample, sample, sample, sample, sample, sample]),
  );
  const member = TestBed.inject(AuthenticationService);
  // HttpClient makes a request only when its observable is subscribed to, so merging them sets
  // them all off at once.
  const requests = merge(
    ...operationsOfAll.filter((reply) => isObservable(reply)),
    member.login({}),
    member.authenticateMemberID(1, 'a'),
    member.AuthenticateMemberID(1, 'a'),
    member.issueHandOffToken(),
    member.getCountryByChannelID(1),
    member.GetCountryByCommunityID(1),
    member.getCountryByRegionID(1),
    member.GetUpdateAppDetail(),
    member.checkMemberRefferalCode('a'),
    member.updatePostViews({ ID: 'a' }),
    member.updatePostViewsSql({ ID: 1, views: 1 }),
    member.emailConfirmation({} as UserModel),
    member.GetLumavoQRCode('a'),
    member.UpdateDiscountSerials('a', 1, 1, 'member'),
  ).subscribe();
  // The requests are never answered and would otherwise stay open after the test.
  onTestFinished(() => requests.unsubscribe());

  const base = `${environment.apiUrl}/`;
  const asked = TestBed.inject(HttpTestingController)
    .match(({ url }) => url.startsWith(base))
    .map(({ request: { method, url } }) => {
      // With the base and the query cut off, "members/1?full=1" becomes "members/1" and is looked
      // up as the segments "members" and "1".
      const [path = ''] = url.replace(base, '').split('?');
      return { request: `${method} ${path}`, operation: findOperation(method, path.split('/')) };
    });
  const unanswered = asked.filter(({ operation }) => !operation).map(({ request }) => request);
  const neverAsked = operations
    .filter((candidate) => !asked.some(({ operation }) => operation === candidate))
    .map(nameOf);
  // Both lists are compared at once, so that a failure names the mismatches of both directions
  // together.
  expect({ unanswered, neverAsked }).toEqual({ unanswered: [], neverAsked: [] });
});
