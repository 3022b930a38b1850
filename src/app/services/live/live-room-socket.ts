import { HttpClient } from '@angular/common/http';
import { inject, signal } from '@angular/core';
import { catchError, EMPTY, forkJoin, fromEvent, Observable, retry, Subscription, switchMap, timer } from 'rxjs';
import type { io as connectTo } from 'socket.io-client';

import { unlessRefused } from '../../helpers/accepted';
import { onVisit } from '../../helpers/pages/on-visit';
import { SocketKey } from '../../models/credentials.model';
import { LiveSessionCommentModel } from '../../models/live-session.model';
import { LiveEvent, LiveSocketMessage, RoomVoice } from '../../models/live-socket-message.model';
import { ApiService } from '../api.service';
import { AuthenticationService } from '../authentication.service';
import { NotificationService } from '../notification.service';
import { OutsideHttp } from '../outside-http';

/** Milliseconds from joining a room until its history is asked for. */
const SETTLING_TIME = 1500;

type Handlers = Partial<Record<LiveEvent, (message: LiveSocketMessage) => void>>;

/** What a screen does with the messages of a room. Kinds that it doesn't name are ignored. */
export interface RoomRules {
  /** The kinds that its chat lists. A new line that "scrolls" is brought into sight. */
  readonly lists: Partial<Record<LiveEvent, 'scrolls' | 'stays'>>;
  /** What else a message does when it is said. */
  readonly onSaid?: Handlers;
  /** Hears the whole history at once, also after a gap: what was said later takes back what was said before. */
  readonly onRemembered?: (messages: readonly LiveSocketMessage[]) => void;
  /** Listens to those who delete lines and send notices. */
  readonly moderated?: boolean;
  /** The history is asked for without the member's token. */
  readonly asVisitor?: boolean;
}

/**
 * The chat room of the session that a screen shows: `room = new LiveRoomSocket({ lists: { chat: 'scrolls' } })`. It is
 * left with the page. Nothing is listed before the server relays it, the member's own lines included.
 */
export class LiveRoomSocket {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly http: HttpClient;
  private readonly notifications = inject(NotificationService);

  private readonly listed = signal<readonly LiveSocketMessage[]>([]);
  private readonly known = new Set<string>();
  /** How long the history was. What it has more after a gap was said while the member watched. */
  private remembered = Infinity;
  private stay?: Subscription;
  private speak?: RoomVoice['say'] | undefined;

  /** The chat, in the order of arrival: what was said before the history came stands above it. */
  readonly lines = this.listed.asReadonly();
  /** The line to bring into sight. */
  readonly latest = signal<LiveSocketMessage | undefined>(undefined);
  /** How many are in the room. */
  readonly watchers = signal(0);

  constructor(private readonly rules: RoomRules) {
    this.http = inject(rules.asVisitor ? OutsideHttp : HttpClient);
    onVisit((visit) => visit.add(() => this.leave()));
  }

  /**
   * For the sheets over the screen, which speak in this room and do nothing else with it. What they still have to say when
   * the screen has joined another one is not for those in there.
   */
  get voice(): RoomVoice {
    const { stay } = this;
    return { say: (event, data) => stay === this.stay && !!this.speak?.(event, data) };
  }

  /** Joins the room of a stream, and leaves the one before. Without the keys the session goes on without its chat. */
  join(room: string): void {
    this.leave();
    this.listed.set([]);
    this.known.clear();
    this.remembered = Infinity;
    this.latest.set(undefined);
    this.watchers.set(0);
    this.stay = forkJoin([import('socket.io-client'), this.api.GetWebSocketsKeys().pipe(unlessRefused())])
      .pipe(switchMap(([{ io }, { data }]) => this.connect(room, data, io)))
      .subscribe({ error: () => undefined });
  }

  leave(): void {
    this.stay?.unsubscribe();
  }

