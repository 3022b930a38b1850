import { inject, signal } from '@angular/core';
import {
  catchError,
  defer,
  EMPTY,
  forkJoin,
  fromEvent,
  map,
  Observable,
  retry,
  skip,
  Subscription,
  switchMap,
  timer,
} from 'rxjs';
import type { io as connectTo } from 'socket.io-client';

import { unlessRefused } from '../../helpers/accepted';
import { keepTrying } from '../../helpers/keep-trying';
import { latePart } from '../../helpers/late-part';
import { isReadableMessage } from '../../helpers/live/readable';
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

/** How a screen handles the messages of a room. Kinds of messages that are not named here are ignored. */
export interface RoomRules {
  /** The kinds of messages that the chat of the screen shows. */
  readonly lists: readonly LiveEvent[];
  /** Handlers for messages that have just been sent. */
  readonly onSaid?: Handlers;
  /** Gets the whole history at once, after joining and after each interruption. Later messages may revoke earlier ones. */
  readonly onRemembered?: (messages: readonly LiveSocketMessage[]) => void;
  /** Runs when the connection is back after an interruption. The history may lack what has happened in between. */
  readonly onReturn?: () => void;
  /** Listens to moderators, too: they delete lines and send notices. */
  readonly moderated?: boolean;
  /** The history is asked for without the member's token. */
  readonly asVisitor?: boolean;
}

/**
 * The chat room of the session that a screen shows: `room = new LiveRoomSocket({ lists: ['chat'] })`. It is left when the page is
 * left. A line is only shown when the server has sent it to the room, even the member's own.
 */
export class LiveRoomSocket {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly http = inject(OutsideHttp);
  private readonly notifications = inject(NotificationService);

  private readonly listed = signal<readonly LiveSocketMessage[]>([]);
  /** The number of messages in the last history. After an interruption, those beyond it are new to the member. */
  private remembered = Infinity;
  private stay?: Subscription;
  private speak?: RoomVoice['say'] | undefined;
  /**
   * The member's own lines that the server has not sent back yet. If a connection is lost unnoticed, they are gone: they are then
   * sent again.
   */
  private readonly unheard = new Map<string, object>();

  /** The lines of the chat, the oldest first. Lines that arrive before the history are moved below it. */
  readonly lines = this.listed.asReadonly();
  /** How many are in the room, once it is joined. */
  readonly watchers = signal<number | undefined>(undefined);

  constructor(private readonly rules: RoomRules) {
    onVisit((visit) => visit.add(() => this.leave()));
  }

  /**
   * Lets the sheets over the screen send messages, but nothing else. If the screen has joined another room in the meantime, their
   * messages are not sent.
   */
  get voice(): RoomVoice {
    const { stay } = this;
    return { say: (event, data) => stay === this.stay && !!this.speak?.(event, data) };
  }

  /** Joins the room of a stream, and leaves the one before. */
  join(room: string): void {
    this.leave();
    this.unheard.clear();
    this.listed.set([]);
    this.remembered = Infinity;
    this.watchers.set(undefined);
    const entry = defer(() =>
      forkJoin([latePart(() => import('socket.io-client')), this.api.GetWebSocketsKeys().pipe(unlessRefused())]),
    );
    this.stay = entry
      .pipe(
        keepTrying(),
        switchMap(([{ io }, { data }]) => this.connect(room, data, io)),
      )
      .subscribe();
  }

  leave(): void {
    this.stay?.unsubscribe();
  }

