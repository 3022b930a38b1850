/*
 * Stands in for the native side of the app while it runs in a browser. The app gets a proxy that
 * records each method call before passing it on, while scripts and the panel hold the phone itself
 * and raise events or prepare answers. Settings live in the session storage, so that they outlast
 * a reload; prepared scans and pictures are used up by the first request. Opening links and tapped
 * pushes wait for a listener, whereas the other events are lost if nobody listens.
 */
import { defer, firstValueFrom, from, merge, ReplaySubject, Subject } from 'rxjs';

import { environment } from '../../environments/environment';
import { BrowserPhone } from './browser-phone';
import { DeviceDescription, DynamicLink, Phone, PickedPicture, PictureLimits, ShortLinkRequest } from './phone';
import { PhoneCall, PhoneControls, PhonePermission } from './phone-controls';
import { SimulatedCamera } from './simulated-camera';
import { showPanel } from './simulated-phone-panel';

/** Plays a phone in a browser. Scripts reach it as `window.phone`, people through a panel. */
export function simulatePhone(platform: 'android' | 'ios', hasPanel: boolean): Phone {
  const phone = new SimulatedPhone(platform);
  window.phone = phone;
  // Otherwise the browser's own swipe back would run together with the app's.
  document.documentElement.style.overscrollBehaviorX = 'none';
  // The panel subscribes before the app gets the proxy, so its log misses no call.
  if (hasPanel) showPanel(phone, phone.called);
  // Plain members such as the event streams pass through unrecorded. Methods run with the phone
  // itself as "this", not the proxy, so calls that the phone makes to its own methods don't appear
  // in the record.
  return new Proxy(phone, {
    get: (_, name) => {
      const member: unknown = Reflect.get(phone, name);
      if (typeof member !== 'function') return member;
      return (...values: unknown[]): unknown => {
        phone.record({ name: String(name), arguments: values });
        return Reflect.apply(member, phone, values);
      };
    },
  });
}

interface Settings {
  readonly versionCode: string;
  readonly refused: readonly PhonePermission[];
  /**
   * Wishes for a single start, unlike the settings above, which stay until they are changed.
   */
  readonly start: { readonly openingLink?: string; readonly isReadyHeld?: boolean };
}

class SimulatedPhone extends BrowserPhone implements PhoneControls {
  readonly calls: PhoneCall[] = [];
  readonly called = new Subject<PhoneCall>();

  override readonly backPressed = new Subject<void>();
  override readonly paused = new Subject<void>();
  override readonly resumed = new Subject<void>();
  override readonly networkLost = new Subject<void>();
  override readonly networkFound = new Subject<void>();
  override readonly pushTokenRefreshed = new Subject<string>();
  override readonly pushReceivedInFront = new Subject<unknown>();
  private readonly tappedPushes = new PatientEvents<unknown>();
  override readonly pushTapped = this.tappedPushes.stream;
  private readonly followedLinks = new PatientEvents<DynamicLink>();
  override readonly linkFollowed = this.followedLinks.stream;

  /**
   * The stored settings come last and so replace the defaults; a setting that was never stored
   * keeps its default.
   */
  private settings: Settings = {
    versionCode: '',
    refused: [],
    start: {},
    ...(JSON.parse(sessionStorage.getItem('simulated-settings') ?? '{}') as Partial<Settings>),
  };
  /**
   * Holds the wishes for this start, since the constructor clears the stored ones. A later
   * prepareStart doesn't alter it.
   */
  private readonly start = this.settings.start;
  /**
   * Replays its event, so that ready() resolves whether it is called before or after
   * becomeReady().
   */
  private readonly readiness = new ReplaySubject<void>();
  private readonly camera = new SimulatedCamera();
  /**
   * The wrapping object tells a prepared scan without a result, { text: undefined }, from no
   * prepared scan at all, which makes scanCode ask with a prompt.
   */
  private scan?: { text: string | undefined };
  private picture?: string;

  constructor(override readonly platform: 'android' | 'ios') {
    super();
    // Clears the stored wishes, so that the next plain reload starts normally. This must come
    // after the field "start" has taken them, which it has, as fields are set right after super().
    this.change({ start: {} });
    if (!this.start.isReadyHeld) this.becomeReady();
  }

  record(call: PhoneCall): void {
    this.calls.push(call);
    this.called.next(call);
  }

  // What scripts do

  prepareStart(start: Settings['start']): void {
    this.change({ start });
  }

  becomeReady(): void {
    this.readiness.next();
  }

  pressBack(): void {
    this.backPressed.next();
  }

  pause(): void {
    // The page turns hidden before the event goes out, so that its listeners already find
    // document.hidden changed.
    this.hidePage(true);
    this.paused.next();
  }

  resume(): void {
    this.hidePage(false);
    this.resumed.next();
  }

  loseNetwork(): void {
    this.networkLost.next();
  }

  findNetwork(): void {
    this.networkFound.next();
  }

  receivePush(data: object): void {
    this.pushReceivedInFront.next(data);
  }

  tapPush(data: object): void {
    this.tappedPushes.happen(data);
  }

