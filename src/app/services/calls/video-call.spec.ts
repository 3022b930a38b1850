/*
 * Runs VideoCall inside an empty page against a fake call service and checks what the member sees
 * and what the caller's session is told. openPage builds the page, sends it the entering event and
 * hands back ring and hear, which play the service's events to the listeners caught when VideoCall
 * subscribed to signIn. FakeSession writes down each answer in order and keeps the tracks it has
 * opened, stopped ones included, so a test can prove that no camera stays on. The clock is fake,
 * so waits of 30 seconds pass only when a test advances it.
 */
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Calls } from 'connectycube';
import { BehaviorSubject, concat, NEVER, Observable, of, throwError } from 'rxjs';

import { Phone } from '../../native/phone';
import { SharedService } from '../shared.service';
import { CallLine, CallListeners, CallService } from './call-service';
import { VideoCall } from './video-call';

/**
 * The member's own id can also arrive in an event: it then means that another device of the same
 * member has acted.
 */
const [doctorID, memberID, nurseID] = [1, 2, 3];

/**
 * An EventTarget, so that a test can send "ended" to it. As with a real track, stop() itself sends
 * no such event.
 */
class FakeTrack extends EventTarget {
  enabled = true;
  isOpen = true;

  constructor(
    readonly kind: string,
    readonly deviceId: string,
  ) {
    super();
  }

  getSettings = () => ({ deviceId: this.deviceId });
  stop = () => (this.isOpen = false);
}

/** A call as the service's library has it: one stream, whose tracks it replaces. */
class FakeSession {
  readonly currentUserID = memberID;
  readonly told: string[] = [];
  readonly tracks: FakeTrack[] = [];
  /** The session only knows its caller after the listeners have heard of the call. */
  isKnown = false;
  /**
   * getUserMedia waits for this promise. A test that puts a rejected one here has the camera
   * refused.
   */
  camera = Promise.resolve();

  constructor(readonly initiatorID = doctorID) {}

  /**
   * getTracks also lists stopped tracks, while the other two leave them out.
   */
  readonly stream = {
    getTracks: () => this.tracks,
    getAudioTracks: () => this.tracks.filter(({ kind, isOpen }) => kind === 'audio' && isOpen),
    getVideoTracks: () => this.tracks.filter(({ kind, isOpen }) => kind === 'video' && isOpen),
  };

  accept = () => this.told.push('accept');
  call = () => this.told.push('call');
  stop = () => this.told.push('stop');
  /**
   * An answer given while the listener is still running is recorded as "nobody", because isKnown
   * is set only afterwards. A case that expects "busy" or "reject" thus also proves that VideoCall
   * has waited.
   */
  reject = ({ busy }: { busy?: boolean }) => this.told.push(!this.isKnown ? 'nobody' : busy ? 'busy' : 'reject');

  /**
   * Stops the open video tracks and leaves the audio alone, so the microphone has to survive the
   * sharing of a screen.
   */
  getDisplayMedia = () => {
    for (const track of this.stream.getVideoTracks()) track.stop();
    this.tracks.push(new FakeTrack('video', 'screen'));
    return Promise.resolve(this.stream);
  };

  /**
   * Adds tracks without stopping earlier ones. `video: true` opens "front", and `{ deviceId: {
   * exact: 'rear' } }` opens "rear". A microphone is added only if audio is asked for, so a
   * needless second request would show up as a second open audio track.
   */
  async getUserMedia(wanted: { audio?: boolean; video: true | { deviceId: { exact: string } } }) {
    await this.camera;
    if (wanted.audio) this.tracks.push(new FakeTrack('audio', 'microphone'));
    this.tracks.push(new FakeTrack('video', wanted.video === true ? 'front' : wanted.video.deviceId.exact));
    return this.stream;
  }
}

@Component({ template: '' })
class PageComponent {
  /**
   * A field initializer runs in Angular's injection context, so VideoCall can be built with a
   * plain `new` and still inject what it needs.
   */
  readonly call = new VideoCall();
}

/**
 * The one session for calls that the member places. It outlives a single test, so whoever checks
 * `told` has to empty it first.
 */
