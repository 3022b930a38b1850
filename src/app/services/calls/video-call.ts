import { computed, inject, signal } from '@angular/core';
import type { Calls } from 'connectycube';
import {
  filter,
  fromEvent,
  interval,
  map,
  Observable,
  of,
  startWith,
  Subscription,
  switchMap,
  timeout,
  timer,
} from 'rxjs';

import { onVisit } from '../../helpers/pages/on-visit';
import { Phone } from '../../native/phone';
import { onAppReturn } from '../app-returns';
import { whenOnline } from '../when-online';
import { CallLine, CallListeners, CallService } from './call-service';

/** Milliseconds after which signing in has failed. */
const SIGN_IN_TIME = 20_000;
/** Milliseconds after which a call without a picture is given up. */
const CONNECTING_TIME = 30_000;
/** Milliseconds for which a notice shows. */
const TIME_TO_READ = 3000;
/** States of a call in which pictures and sound get through, as the service's library numbers them. */
const CONNECTED = [2, 6];

/**
 * Receives calls while its page is open: `call = new VideoCall()`. Each visit signs in to the call service and waits for a call.
 * When the page is left, the call ends, and camera and microphone are turned off.
 */
export class VideoCall {
  private readonly phone = inject(Phone);
  private readonly service = inject(CallService);

  readonly connection = signal<'connecting' | 'connected' | 'failed'>('connecting');
  readonly status = signal<'not-started' | 'started' | 'ended'>('not-started');
  /** What the screen shows. While the line is lost, it still shows a call, or that it has ended. */
  readonly stage = computed(() => (this.status() === 'not-started' ? this.connection() : this.status()));
  readonly offer = this.service.offer;
  readonly notice = signal('');
  /** Why a call could not begin. */
  readonly problem = signal('');

  readonly ownPicture = signal<MediaStream | null>(null);
  readonly otherPicture = signal<MediaStream | null>(null);
  /** The picture of the other side has begun to play. The screen sets this. */
  readonly seesOther = signal(false);
  /** Whether the other side's pictures and sound get through: undefined until they first do. */
  readonly isConnected = signal<boolean | undefined>(undefined);
  readonly seconds = signal(0);
  readonly isMuted = signal(false);
  readonly isSharingScreen = signal(false);
  private readonly cameras = signal<readonly string[]>([]);
  readonly canSwitchCamera = computed(() => this.cameras().length > 1);

  private readonly dialing = new Audio('./assets/audio/dialing.mp3');
  private readonly ringing = new Audio('./assets/audio/calling.mp3');
  private readonly ending = new Audio('./assets/audio/end_call.mp3');
  private stay?: Subscription;
  private line?: CallLine;
  /** The call that is offered or under way. */
  private session?: Calls.Session | undefined;
  /** Whether the call was accepted on another device of the same account, too. */
  private isShared = false;
  /** What belongs to the call, and ends with it. */
  private stayInCall?: Subscription;

  constructor() {
    this.ringing.loop = true;
    this.dialing.loop = true;
    onVisit((visit) => {
      this.status.set('not-started');
      this.problem.set('');
      this.signIn();
      const hangUp = () => {
        if (this.session) this.stopCall();
      };
      // A page that is closed or reloaded sends no event for leaving it.
      visit.add(fromEvent(window, 'pagehide').subscribe(hangUp));
      visit.add(() => {
        hangUp();
        this.stay?.unsubscribe();
        this.connection.set('connecting');
      });
    });
    const renew = () => {
      if (this.connection() === 'failed') this.signIn();
      else if (this.connection() === 'connected') this.line?.tryOut();
    };
    whenOnline(renew);
    onAppReturn(renew);
  }

  signIn(): void {
    this.stay?.unsubscribe();
    this.connection.set('connecting');
    this.stay = this.service
      .signIn(this.listeners)
      .pipe(
        timeout({ first: SIGN_IN_TIME }),
        switchMap((line) => (line ? of(line) : this.lostLine())),
      )
      .subscribe({
        next: (line) => {
          // Without a line, neither side can hear from the other: a call that is not connected yet is dropped.
          if (!line && this.session && !isOwn(this.session) && this.isConnected() === undefined) {
            this.line?.forget(this.session);
            this.waitOn();
          }
          this.line = line;
          this.connection.set(line ? 'connected' : 'connecting');
        },
        error: () => this.connection.set('failed'),
      });
  }

  /** The library connects again by itself. If that takes too long, signing in has failed, except during a call. */
  private lostLine(): Observable<undefined> {
    return interval(SIGN_IN_TIME).pipe(
      filter(() => !this.session),
      map(() => {
        throw new Error('There is no line to the call service.');
      }),
      startWith(undefined),
    );
  }