  refreshPushToken(token: string): void {
    this.pushTokenRefreshed.next(token);
  }

  followLink(deepLink: string): void {
    this.followedLinks.happen({ deepLink });
  }

  prepareScan(text: string | undefined): void {
    this.scan = { text };
  }

  preparePicture(data: string): void {
    this.picture = data;
  }

  setPermission(permission: PhonePermission, isGranted: boolean): void {
    // The permission is taken out first in both cases, so refusing twice doesn't list it twice.
    const others = this.settings.refused.filter((refused) => refused !== permission);
    this.change({ refused: isGranted ? others : [...others, permission] });
  }

  setVersionCode(versionCode: string): void {
    this.change({ versionCode });
  }

  private hidePage(isHidden: boolean): void {
    // The property on the document itself covers the browser's inherited one. Without
    // "configurable", the next call could not define it again with the other value.
    Object.defineProperty(document, 'hidden', { value: isHidden, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }

  // What the app asks for

  override ready(): Promise<void> {
    return firstValueFrom(this.readiness);
  }

  override async requestPushPermission(): Promise<boolean> {
    const isGranted = await this.isGranted('push');
    // Messages from the push service arrive only once the app has asked and the permission is
    // granted.
    if (isGranted && environment.pushServiceUrl) this.listenTo(environment.pushServiceUrl);
    return isGranted;
  }

  override pushToken(): Promise<string> {
    return Promise.resolve('simulated-push-token');
  }

  override openingLink(): Promise<DynamicLink | undefined> {
    const { openingLink } = this.start;
    return Promise.resolve(openingLink ? { deepLink: openingLink } : undefined);
  }

  override createShortLink({ domainUriPrefix }: ShortLinkRequest): Promise<string> {
    return Promise.resolve(`${domainUriPrefix}/${crypto.randomUUID()}`);
  }

  override openOutside(): void {}

  override installedVersionCode(): Promise<string> {
    return Promise.resolve(this.settings.versionCode);
  }

  override device(): Promise<DeviceDescription> {
    const sdkVersion = this.platform === 'android' ? '36' : '';
    const { platform } = this;
    return Promise.resolve({ manufacturer: 'Lumavo', model: 'Simulated', platform, sdkVersion, uuid: 'a1b2c3d4' });
  }

  override scanCode(): Promise<string | undefined> {
    // Cancelling the prompt gives null, which becomes undefined, a scan without a result.
    const scan = this.scan ?? { text: prompt('What does the code say?') ?? undefined };
    this.scan = undefined;
    return Promise.resolve(scan.text);
  }

  override requestSmsPermission(): Promise<boolean> {
    return this.isGranted('sms');
  }

  override prepareCalls(): Promise<boolean> {
    return this.isGranted('camera');
  }

  override async startCameraPreview(camera: 'front' | 'rear' = 'front'): Promise<void> {
    // Checked at each start, so a permission changed in the panel counts from the next one on.
    if (!(await this.isGranted('camera'))) throw new Error('The camera was refused.');
    this.camera.start(camera === 'front');
  }

  override stopCameraPreview(): Promise<void> {
    this.camera.stop();
    return Promise.resolve();
  }

  override switchCamera(): Promise<void> {
    this.camera.flip();
    return Promise.resolve();
  }

  override capturePicture(): Promise<string> {
    return Promise.resolve(this.preparedPicture() ?? this.camera.picture());
  }

  override pickPictures(limits: PictureLimits): Promise<PickedPicture[]> {
    const data = this.preparedPicture();
    // A prepared picture is handed over as it is, without regard to the limits; otherwise the
    // browser's way of picking is used.
    return data === undefined ? super.pickPictures(limits) : Promise.resolve([{ data }]);
  }

  /** Messages that the back end sends. */
  private listenTo(pushService: string): void {
    const receive = ({ data }: MessageEvent<string>) => this.receivePush(JSON.parse(data) as object);
    new EventSource(pushService).addEventListener('message', receive);
  }

  private isGranted(permission: PhonePermission): Promise<boolean> {
    return Promise.resolve(!this.settings.refused.includes(permission));
  }

  /**
   * Hands out the prepared picture once. Capturing and picking share it, so whichever comes first
   * uses it up.
   */
  private preparedPicture(): string | undefined {
    const { picture } = this;
    this.picture = undefined;
    return picture;
  }

  private change(settings: Partial<Settings>): void {
    // Merges at the top level only: a new "start" replaces the former one as a whole.
    this.settings = { ...this.settings, ...settings };
    sessionStorage.setItem('simulated-settings', JSON.stringify(this.settings));
  }
}

/** Keeps events until somebody listens for the first time. */
class PatientEvents<Event> {
  private waiting: Event[] = [];
  private readonly later = new Subject<Event>();

  /**
   * The waiting events are taken at the moment of subscribing. After two early events, the first
   * listener gets both in order and then the new ones; a second listener gets new ones only.
   */
  readonly stream = defer(() => merge(from(this.waiting.splice(0)), this.later));

  happen(event: Event): void {
    // Once the last listener has left, events wait again.
    if (this.later.observed) this.later.next(event);
    else this.waiting.push(event);
  }
}