const placed = new FakeSession(memberID);
const tryOut = vi.fn();
const line: CallLine = {
  call: () => placed as unknown as Calls.Session,
  nameOf: () => Promise.resolve('Dr. Amelia Hart'),
  forget: () => undefined,
  tryOut,
};

/**
 * The parameter decides how the line behaves: by default it is there at once, while other tests
 * pass a line that fails, stays silent or gets lost.
 */
function openPage(signIn: () => Observable<CallLine | undefined> = () => of(line)) {
  let on!: CallListeners;
  let isSignedIn = false;
  const service = {
    offer: signal(undefined),
    signIn: (listeners: CallListeners) =>
      new Observable<CallLine | undefined>((subscriber) => {
        on = listeners;
        isSignedIn = true;
        // Completion is deliberately not passed on: of(line) completes at once, but a sign-in has
        // to last until it is unsubscribed. Adding the inner subscription closes it together with
        // the outer one.
        subscriber.add(
          signIn().subscribe({ next: (value) => subscriber.next(value), error: (e) => subscriber.error(e) }),
        );
        // RxJS runs this after an error as well as on unsubscribing, so isSignedIn turns false in
        // both cases.
        return () => (isSignedIn = false);
      }),
  };
  TestBed.configureTestingModule({
    providers: [
      { provide: CallService, useValue: service },
      { provide: Phone, useValue: { isOnIos: false, useMicrophone: () => undefined } },
    ],
  });
  const page = TestBed.createComponent(PageComponent);
  const element = page.nativeElement as HTMLElement;
  document.body.append(element);
  // Ionic's router sends this event when a page is about to show. There is no router here, so the
  // test sends it.
  element.dispatchEvent(new CustomEvent('ionViewWillEnter'));
  // Works only after signIn has been subscribed to, since `on` is set there. The session becomes
  // known after the listener has returned, in the order the real library keeps.
  const ring = (session = new FakeSession()) => {
    on.onCallListener(session as unknown as Calls.Session, {});
    session.isKnown = true;
    return session;
  };
  // Plays any event by its name, by default as coming from the doctor. The third argument differs
  // between events: a stream, the number of a state or nothing of interest, hence the loose types.
  const hear = (event: keyof CallListeners, session: FakeSession, userID = doctorID, more: object = {}) =>
    on[event](session as unknown as Calls.Session, userID as never, more as never);
  return {
    call: page.componentInstance.call,
    ring,
    hear,
    isSignedIn: () => isSignedIn,
    leave: () => element.dispatchEvent(new CustomEvent('ionViewWillLeave')),
  };
}

type Page = ReturnType<typeof openPage>;

/**
 * Two cameras, which is why canSwitchCamera is expected to be true further down.
 */
