/*
 * Tests LiveRoomSocket with the test itself in the role of the chat server. The mocked io() puts a
 * FakeSocket into the shared sockets array, and openPage() creates a page that owns a room and
 * returns a join() that waits for the new socket. From there a test speaks for the server with
 * hear(), answers the request for the history through HttpTestingController, and reads the room's
 * lines. Time is faked, so the delay before the history passes only when the clock is advanced.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { defer, of, throwError } from 'rxjs';

import { LiveEvent, LiveSocketMessage } from '../../models/live-socket-message.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';
import { NotificationService } from '../notification.service';
import { LiveRoomSocket } from './live-room-socket';

/** A connection on which the test is the server. */
class FakeSocket extends EventTarget {
  readonly said: LiveSocketMessage[] = [];
  isOpen = true;
  /**
   * LiveRoomSocket reads this before it sends: while it is false, say() returns false and nothing
   * is emitted.
   */
  active = true;

  /**
   * Listeners added here get only the detail, as with a real socket. RxJS's fromEvent uses
   * addEventListener instead and gets the whole event.
   */
  on(event: string, listener: (content: unknown) => void): void {
    this.addEventListener(event, (heard) => listener((heard as CustomEvent).detail));
  }

  hear(event: string, detail: unknown): void {
    this.dispatchEvent(new CustomEvent(event, { detail }));
  }

  emit(_: string, message: LiveSocketMessage): void {
    this.said.push(message);
  }

  disconnect(): void {
    this.isOpen = false;
  }
}

/**
 * Vitest moves vi.mock above the imports, so the array that its factory uses has to be hoisted as
 * well.
 */
const { sockets } = vi.hoisted(() => ({ sockets: [] as FakeSocket[] }));
vi.mock('socket.io-client', () => ({ io: () => sockets[sockets.push(new FakeSocket()) - 1] }));

const own = '7';

/**
 * LiveRoomSocket calls inject() while it is constructed, so it is made in a field of a component.
 * The two spies stand above it because its rules read them.
 */
@Component({ template: '' })
class PageComponent {
  readonly sessionEnded = vi.fn();
  readonly returned = vi.fn();
  readonly room = new LiveRoomSocket({
    lists: ['chat', 'join', 'buy'],
    onSaid: { sessionEnded: this.sessionEnded },
    onReturn: this.returned,
    moderated: true,
  });
}

function openPage({ failures = 0 } = {}) {
  // Emptied in place, since the mocked io() holds on to this very array.
  sockets.length = 0;
  const keys = { status: 'success', data: { apiKey: 'key', apiURL: 'https://chat.example' } };
  // defer counts down per subscription: with failures = 2, the first two tries throw and the third
  // gets the keys.
  const GetWebSocketsKeys = () => defer(() => (failures-- > 0 ? throwError(() => new Error('lost')) : of(keys)));
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(),
      provideHttpClientTesting(),
      { provide: ApiService, useValue: { GetWebSocketsKeys } },
      { provide: AuthenticationService, useValue: { accountID: Number(own), memberName: 'Amina Khan' } },
      { provide: NotificationService, useValue: {} },
    ],
  });
  const page = TestBed.createComponent(PageComponent);
  const { room } = page.componentInstance;
  const element = page.nativeElement as HTMLElement;
  document.body.append(element);
  element.dispatchEvent(new CustomEvent('ionViewWillEnter'));
  return {
    page,
    room,
    server: TestBed.inject(HttpTestingController),
    join: async (name: string): Promise<FakeSocket> => {
      // The socket appears only after a dynamic import and perhaps some failed tries. Until then
      // this index is undefined and the polling goes on, with a second of fake time per round for
      // the pauses between tries.
      const before = sockets.length;
      room.join(name);
      return vi.waitUntil(() => {
        vi.advanceTimersByTime(1000);
        return sockets[before];
      });
    },
  };
}

const line = (_id: string, event: LiveEvent, more: Partial<LiveSocketMessage> = {}): LiveSocketMessage => ({
  _id,
  doc_id: `1${_id}`,
  socket_user_id: '1',
  username: 'Host',
  stream_id: 'a',
  event,
  data: { message: 'Hello' },
  ...more,
});

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('lists each line once, the history above, and of that only what says something', async () => {
  const { room, server, join } = openPage();
  const socket = await join('a room');
  socket.hear('connected', 3);
  socket.hear('message', line('new', 'chat'));
  socket.hear('message', line('empty but new', 'chat', { data: {} }));
  socket.hear('message', line('own join', 'join', { socket_user_id: own }));
  vi.advanceTimersByTime(1500);
  server
    .expectOne('https://chat.example/getAllDocuments/key/a%20room')
    .flush([
      line('old', 'chat'),
      line('empty', 'chat', { data: {} }),
      line('nameless', 'join', { username: '' }),
      line('own old join', 'join', { socket_user_id: own }),
      line('bought', 'buy'),
      line('bought by nobody', 'buy', { socket_user_id: '' }),
      line('unknown kind', 'donate'),
      line('new', 'chat'),
    ]);
  // The history comes first, with "new" once although it arrived twice. "empty but new" stays,
  // because only lines from the history are dropped for want of a text, and it goes below because
  // the history lacks it.
  expect(room.lines().map(({ _id }) => _id)).toEqual(['old', 'bought', 'new', 'empty but new']);

  socket.hear('message_del', line('old', 'chat', { status: 'deleted' }));
  expect(room.lines()[0]?.status).toBe('deleted');
});

