/*
 * Checks how AuthenticationService starts from what the browser has stored, which replies it
 * accepts as a sign-in, and how changes reach subscribers and the next start. `start` sets up the
 * storage and creates the service for each test. The session storage is left alone, which the last
 * test depends on.
 */
import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';

import { openedRecord } from '../helpers/opened-record';
import { Reply } from '../models/reply.model';
import { UserModel } from '../models/user.model';
import { AuthenticationService } from './authentication.service';

/**
 * The numeric id and `memberInfo` are both needed: without them, the service does not take the
 * stored record for a member.
 */
const member = { id: 1001, userName: 'amina', memberInfo: { profileImage: 'amina.jpg' } } as UserModel;

function start(stored?: string): AuthenticationService {
  localStorage.clear();
  // Has to happen before the service is injected, because it reads the stored member while it is
  // being created.
  if (stored !== undefined) localStorage.setItem('currentUser', stored);
  TestBed.configureTestingModule({ providers: [provideHttpClient()] });
  return TestBed.inject(AuthenticationService);
}

it.each([
  { stored: JSON.stringify(member), signedIn: true, why: 'stored at the last sign-in' },
  { stored: undefined, signedIn: false, why: 'nothing stored' },
  { stored: '{"id":', signedIn: false, why: 'cut off' },
  { stored: '"amina"', signedIn: false, why: 'no record' },
  { stored: '{"userName":"amina"}', signedIn: false, why: 'a record of something else' },
])('starts signed in: $signedIn ($why)', ({ stored, signedIn }) => {
  expect(!!start(stored).currentUserValue).toBe(signedIn);
});

// A `flag` of null means that the sign-in is refused, so it also gives the expected result of
// `acceptSignIn`. In the second row, status "success" outweighs code 2: the picture is stored, but
// `isAccountConfirmed: false` makes the flag 0. In the third, code 2 alone lets the member in,
// with flag 0 and no picture.
it.each<{ reply: Partial<Reply<UserModel>>; flag: string | null; picture: string | null; why: string }>([
  { reply: { status: 'success', data: member }, flag: '1', picture: 'amina.jpg', why: 'a missing flag is confirmed' },
  {
    reply: { status: 'success', statusCode: 2, data: { ...member, isAccountConfirmed: false } },
    flag: '0',
    picture: 'amina.jpg',
    why: 'success comes first',
  },
  { reply: { status: 'warning', statusCode: 2, data: member }, flag: '0', picture: null, why: 'to be confirmed' },
  { reply: { status: 'error', data: member }, flag: null, picture: null, why: 'refused' },
])('accepts a sign-in: $why', ({ reply, flag, picture }) => {
  const authentication = start();
  expect(authentication.acceptSignIn(reply as Reply<UserModel>)).toBe(flag !== null);
  expect(!!authentication.currentUserValue).toBe(flag !== null);
  expect(localStorage.getItem('is_account_confirmed')).toBe(flag);
  expect(localStorage.getItem('profilePic')).toBe(picture);
});

it('publishes a changed member to all and keeps the change for the next start', () => {
  const authentication = start(JSON.stringify(member));
  const names: (string | undefined)[] = [];
  // A subscriber gets the present member at once, so 'amina' is in the list before anything
  // changes.
  authentication.currentUser.subscribe((user) => names.push(user?.userName));

  authentication.changeMember((user) => (user.userName = 'amina.k'));

  expect(names).toEqual(['amina', 'amina.k']);
  expect(localStorage.getItem('currentUser')).toContain('amina.k');
});

it.each([
  { next: member, isKept: true, why: 'the member has only loaded the page again' },
  { next: { ...member, id: 1002 }, isKept: false, why: 'somebody else has signed in while the tab slept' },
])('has at the next start what the window kept for a member: $isKept ($why)', ({ next, isKept }) => {
  start(JSON.stringify(member));
  openedRecord.keep('post', { id: 'a1' });
  // Forces a new service at the second start. Its constructor compares the id kept in the session
  // storage, 1001, with that of the stored member: 1001 keeps the record, 1002 clears it.
  TestBed.resetTestingModule();
  start(JSON.stringify(next));
  expect(!!openedRecord.read('post')).toBe(isKept);
});