  private connect(room: string, { apiKey, apiURL }: SocketKey, io: typeof connectTo): Observable<never> {
    return new Observable(() => {
      const socket = io(`${apiURL}/gsh`, { auth: { token: apiKey }, query: { ...this.sender(), room } });
      this.speak = (event, data) => {
        // During an interruption, the socket keeps the message and sends it afterwards.
        const message = { ...this.sender(), stream_id: room, event, data };
        if (socket.active) socket.emit('message', message);
        if (socket.active && event === 'chat') this.unheard.set(message.doc_id, message);
        return socket.active;
      };

      socket.on('connected', (watchers: number) => this.watchers.set(watchers));
      socket.on('onConnectionChanged', (watchers: number) => this.watchers.set(watchers));
      socket.on('message', (message: unknown) => this.hear(message));
      if (this.rules.moderated) {
        socket.on('message_del', (message: unknown) => this.replace(message));
        socket.on('admin_message', ({ message }: { message: string }) => this.notifications.showWarning(message));
      }
      const address = `${apiURL}/getAllDocuments/${apiKey}/${encodeURIComponent(room)}`;
      const connections = fromEvent(socket, 'connected');
      // The history is loaded after each interruption, too, since the chat has gone on.
      const remembering = connections
        .pipe(
          map(() => [...this.unheard]),
          switchMap((said) =>
            timer(SETTLING_TIME).pipe(
              switchMap(() => this.history(address)),
              map((messages) => ({ said, messages })),
            ),
          ),
        )
        .subscribe(({ said, messages }) => {
          this.remember(messages);
          for (const [id, message] of said) if (this.unheard.has(id)) socket.emit('message', message);
        });
      remembering.add(connections.pipe(skip(1)).subscribe(() => this.rules.onReturn?.()));

      return () => {
        remembering.unsubscribe();
        socket.disconnect();
        this.speak = undefined;
      };
    });
  }

  /**
   * The chat server needs the member's token, but its refusal must not end the member's session. So the request doesn't go
   * through the interceptors.
   */
  private history(address: string): Observable<unknown[]> {
    const headers: Record<string, string> = this.rules.asVisitor
      ? {}
      : { Authorization: this.authentication.authorization };
    return this.http.get<unknown[]>(address, { headers }).pipe(
      retry(2),
      catchError(() => {
        // The chat works without its history: new lines are shown all the same.
        this.rules.onRemembered?.([]);
        return EMPTY;
      }),
    );
  }

  /** The member's name and id, and a new id for a message. */
  private sender() {
    const { accountID, memberName } = this.authentication;
    return { doc_id: `${accountID}${Date.now()}`, socket_user_id: String(accountID), username: memberName };
  }

  private hear(message: unknown): void {
    if (!isReadableMessage(message)) return;
    this.unheard.delete(message.doc_id);
    this.rules.onSaid?.[message.event]?.(message);
    if (!this.isWorthListing(message) || this.isListed(message)) return;
    this.listed.update((lines) => [...lines, message]);
  }

  private remember(history: unknown[]): void {
    const messages = history.filter(isReadableMessage);
    for (const { doc_id } of messages) this.unheard.delete(doc_id);
    this.rules.onRemembered?.(messages);
    const end = messages.slice(this.remembered).find(({ event }) => event === 'sessionEnded' || event === 'sessionend');
    if (end) this.rules.onSaid?.[end.event]?.(end);
    this.remembered = messages.length;

    const saved = messages.filter(
      (message) => this.isWorthListing(message) && (!isEmpty(message) || this.isListed(message)),
    );
    const known = new Map(saved.map((line) => [idOf(line), line]));
    this.listed.update((lines) => [...known.values(), ...lines.filter((line) => !known.has(idOf(line)))]);
  }

  private isWorthListing({ event, socket_user_id }: LiveSocketMessage): boolean {
    if (event === 'join' && socket_user_id === String(this.authentication.accountID)) return false;
    return this.rules.lists.includes(event) && (event !== 'buy' || !!socket_user_id);
  }

  /** A line that is sent while the history is being loaded arrives twice. */
  private isListed(message: LiveSocketMessage): boolean {
    return this.listed().some((line) => idOf(line) === idOf(message));
  }

  private replace(message: unknown): void {
    if (!isReadableMessage(message)) return;
    this.listed.update((lines) => lines.map((line) => (line._id === message._id ? message : line)));
  }
}

const idOf = ({ _id, doc_id }: LiveSocketMessage) => _id ?? doc_id;

/** The history keeps lines without a text, and joins of members without a name. */
function isEmpty({ event, username, data }: LiveSocketMessage): boolean {
  if (event === 'chat') return !(data as LiveSessionCommentModel | undefined)?.message;
  return event === 'join' && !username;
}
