import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { isObservable } from 'rxjs';

import { environment } from '../../environments/environment';
import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';

interface StandIn {
  operations: { verb: string; segments: string[] }[];
  findOperation: (verb: string, segments: string[]) => StandIn['operations'][number] | undefined;
}

// The app is built without it, so it is loaded by its address.
const standIn = '/dev-backend/rest.ts';

it('spells the operations as the stand-in back end does', async () => {
  const { operations, findOperation } = (await import(/* @vite-ignore */ standIn)) as StandIn;
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const member = TestBed.inject(AuthenticationService);
  const [, ...names] = Object.getOwnPropertyNames(AuthenticationService.prototype);
  const own = names.map((name): unknown => Reflect.get(member, name));
  // Will do as a value, as a body and as a callback.
  const sample = () => 1;
  for (const operation of [...Object.values(TestBed.inject(ApiService)), ...own]) {
    if (typeof operation !== 'function') continue;
    const reply: unknown = Reflect.apply(operation, member, [sample, sample, sample, sample, sample, sample]);
    if (isObservable(reply)) reply.subscribe();
  }

  const base = `${environment.apiUrl}/`;
  const asked = TestBed.inject(HttpTestingController)
    .match(({ url }) => url.startsWith(base))
    .map(({ request: { method, url } }) => {
      const [path = ''] = url.replace(base, '').split('?');
      return { request: `${method} ${path}`, operation: findOperation(method, path.split('/')) };
    });
  const unanswered = asked.filter(({ operation }) => !operation).map(({ request }) => request);
  const neverAsked = operations
    .filter((candidate) => !asked.some(({ operation }) => operation === candidate))
    .map(({ verb, segments }) => `${verb} ${segments.join('/')}`);
  expect({ unanswered, neverAsked }).toEqual({ unanswered: [], neverAsked: [] });
});