/** A value that can't be turned into a text. */
const trap = { toString: null };

it.each<{ why: string; hostile: object }>([
  { why: 'a name', hostile: line('hostile', 'join', { username: trap as unknown as string }) },
  { why: 'a kind', hostile: { ...line('hostile', 'chat'), event: trap } },
  { why: 'a kind that every table has from birth', hostile: { ...line('hostile', 'chat'), event: 'constructor' } },
  { why: 'a text', hostile: line('hostile', 'chat', { data: { message: trap } }) },
  {
    why: 'a text that anybody could read',
    hostile: line('hostile', 'chat', { data: { message: 'W'.repeat(20_000) } }),
  },
])('goes on after a line with something else for $why, live and in the history', async ({ hostile }) => {
  const { room, server, join } = openPage();
  const socket = await join('a');
  // The good line comes second, so it would be missing if the hostile one stopped the listener.
  for (const message of [hostile, line('after it', 'chat')]) socket.hear('message', message);
  socket.hear('connected', 1);
  vi.advanceTimersByTime(1500);
  server.expectOne('https://chat.example/getAllDocuments/key/a').flush([hostile, line('before', 'chat')]);
  expect(room.lines().map(({ _id }) => _id)).toEqual(['before', 'after it']);
});

it('joins the room as soon as it gets the keys', async () => {
  const { join } = openPage({ failures: 2 });
  expect((await join('a')).isOpen).toBe(true);
});

it('catches up after a gap, and learns of an end in it', async () => {
  const { page, room, server, join } = openPage();
  const { returned, sessionEnded } = page.componentInstance;
  const socket = await join('a');
  const connect = (watchers: number) => {
    socket.hear('connected', watchers);
    vi.advanceTimersByTime(1500);
    return () => server.expectOne('https://chat.example/getAllDocuments/key/a');
  };
  const refused = connect(1);
  expect(returned).not.toHaveBeenCalled();
  // One request and the two repeats of retry(2). After the third failure this history is given up,
  // and no length is remembered.
  for (let attempt = 1; attempt <= 3; attempt++) refused().error(new ProgressEvent('error'));

  const before = [line('end of a rehearsal', 'sessionEnded'), line('before', 'chat')];
  // The first history to arrive, so the end in it counts as old. Its length, 2, is remembered.
  connect(2)().flush(before);
  expect(sessionEnded).not.toHaveBeenCalled();
  // Beyond the first 2 messages lie "meanwhile" and "end", so only the second end is reported.
  connect(3)().flush([...before, line('meanwhile', 'chat'), line('end', 'sessionEnded')]);
  expect(sessionEnded).toHaveBeenCalledOnce();
  expect(returned).toHaveBeenCalledTimes(2);
  expect(room.lines().map(({ _id }) => _id)).toEqual(['before', 'meanwhile']);
  expect(room.watchers()).toBe(3);
});

it('holds one connection, and none after the page', async () => {
  const { page, room, server, join } = openPage();
  const first = await join('a');
  first.hear('connected', 1);
  // This voice is bound to the stay in room a. Joining b replaces the stay and so silences it.
  const { voice } = room;
  const second = await join('b');
  expect(first.isOpen).toBe(false);
  expect(voice.say('chat', 'For those in a')).toBe(false);
  expect(room.voice.say('chat', 'Hi')).toBe(true);
  expect(second.said[0]).toMatchObject({ stream_id: 'b', socket_user_id: own, username: 'Amina Khan', event: 'chat' });

  second.active = false;
  expect(room.voice.say('chat', 'The server has sent me away')).toBe(false);

  second.active = true;
  // Starts the 1500 ms wait for the history, which leaving the page has to cancel. After 5000 ms,
  // verify() fails if a request was made.
  second.hear('connected', 1);
  page.destroy();
  vi.advanceTimersByTime(5000);
  server.verify();
  expect(second.isOpen).toBe(false);
  expect(room.voice.say('chat', 'Too late')).toBe(false);
});
