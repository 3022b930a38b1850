/*
 * Checks how `Subscriptions` keeps one state per channel while steps are taken and lists are
 * loaded. The real `Subscriptions` and `AuthenticationService` run against a stubbed `ApiService`,
 * whose reply to a step each test can choose. Every record has the id 7, so within a test all of
 * them stand for the same channel.
 */
import { TestBed } from '@angular/core/testing';
import { asyncScheduler, of, scheduled, Subject, throwError } from 'rxjs';

import { ApiService } from './api.service';
import { AuthenticationService } from './authentication.service';
import { UnknownOutcome } from './rest-client';
import { Subscribable, Subscriptions, SubscriptionStep } from './subscriptions';

const answer = (status = 'success') => of({ status });

function subscriptionsWith(reply: () => unknown = answer) {
  const memberInfo = { id: 5001, numOfSubscribedChannels: 3 };
  // The member's count of 3 comes from this stored record, so it has to be written before the
  // services are injected.
  localStorage.setItem('currentUser', JSON.stringify({ id: 1001, memberInfo }));
  const send = () => reply();
  // Answers later than the call, as a network would, with a joined channel of 6 subscribers.
  const GetChannelByID = () => scheduled([{ status: 'success', data: record(true, 2, 6) }], asyncScheduler);
  const api = { subscribeChannel: send, unSubscribeChannel: send, CancelPendingApproval: send, GetChannelByID };
  TestBed.configureTestingModule({ providers: [{ provide: ApiService, useValue: api }] });
  return {
    subscriptions: TestBed.inject(Subscriptions),
    // A function, so that the count is read after the step and not when the test is set up.
    joined: () => TestBed.inject(AuthenticationService).currentUserValue?.memberInfo?.numOfSubscribedChannels,
  };
}

const record = (isSubscribed: boolean, subscriptionStatusID: 0 | 1 | 2, numOfSubscribers: number, approves = false) =>
  ({ id: 7, isSubscribed, subscriptionStatusID, numOfSubscribers, subscriptionApprovalRequired: approves }) as const;

afterEach(() => localStorage.clear());

// An open channel goes from status 0 to 2 on joining, one that asks for approval to 1, and both
// from 5 to 6 subscribers. The member's own count then goes from 3 to 4. A second tap finds the
// step already taken and changes neither number.
it.each<{ step: SubscriptionStep; from: Subscribable; to: Subscribable; joined: number; why: string }>([
  { step: 'join', from: record(false, 0, 5), to: record(true, 2, 6), joined: 4, why: 'an open channel' },
  { step: 'join', from: record(false, 0, 5, true), to: record(true, 1, 6, true), joined: 4, why: 'a request counts' },
  { step: 'join', from: record(true, 2, 5), to: record(true, 2, 5), joined: 3, why: 'a second tap' },
  { step: 'leave', from: record(true, 2, 5), to: record(false, 2, 4), joined: 3, why: 'an open channel' },
  { step: 'leave', from: record(true, 2, 0, true), to: record(false, 0, 0, true), joined: 3, why: 'never below 0' },
  { step: 'withdraw', from: record(true, 1, 5, true), to: record(false, 0, 4, true), joined: 3, why: 'a request' },
  { step: 'withdraw', from: record(false, 0, 5, true), to: record(false, 0, 5, true), joined: 3, why: 'a second tap' },
])('$step leads from $from to $to: $why', async ({ step, from, to, joined: after }) => {
  const { subscriptions, joined } = subscriptionsWith();
  await subscriptions.take(step, from);
  // `from` still holds the old values: `latest` has to lay the change over it.
  expect(subscriptions.latest(from)).toEqual(to);
  expect(joined()).toBe(after);
});

it('shows one state on all screens: what was changed or loaded last', async () => {
  const { subscriptions } = subscriptionsWith();
  const inList = record(false, 0, 5);
  // Stands for a screen that loads a list: the request starts now, and the test sends its answer
  // later through the subject.
  const load = () => {
    const reply = new Subject<{ data: Subscribable[] }>();
    reply.pipe(subscriptions.renewed()).subscribe();
    return reply;
  };
  const askedBefore = load();
  await subscriptions.take('join', inList);
  // This list was asked for before the join, so its old state must not undo it: 6 subscribers
  // stay, not 5.
  askedBefore.next({ data: [inList] });
  // Hits of the search have texts as ids.
  expect(subscriptions.latest({ ...inList, id: '7' })).toMatchObject({ isSubscribed: true, numOfSubscribers: 6 });
  // Asked for after the join, so this answer wins and 90 replaces 6.
  load().next({ data: [record(true, 2, 90)] });
  expect(subscriptions.latest(inList).numOfSubscribers).toBe(90);
});

it('changes nothing when the back end refuses', async () => {
  // The request itself succeeds here. It is the status in the reply that has to make `take`
  // reject.
  const { subscriptions, joined } = subscriptionsWith(() => answer('error'));
  await expect(subscriptions.take('join', record(false, 0, 5))).rejects.toThrow();
  expect(subscriptions.latest(record(false, 0, 5))).toEqual(record(false, 0, 5));
  expect(joined()).toBe(3);
});

it('shows how things stand when there was no answer', async () => {
  // Without an answer the join may have worked or not, so neither state can be assumed.
  const { subscriptions } = subscriptionsWith(() => throwError(() => new UnknownOutcome()));
  const stranger = record(false, 0, 5);
  await expect(subscriptions.take('join', stranger)).rejects.toThrow(UnknownOutcome);
  // The expected record is the one from `GetChannelByID`. It arrives after the rejection, so the
  // test has to wait for it.
  await vi.waitFor(() => expect(subscriptions.latest(stranger)).toEqual(record(true, 2, 6)));
});