const devices = Object.assign(new EventTarget(), {
  enumerateDevices: () =>
    Promise.resolve(['front', 'rear'].map((deviceId) => ({ kind: 'videoinput', deviceId }) as MediaDeviceInfo)),
});

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('navigator', { userAgent: '', mediaDevices: devices });
  vi.spyOn(HTMLMediaElement.prototype, 'play').mockResolvedValue();
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
});
afterEach(() => {
  // Leaving the page ends a call that is still going on.
  TestBed.resetTestingModule();
  // The fakes are removed only after the page is gone, because ending its call may still need the
  // timers and the media functions.
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

/**
 * What a case does to a call that is already ringing, and what must hold afterwards. Without
 * `notice` and `rings`, the case expects an empty notice and no ringing call.
 */
interface Case {
  why: string;
  happens: (page: Page, session: FakeSession) => unknown;
  status: 'not-started' | 'started' | 'ended';
  told: string[];
  notice?: string;
  rings?: boolean;
}

it.each<Case>([
  {
    why: 'declined, the member waits on',
    happens: ({ call }) => call.rejectCall(),
    status: 'not-started',
    told: ['reject'],
  },
  {
    why: 'impatient fingers accept once, and decline nothing more',
    happens: async ({ call }) => {
      // The second call starts before the first has settled, so a single "accept" shows that the
      // repeated tap was ignored.
      await Promise.all([call.acceptCall(), call.acceptCall()]);
      call.rejectCall();
    },
    status: 'started',
    told: ['accept'],
  },
  {
    why: 'a second caller hears that the member is busy',
    happens: async ({ ring }, session) => {
      const other = ring(new FakeSession(nurseID));
      await Promise.resolve();
      // The final check looks at the first session only, so the answer to the second caller is
      // copied there. The first was told nothing, which leaves just "busy".
      session.told.push(...other.told);
    },
    status: 'not-started',
    told: ['busy'],
    rings: true,
  },
  {
    why: 'the second caller who gives up ends no other call',
    happens: async ({ call, ring, hear }) => {
      await call.acceptCall();
      hear('onStopCallListener', ring(new FakeSession(nurseID)), nurseID);
    },
    status: 'started',
    told: ['accept'],
  },
  {
    why: 'the member has taken the call on another device',
    happens: ({ hear }, session) => hear('onAcceptCallListener', session, memberID),
    status: 'not-started',
    told: [],
    notice: 'You have accepted the call on other side',
  },
  {
    why: 'the other device was quicker, while this one asked for its camera',
    happens: async ({ call, hear }, session) => {
      // The camera is refused as well, yet the case expects neither an ended call nor a "stop",
      // because the answer on the other device counts first.
      session.camera = Promise.reject(new DOMException('No.', 'NotAllowedError'));
      const accepting = call.acceptCall();
      hear('onAcceptCallListener', session, memberID);
      await accepting;
    },
    status: 'not-started',
    told: [],
    notice: 'You have accepted the call on other side',
  },
  {
    why: 'both devices have answered, and the doctor talks to the other one',
    happens: async ({ call, hear }, session) => {
      await call.acceptCall();
      hear('onAcceptCallListener', session, memberID);
      hear('onSessionConnectionStateChangedListener', session, doctorID, 2 as never);
      // The line is up, but seesOther stays false. After 30 seconds this device has to give way
      // without telling the caller "stop", which could end the talk on the other device.
      await vi.advanceTimersByTimeAsync(30_000);
    },
    status: 'not-started',
    told: ['accept'],
    notice: 'You have accepted the call on other side',
  },
  {
    why: 'both devices have answered, and the doctor talks to this one',
    happens: async ({ call, hear }, session) => {
      await call.acceptCall();
      hear('onAcceptCallListener', session, memberID);
      hear('onSessionConnectionStateChangedListener', session, doctorID, 2 as never);
      // The only difference in the events from the case before: it keeps the call alive beyond the
      // 30 seconds, until the member hangs up.
      call.seesOther.set(true);
      await vi.advanceTimersByTimeAsync(30_000);
      call.stopCall();
    },
    status: 'ended',
    told: ['accept', 'stop'],
  },
  {
    why: 'the doctor calls again after a line that only their side knows to be lost',
    happens: async ({ call, hear, ring }, session) => {
      await call.acceptCall();
      hear('onSessionConnectionStateChangedListener', session, doctorID, 2 as never);
      // The new call must ring instead of being turned away as busy. Its `told` is empty, so the
      // list stays at "accept".
      session.told.push(...ring().told);
    },
    status: 'not-started',
    told: ['accept'],
    rings: true,
  },
  {
    why: 'the doctor gives up before there is an answer',
    happens: ({ hear }, session) => hear('onStopCallListener', session),
    status: 'ended',
    told: ['stop'],
    notice: 'opponent has stopped the call',
  },
  {
    why: 'another participant leaves a call that goes on',
    happens: async ({ call, hear }, session) => {
      await call.acceptCall();
      // The nurse is not the caller, so the call goes on with a notice. The same event from the
      // doctor would end it.
      hear('onStopCallListener', session, nurseID);
    },
    status: 'started',
    told: ['accept'],
    notice: 'opponent has left the call',
  },
  {
    why: 'the connection breaks, and nobody has hung up',
    happens: async ({ call, hear }, session) => {
      await call.acceptCall();
      hear('onSessionCloseListener', session);
    },
    status: 'ended',
    told: ['accept', 'stop'],
    notice: 'The connection was lost',
  },
  {
    why: 'the library closes a call just before it tells who has hung up',
    happens: async ({ call, hear }, session) => {
      await call.acceptCall();
      hear('onSessionCloseListener', session);
      // The later event knows more, so its notice has to win over the one about a lost connection,
      // and "stop" must not be sent twice.
      hear('onStopCallListener', session);
    },
    status: 'ended',
    told: ['accept', 'stop'],
    notice: 'opponent has stopped the call',
  },
])('$why', async ({ happens, status, told, notice = '', rings = false }) => {
  const page = openPage();
  const session = page.ring();
  await happens(page, session);
  // Lets pending promises and timers that are due now run before the comparison.
  await vi.advanceTimersByTimeAsync(0);
  const { call } = page;
  expect({ status: call.status(), told: session.told, notice: call.notice(), rings: !!call.offer() }).toEqual({
    status,
    told,
    notice,
    rings,
  });
  // Three seconds later, whatever notice there was must have vanished.
  await vi.advanceTimersByTimeAsync(3000);
  expect(call.notice()).toBe('');
});

it.each<{ why: string; answers: keyof CallListeners; status: string; told: string[] }>([
  { why: 'accepts', answers: 'onAcceptCallListener', status: 'started', told: ['call'] },
  { why: 'is busy', answers: 'onRejectCallListener', status: 'ended', told: ['call', 'stop'] },
  { why: 'is out', answers: 'onUserNotAnswerListener', status: 'ended', told: ['call', 'stop'] },
])('a call that the member places begins when the other side $why, or ends', async ({ answers, status, told }) => {
  placed.told.length = 0;
  const { call, hear } = openPage();
  await call.startCall(doctorID);
  expect(call.status()).toBe('not-started');
  hear(answers, placed);
  // The seconds count only from the answer: 2000 ms give 2 in a started call and 0 in one that has
  // ended.
  vi.advanceTimersByTime(2000);
  expect([call.status(), call.seconds(), placed.told]).toEqual([status, status === 'started' ? 2 : 0, told]);
});

it('shows the screen in place of the camera until the browser ends it, and the microphone stays', async () => {
  const { call, ring, hear } = openPage();
  const session = ring();
  await call.acceptCall();
  await call.sharingScreen();
  // With only one camera left, the one in use counts as pulled out. While the screen is shared, no camera is in use.
  vi.spyOn(devices, 'enumerateDevices').mockResolvedValueOnce([{ kind: 'videoinput', deviceId: 'front' } as never]);
  hear('onRemoteStreamListener', session, doctorID, session.stream);
  await vi.advanceTimersByTimeAsync(0);
  const [screen] = session.stream.getVideoTracks();
  expect([screen?.deviceId, call.isSharingScreen()]).toEqual(['screen', true]);
  // Stopping sends no event, so the test does both, as when the member ends the sharing in the
  // browser's own bar.
  screen?.stop();
  screen?.dispatchEvent(new Event('ended'));
  await Promise.resolve();
  await Promise.resolve();
  expect([session.stream.getVideoTracks()[0]?.deviceId, call.isSharingScreen()]).toEqual(['front', false]);
  expect(session.stream.getAudioTracks()).toHaveLength(1);
});

it('ends a call without a camera, and says why until the next one', async () => {
  const { call, ring } = openPage();
  const session = ring();
  session.camera = Promise.reject(new DOMException('No.', 'NotAllowedError'));
  await call.acceptCall();
  expect([call.status(), session.told]).toEqual(['ended', ['stop']]);
  expect(call.problem()).toContain('may not use your camera');
  ring();
  expect(call.problem()).toBe('');
});

it('leaves no camera on and no sign-in behind, also while the camera opens', async () => {
  const { call, ring, leave, isSignedIn } = openPage();
  const session = ring();
  // Not awaited, so the page is left while the camera is still opening.
  const accepting = call.acceptCall();
  leave();
  await accepting;
  expect(session.told).toEqual(['stop']);
  // Two entries prove that microphone and camera did open after all, and that both were closed
  // again. An empty list would fail.
  expect(session.tracks.map(({ isOpen }) => isOpen)).toEqual([false, false]);
  expect(isSignedIn()).toBe(false);
});

it.each(['just rings', 'has been accepted, which the caller may not have heard'])(
  'rings anew after a lost line when the call %s',
  async (state) => {
    // Hands its current line to the page on subscribing, and lets the test take the line away and
    // bring it back later.
    const lines = new BehaviorSubject<CallLine | undefined>(line);
    const { call, ring } = openPage(() => lines);
    const session = ring();
    if (state !== 'just rings') await call.acceptCall();
    lines.next(undefined);
    expect([call.offer(), call.stage()]).toEqual([undefined, 'connecting']);
    expect(session.tracks.some(({ isOpen }) => isOpen)).toBe(false);
    lines.next(line);
    expect(call.stage()).toBe('connected');
    ring();
    expect(call.offer()).toBeDefined();
  },
);

it('tries out its line when the network is back, and a call goes on while there is none', async () => {
  const lines = new BehaviorSubject<CallLine | undefined>(line);
  const { call, ring, hear } = openPage(() => lines);
  const session = ring();
  await call.acceptCall();
  // This state makes the difference from the test above: a call whose connection stands survives
  // the loss of the line, while one that was merely accepted does not.
  hear('onSessionConnectionStateChangedListener', session, doctorID, 2 as never);
  TestBed.inject(SharedService).onNetworkFound.next();
  vi.advanceTimersByTime(0);
  expect(tryOut).toHaveBeenCalledOnce();
  lines.next(undefined);
  expect([call.status(), session.told]).toEqual(['started', ['accept']]);
});

it('leaves no camera on when the answer never reaches the caller', async () => {
  const { call, ring } = openPage();
  const session = ring();
  await call.acceptCall();
  // No connection state has been reported since the call was accepted, so it ends once the 30
  // seconds are over.
  await vi.advanceTimersByTimeAsync(30_000);
  expect([call.status(), session.tracks.some(({ isOpen }) => isOpen)]).toEqual(['ended', false]);
});

it('stays muted with another camera, but not in the next call', async () => {
  const { call, ring, hear } = openPage();
  const session = ring();
  await call.acceptCall();
  hear('onRemoteStreamListener', session, doctorID, session.stream);
  // The numbers of the states "connected" and "interrupted".
  hear('onSessionConnectionStateChangedListener', session, doctorID, 2 as never);
  hear('onSessionConnectionStateChangedListener', session, doctorID, 4 as never);
  // Twice the 30 seconds that end an unconnected call. The interruption neither ends this one nor
  // stops its clock.
  await vi.advanceTimersByTimeAsync(60_000);
  expect([call.canSwitchCamera(), call.seconds()]).toEqual([true, 60]);

  call.toggleMute();
  await call.switchCamera();
  const open = session.tracks.filter(({ isOpen }) => isOpen);
  // The front camera is missing here because it was closed. Muting affects the audio track alone,
  // so the new camera is enabled.
  expect(open.map(({ deviceId, enabled }) => [deviceId, enabled])).toEqual([
    ['microphone', false],
    ['rear', true],
  ]);

  call.stopCall();
  expect(session.tracks.some(({ isOpen }) => isOpen)).toBe(false);
  ring();
  await call.acceptCall();
  expect([call.isMuted(), call.seconds()]).toEqual([false, 0]);
});

it.each([
  { why: 'is refused', signIn: () => throwError(() => new Error('No.')) },
  { why: 'never completes', signIn: () => NEVER },
  { why: 'again after a lost line never completes', signIn: () => concat(of(line, undefined), NEVER) },
])('offers another try when signing in $why', ({ signIn }) => {
  let tries = 0;
  // The first try gets the faulty line, as `tries` is still 0. The next one gets a working line.
  const { call, isSignedIn } = openPage(() => (tries++ ? of(line) : signIn()));
  // Long enough for a silent sign-in to count as failed. It must also have been unsubscribed by
  // then, or isSignedIn would still be true.
  vi.advanceTimersByTime(20_000);
  expect([call.connection(), isSignedIn()]).toEqual(['failed', false]);
  call.signIn();
  expect([call.connection(), isSignedIn()]).toEqual(['connected', true]);
});