  /** Calls somebody by their id at the service. The call begins once they accept. */
  async startCall(opponentID: number): Promise<void> {
    const session = this.session ? undefined : this.line?.call(opponentID);
    if (!session) return;
    this.session = session;
    this.problem.set('');
    void play(this.dialing);
    await this.join(session, () => session.call({}));
  }

  async acceptCall(): Promise<void> {
    const { session } = this;
    // At a second tap, the call has been accepted already.
    if (!session || !this.offer()) return;
    this.stopRinging();
    const joined = this.join(session, () => {
      session.accept({});
      this.awaitPicture();
    });
    this.begin();
    await joined;
  }

  private begin(): void {
    this.status.set('started');
    this.stayInCall?.add(interval(1000).subscribe((ticks) => this.seconds.set(ticks + 1)));
  }

  /**
   * The other side may never hear that the call was accepted. Then no picture comes, and the call must end, or the camera would
   * stay on.
   */
  private awaitPicture(): void {
    const isMissing = () => this.isConnected() === undefined || this.isTaken;
    this.stayInCall?.add(timer(CONNECTING_TIME).subscribe(() => isMissing() && this.loseCall()));
  }

  /** Turns on camera and microphone, and then connects to the other side. */
  private async join(session: Calls.Session, answer: () => void): Promise<void> {
    const stay = new Subscription();
    this.stayInCall = stay;
    this.phone.useMicrophone();
    try {
      const picture = await session.getUserMedia({ audio: true, video: true });
      // The call may have ended while the member was asked for the camera.
      if (session !== this.session) {
        stop(picture);
        return;
      }
      this.ownPicture.set(picture);
      stay.add(fromEvent(navigator.mediaDevices, 'devicechange').subscribe(() => void this.findCameras()));
      answer();
    } catch (failure) {
      if (session !== this.session) return;
      this.problem.set(reasonOf(failure));
      this.stopCall();
    }
  }

  rejectCall(): void {
    if (!this.offer()) return;
    this.session?.reject({});
    this.release();
  }

  stopCall(): void {
    this.status.set('ended');
    const { session, isTaken } = this;
    if (!session) return;
    this.release();
    if (!isTaken) session.stop({});
    void play(this.ending);
  }

  toggleMute(): void {
    this.isMuted.update((muted) => !muted);
    for (const track of this.ownPicture()?.getAudioTracks() ?? []) track.enabled = !this.isMuted();
  }

  /** Shows the screen instead of the camera, until the member stops that here or in the browser. */
  async sharingScreen(): Promise<void> {
    if (this.isSharingScreen()) return this.stopSharingScreen();
    const { session } = this;
    if (!session) return;
    try {
      // Only a picture is requested, so that the microphone stays as it is.
      const picture = await session.getDisplayMedia({ video: { frameRate: { ideal: 10, max: 15 } } });
      if (session !== this.session) {
        stop(picture);
        return;
      }
      this.isSharingScreen.set(true);
      picture.getVideoTracks()[0]?.addEventListener('ended', () => void this.stopSharingScreen(), { once: true });
    } catch (failure) {
      console.warn('[Get display media error]', failure);
    }
  }

  async stopSharingScreen(): Promise<void> {
    const { session } = this;
    if (!session || !this.isSharingScreen()) return;
    this.isSharingScreen.set(false);
    const picture = await session.getUserMedia({ video: true }).catch(() => null);
    if (session !== this.session) stop(picture);
  }

  async switchCamera(): Promise<void> {
    const { session } = this;
    const tracks = this.ownPicture()?.getVideoTracks() ?? [];
    const current = tracks[0]?.getSettings().deviceId;
    const next = this.cameras().find((camera) => camera !== current);
    if (!session || !next) return;
    this.isSharingScreen.set(false);
    // Many phones open one camera at a time.
    for (const track of tracks) track.stop();
    for (const deviceId of [next, current]) {
      try {
        // Only a picture is requested, so that the microphone stays on or muted.
        const changed = await session.getUserMedia({ video: { deviceId: { exact: deviceId } } });
        if (session !== this.session) stop(changed);
        return;
      } catch {
        if (session !== this.session) return;
        this.tell('The camera could not be changed');
      }
    }
  }