  private connect(room: string, { apiKey, apiURL }: SocketKey, io: typeof connectTo): Observable<never> {
    return new Observable(() => {
      const socket = io(`${apiURL}/gsh`, { auth: { token: apiKey }, query: { ...this.sender(), room } });
      this.speak = (event, data) => {
        // While the connection is only interrupted, it is said as soon as that is back.
        if (socket.active) socket.emit('message', { ...this.sender(), stream_id: room, event, data });
        return socket.active;
      };

      socket.on('connected', (watchers: number) => this.watchers.set(watchers));
      socket.on('onConnectionChanged', (watchers: number) => this.watchers.set(watchers));
      socket.on('message', (message: LiveSocketMessage) => this.hear(message));
      if (this.rules.moderated) {
        socket.on('message_del', (message: LiveSocketMessage) => this.replace(message));
        socket.on('admin_message', ({ message }: { message: string }) => this.notifications.showWarning(message));
      }
      const address = `${apiURL}/getAllDocuments/${apiKey}/${encodeURIComponent(room)}`;
      // Also after a gap, in which the room has gone on.
      const remembering = fromEvent(socket, 'connected')
        .pipe(switchMap(() => timer(SETTLING_TIME).pipe(switchMap(() => this.history(address)))))
        .subscribe((messages) => this.remember(messages));

      return () => {
        remembering.unsubscribe();
        socket.disconnect();
        this.speak = undefined;
      };
    });
  }

  private history(address: string): Observable<LiveSocketMessage[]> {
    return this.http.get<LiveSocketMessage[]>(address).pipe(
      retry(2),
      catchError(() => EMPTY),
    );
  }

  /** Names the member in the room, at this moment. */
  private sender() {
    const { accountID, memberName } = this.authentication;
    return { doc_id: `${accountID}${Date.now()}`, socket_user_id: String(accountID), username: memberName };
  }

  private hear(message: LiveSocketMessage): void {
    if (isNoKind(message)) return;
    this.rules.onSaid?.[message.event]?.(message);
    if (this.isWorthListing(message) && this.list([message]) && this.rules.lists[message.event] === 'scrolls') {
      this.latest.set(message);
    }
  }

  private remember(all: LiveSocketMessage[]): void {
    const messages = all.filter((message) => !isNoKind(message));
    this.rules.onRemembered?.(messages);
    const end = all.slice(this.remembered).find(({ event }) => event === 'sessionEnded' || event === 'sessionend');
    if (end) this.rules.onSaid?.[end.event]?.(end);
    this.remembered = all.length;
    this.list(messages.filter((message) => this.isWorthListing(message) && !isEmpty(message)));
  }

  private isWorthListing({ event, socket_user_id }: LiveSocketMessage): boolean {
    if (event === 'join' && socket_user_id === String(this.authentication.accountID)) return false;
    return event in this.rules.lists && (event !== 'buy' || !!socket_user_id);
  }

  /** Leaves out what stands there: what is said while the history is on its way comes twice. */
  private list(messages: readonly LiveSocketMessage[]): boolean {
    const fresh = messages.filter(({ _id, doc_id }) => {
      const id = _id ?? doc_id;
      return !this.known.has(id) && this.known.add(id);
    });
    if (fresh.length) this.listed.update((lines) => [...lines, ...fresh]);
    return fresh.length > 0;
  }

  private replace(message: LiveSocketMessage): void {
    this.listed.update((lines) => lines.map((line) => (line._id === message._id ? message : line)));
  }
}

/** Anybody can speak in a room. "constructor" must not find what each table of rules has from birth. */
function isNoKind({ event }: LiveSocketMessage): boolean {
  return event in Object.prototype;
}

/** The history keeps lines without a text, and joins of members without a name. */
function isEmpty({ event, username, data }: LiveSocketMessage): boolean {
  if (event === 'chat') return !(data as LiveSessionCommentModel | undefined)?.message;
  return event === 'join' && !username;
}
