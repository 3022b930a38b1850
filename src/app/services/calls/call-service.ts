import { inject, Service, signal } from '@angular/core';
import type { Calls, Config, XMPPChat } from 'connectycube';
import { defer, forkJoin, Observable, switchMap } from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { latePart } from '../../helpers/late-part';
import { VideoCallKeys } from '../../models/credentials.model';
import { ApiService } from '../api.service';

/** The events of the call service. Each has a session, which stands for one call. */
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
  /** Prepares a call to this id. The other side hears nothing of it yet. */
  call(opponentID: number): Calls.Session;
  /** The name of a caller. A call itself only tells the caller's id at the service. */
  nameOf(id: number): Promise<string | null | undefined>;
  /** Makes the library forget a call. If the caller is still trying, the call is offered again. */
  forget(session: Calls.Session): void;
  /**
   * After a change of network, the line may be dead, although nobody has closed it. This tests it, and connects again if there is
   * no answer.
   */
  tryOut(): void;
}

/** A part of connectycube 6.1 without a type. Without it, browsers take a minute to close a dead connection. */
interface Closable {
  disconnect(): Promise<unknown>;
}

/** The number of video calls in the service's library. */
const VIDEO = 1;

/** The way to the video-call service. */
@Service()
export class CallService {
  private readonly api = inject(ApiService);

  /** The caller, until somebody has answered the call. Their name is added once it is known. */
  readonly offer = signal<{ readonly caller: string } | undefined>(undefined);

  /**
   * Signs the member in until it is unsubscribed. Emits undefined while the line is lost: the listeners then hear of no calls.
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
    // In every mode, connectycube 6.1 logs secrets and addresses. Only `false` turns that off, which its types don't know.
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
            // The library then opens a new connection, and a call goes on.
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
      // The connection is closed only when nothing is pending: connectycube 6.1 would report a failure, or connect again.
      void connected
        .catch(() => undefined)
        .then(() => trial)
        .then(() => service.chat.disconnect());
      signedIn.then(() => service.destroySession()).catch(() => undefined);
    };
  });
}