  private readonly listeners: CallListeners = {
    onCallListener: (session) => {
      if (session.initiatorID === session.currentUserID) return;
      if (this.session?.initiatorID === session.initiatorID) {
        // The same caller calls again. So their first call has ended, and this side has not noticed.
        this.waitOn();
      }
      if (this.session) {
        // The session only knows its caller after this event.
        queueMicrotask(() => session.reject({ busy: true }));
        return;
      }
      this.session = session;
      void this.ring(session);
    },
    onAcceptCallListener: (session, userID) => {
      if (session !== this.session) return;
      if (userID !== session.currentUserID) {
        this.tell('opponent has accepted the call');
        if (!isOwn(session)) return;
        this.dialing.pause();
        this.begin();
        this.awaitPicture();
      } else if (!this.ownPicture()) this.answeredElsewhere('accepted');
      else this.isShared = true;
    },
    onRejectCallListener: (session, userID, { busy }) => {
      if (session !== this.session) return;
      if (userID !== session.currentUserID) {
        this.tell(busy ? 'opponent is busy' : 'opponent rejected the call request');
        if (isOwn(session)) this.stopCall();
      } else if (this.offer()) this.answeredElsewhere('rejected');
    },
    onStopCallListener: (session, userID) => {
      if (session !== this.session) return;
      const isOver = userID === session.initiatorID || isOwn(session);
      // If another participant leaves, the call goes on.
      this.tell(isOver ? 'opponent has stopped the call' : 'opponent has left the call');
      if (isOver) this.stopCall();
    },
    onUserNotAnswerListener: (session) => {
      if (session !== this.session) return;
      this.tell('opponent did not answer');
      if (isOwn(session)) this.stopCall();
    },
    onRemoteStreamListener: (session, _, picture) => {
      if (session !== this.session) return;
      this.otherPicture.set(picture);
      void this.findCameras();
    },
    onSessionConnectionStateChangedListener: (session, _, state) => {
      if (session !== this.session) return;
      if (CONNECTED.includes(state)) this.isConnected.set(true);
      else if (this.isConnected()) this.isConnected.set(false);
    },
    // The session also closes when the other side hangs up. The event for that comes right after, so this waits for it.
    onSessionCloseListener: (session) =>
      queueMicrotask(() => {
        if (session === this.session) this.loseCall();
      }),
  };

  private async ring(session: Calls.Session): Promise<void> {
    this.problem.set('');
    this.offer.set({ caller: '' });
    void play(this.ringing);
    const name = await this.line?.nameOf(session.initiatorID).catch(() => undefined);
    if (session === this.session && this.offer()) this.offer.set({ caller: name ?? 'Your doctor' });
  }

  /** The doctor talks to another device of the member. This one may seem connected, but gets no picture. */
  private get isTaken(): boolean {
    return this.isShared && !this.seesOther();
  }

  private loseCall(): void {
    if (this.isTaken) return this.answeredElsewhere('accepted');
    this.tell(this.offer() ? 'opponent has stopped the call' : 'The connection was lost');
    this.stopCall();
  }

  private stopRinging(): void {
    this.offer.set(undefined);
    this.ringing.pause();
  }

  /** Forgets the call. Nobody is told. */
  private release(): void {
    this.session = undefined;
    this.isShared = false;
    this.stopRinging();
    this.dialing.pause();
    this.stayInCall?.unsubscribe();
    this.seconds.set(0);
    this.isMuted.set(false);
    this.isSharingScreen.set(false);
    this.cameras.set([]);
    stop(this.ownPicture());
    this.ownPicture.set(null);
    this.otherPicture.set(null);
    this.seesOther.set(false);
    this.isConnected.set(undefined);
  }

  /** Waits for the next call. */
  private waitOn(): void {
    this.release();
    this.status.set('not-started');
  }

  /** The member has answered on another device. */
  private answeredElsewhere(how: 'accepted' | 'rejected'): void {
    this.waitOn();
    this.tell(`You have ${how} the call on other side`);
  }

  private tell(text: string): void {
    this.notice.set(text);
    setTimeout(() => this.notice.set(''), TIME_TO_READ);
  }

  private async findCameras(): Promise<void> {
    if (this.phone.isOnIos) return;
    const { session } = this;
    const devices = await navigator.mediaDevices.enumerateDevices();
    const picture = this.ownPicture();
    if (session !== this.session || !picture) return;
    this.cameras.set(devices.filter(({ kind }) => kind === 'videoinput').map(({ deviceId }) => deviceId));
    // The camera in use may have been pulled out.
    if (this.cameras().length === 1 && !this.isSharingScreen()) await this.switchCamera();
  }
}

/** Whether the member has placed the call. */
const isOwn = (session: Calls.Session) => session.initiatorID === session.currentUserID;

function stop(picture: MediaStream | null): void {
  for (const track of picture?.getTracks() ?? []) track.stop();
}

/** Browsers refuse sounds on a page that the member has not touched yet. */
function play(sound: HTMLAudioElement): Promise<void> {
  sound.currentTime = 0;
  return sound.play().catch(() => undefined);
}

function reasonOf(failure: unknown): string {
  return failure instanceof DOMException && failure.name === 'NotAllowedError'
    ? 'Lumavo may not use your camera and microphone. Allow both in your settings, then your doctor can call again.'
    : 'Your camera or microphone could not be opened. Another app may be using it.';
}
