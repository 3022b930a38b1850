import { inject, Service, signal } from '@angular/core';
import type { Calls, Config, XMPPChat } from 'connectycube';
import { defer, forkJoin, Observable, switchMap } from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { latePart } from '../../helpers/late-part';
import { VideoCallKeys } from '../../models/credentials.model';
import { ApiService } from '../api.service';

/** What the service tells of calls. Each belongs to a session, which is one call. */
export interface CallListeners {
  readonly onCallListener: Calls.OnCallListener;
  readonly onAcceptCallListener: Calls.OnAcceptCallListener;
  readonly onRejectCallListener: Calls.OnRejectCallListener;
  readonly onStopCallListener: Calls.OnStopCallListener;
  readonly onUserNotAnswerListener: Calls.OnUserNotAnswerListener;
  readonly onRemoteStreamListener: Calls.OnRemoteStreamListener;
  readonly onSessionConnectionStateChangedListener: Calls.OnSessionConnectionStateChangedListener;
  readonly onSessionCloseListener: Calls.OnSessionCloseListener;
}

export interface CallLine {
  /** A call to this id, which nobody hears of yet. */
  call(opponentID: number): Calls.Session;
  /** The name behind an id at the service, which is all that a call tells of its caller. */
  nameOf(id: number): Promise<string | null | undefined>;
  /** Lets go of a call. While its caller goes on trying, it is offered anew. */
  forget(session: Calls.Session): void;
  /** A change of network leaves a line dead, and nobody closes it: if it is silent, the member is signed in again. */
  tryOut(): void;
}

/** What connectycube 6.1 doesn't declare of its connection. Browsers alone take a minute to close a dead one. */
interface Closable {
  disconnect(): Promise<unknown>;
}

/** The kind of call, as the service's library numbers it. */
const VIDEO = 1;

/** The way to the video-call service. */
@Service()
export class CallService {
  private readonly api = inject(ApiService);

  /** Who calls, until the member or somebody else has answered. The name follows. */
  readonly offer = signal<{ readonly caller: string } | undefined>(undefined);

  /**
   * Signs the member in, and out when it is unsubscribed. In between the listeners hear of calls, except while the line is
   * lost: then it is undefined.
   */
  signIn(listeners: CallListeners): Observable<CallLine | undefined> {
    return forkJoin([
      defer(() => latePart(() => import('connectycube'))),
      this.api.GetVideoCallKeys().pipe(unlessRefused()),
    ]).pipe(
      switchMap(([{ default: library }, { data }]) => connect(new library.ConnectyCube<XMPPChat>(), data, listeners)),
    );
  }
}

function connect(
  service: typeof import('connectycube').default,
  { credentials, member, endpoints }: VideoCallKeys,
  listeners: CallListeners,
): Observable<CallLine | undefined> {
  return new Observable((subscriber) => {
    // The log of connectycube 6.1 has secrets and addresses in it, whatever its mode. Only `false` ends it, which is not declared.
    const options: unknown = { debug: false, ...(endpoints && { endpoints }) };
    service.init(credentials, options as Config.Options);
    Object.assign(service.videochat, listeners);
    const { qb_id: userId, qb_login_id: login, qb_password: password } = member;
    const signedIn = service.createSession({ login, password });
    const connected = signedIn.then(() => subscriber.closed || service.chat.connect({ userId, password }));
    let trial: Promise<unknown> | undefined;
    const line: CallLine = {
      call: (opponentID) => service.videochat.createNewSession([opponentID], VIDEO),
      nameOf: async (id) => (await service.users.getV2({ id })).items[0]?.full_name,
      forget: ({ ID }) => service.videochat.clearSession(String(ID)),
      tryOut: () => {
        trial ??= service.chat
          .pingWithTimeout()
          .catch(() => {
            subscriber.next(undefined);
            // The library opens another one then, and the call that is under way goes on.
            return (service.chat.xmppClient as unknown as Closable).disconnect();
          })
          .finally(() => (trial = undefined));
      },
    };
    connected.then(
      () => {
        subscriber.next(line);
        service.chat.onDisconnectedListener = () => subscriber.next(undefined);
        service.chat.onReconnectListener = () => subscriber.next(line);
      },
      (failure: unknown) => subscriber.error(failure),
    );
    return () => {
      // Closed too early, connectycube 6.1 would report a failure, and a trial that still runs would open another line.
      void connected
        .catch(() => undefined)
        .then(() => trial)
        .then(() => service.chat.disconnect());
      signedIn.then(() => service.destroySession()).catch(() => undefined);
    };
  });
}
