/*
 * Translates between the app's calls and the Capacitor plugins of the native shell. Plugin events
 * become observables through one helper, which adds a native listener per subscription and removes
 * it when that ends. Two things are shared between members: the address that opened the app, asked
 * for during construction, and the first push token, which separates later tokens from it. Links
 * are resolved by the functions for short links, and pictures go through the same scaling as in a
 * browser. Where a plugin reports a cancelled dialog as a failure, it becomes undefined, while
 * other failures reach the caller.
 */
import { App } from '@capacitor/app';
import { AppLauncher } from '@capacitor/app-launcher';
import { Camera, CameraErrorCode } from '@capacitor/camera';
import { Capacitor, CapacitorHttp, PluginListenerHandle } from '@capacitor/core';
import { Device } from '@capacitor/device';
import { Network } from '@capacitor/network';
import { PushNotifications, Token } from '@capacitor/push-notifications';
import { Share } from '@capacitor/share';
import { SplashScreen } from '@capacitor/splash-screen';
import { StatusBar, Style } from '@capacitor/status-bar';
import { CameraPreview } from '@capacitor-community/camera-preview';
import { PhotoViewer } from '@capacitor-community/photoviewer';
import {
  concatMap,
  defer,
  distinctUntilChanged,
  filter,
  firstValueFrom,
  map,
  merge,
  Observable,
  skip,
  startWith,
} from 'rxjs';

import {
  DeviceDescription,
  DynamicLink,
  Phone,
  PickedPicture,
  PictureLimits,
  Platform,
  ScanOptions,
  ShareContent,
  ShareTarget,
  ShortLinkRequest,
  StatusBarLook,
} from './phone';
import { scalePicture } from './scale-picture';
import { shareAddress } from './share-address';
import { createShortLink, followLink } from './short-links';
import { unpackRecords } from './unpack-records';

/** The phone whose native shell the app runs in. */
export class CapacitorPhone extends Phone {
  readonly platform = Capacitor.getPlatform() as Platform;

  /**
   * Nothing is registered with the shell until someone subscribes. On Android this matters for the
   * back button, because a listener switches off the shell's own reaction to it.
   */
  readonly backPressed = eventsOf<undefined>((listener) => App.addListener('backButton', () => listener(undefined)));
  readonly paused = eventsOf<undefined>((listener) => App.addListener('pause', () => listener(undefined)));
  readonly resumed = eventsOf<undefined>((listener) => App.addListener('resume', () => listener(undefined)));

  // The shell also reports a change from one network to another, which is neither a loss nor a find. A start without a
  // network counts as a loss.
  private readonly connected = merge(
    defer(() => Network.getStatus()),
    eventsOf<{ connected: boolean }>((listener) => Network.addListener('networkStatusChange', listener)),
  ).pipe(
    map(({ connected }) => connected),
    startWith(true),
    distinctUntilChanged(),
    skip(1),
  );
  /**
   * This reads the field above while the object is built, so it must stay below it. A start with a
   * network gives true, true, and nothing is reported. A start without one gives true, false, and
   * the loss comes through. When the network returns, true follows and reaches networkFound only.
   */
  readonly networkLost = this.whenConnected(false);
  readonly networkFound = this.whenConnected(true);

  /**
   * Empty until pushToken has its answer. The same plugin event brings the first token and later
   * ones, so this is what tells them apart.
   */
  private firstPushToken = '';
  private readonly pushTokens = eventsOf<Token>((listener) => PushNotifications.addListener('registration', listener));
  /**
   * With a first token "A", the event that brings "A" is dropped because the field is still empty,
   * a repeated "A" because it is equal, and a later "B" passes.
   */
  readonly pushTokenRefreshed = this.pushTokens.pipe(
    map(({ value }) => value),
    filter((token) => this.firstPushToken !== '' && token !== this.firstPushToken),
  );
  readonly pushReceivedInFront = eventsOf<{ data: unknown }>((listener) =>
    PushNotifications.addListener('pushNotificationReceived', listener),
  ).pipe(map(({ data }) => unpackRecords(data)));
  readonly pushTapped = eventsOf<{ notification: { data: unknown } }>((listener) =>
    PushNotifications.addListener('pushNotificationActionPerformed', listener),
  ).pipe(map(({ notification }) => unpackRecords(notification.data)));

  /** Must be asked at once: on iOS the answer is the latest link, not the one that opened the app. */
  private readonly openingAddress = App.getLaunchUrl().then((launch) => launch?.url);
  /**
   * Links are resolved one after the other, so a slow one cannot be overtaken by the next.
   */
  readonly linkFollowed = eventsOf<{ url: string }>((listener) => App.addListener('appUrlOpen', listener)).pipe(
    concatMap(async ({ url }, index) => {
      // On iOS, @capacitor/app 8.1.2 reports the link that opened the app a second time.
      const isOpeningLink = index === 0 && url === (await this.openingAddress);
      // Only the first event of a subscription can be the repeated opening link, so the same link
      // followed later still counts. A failed lookup is logged and dropped by the filter below,
      // since an error would end the stream for good.
      return isOpeningLink ? undefined : followLink(url).catch(logFailure);
    }),
    filter((link) => link !== undefined),
  );

  ready(): Promise<void> {
    return Promise.resolve();
  }

  hideSplashScreen(): void {
    void SplashScreen.hide();
  }

  setStatusBar({ overlaysWebView, backgroundColor, text }: StatusBarLook): void {
    void StatusBar.setOverlaysWebView({ overlay: overlaysWebView });
    void StatusBar.setBackgroundColor({ color: backgroundColor });
    // The plugin names the styles after the background: "Light" has dark text.
    void StatusBar.setStyle({ style: text === 'dark' ? Style.Light : Style.Dark });
  }

  exitApp(): void {
    void App.exitApp();
  }

  async requestPushPermission(): Promise<boolean> {
    return (await PushNotifications.requestPermissions()).receive === 'granted';
  }

  async pushToken(): Promise<string> {
    // firstValueFrom subscribes at once, so the listeners are requested before register runs. The
    // token arrives as an event, not as the result of register, and could otherwise be missed.
    // Both listeners are removed once either event has come.
    const answer = firstValueFrom(
      merge(
        this.pushTokens,
        eventsOf<{ error: string }>((listener) => PushNotifications.addListener('registrationError', listener)).pipe(
          map(({ error }) => {
            // Throwing inside map turns the event into an error of the stream, which rejects the
            // promise that pushToken awaits.
            throw new Error(error);
          }),
        ),
      ),
    );
    await PushNotifications.register();
    // Set only after the event has passed, which is why pushTokenRefreshed does not report this
    // token.
    this.firstPushToken = (await answer).value;
    return this.firstPushToken;
  }

  /**
   * Unlike in linkFollowed, a failed lookup rejects and is left to the caller.
   */
  async openingLink(): Promise<DynamicLink | undefined> {
    const address = await this.openingAddress;
    return address ? followLink(address) : undefined;
  }

  createShortLink(request: ShortLinkRequest): Promise<string> {
    return createShortLink(request);
  }

  openStorePage(appId: string): void {
    void this.storePage(appId).then((url) => AppLauncher.openUrl({ url }));
  }

  openOutside(address: string): void {
    const [, appId] = /^android-app:\/\/([\w.]+)$/.exec(address) ?? [];
    void AppLauncher.openUrl({ url: appId ?? address }).then(({ completed }) => {
      // The launcher reports an app it could not open with completed, not with a failure, so the
      // store page is the second choice.
      if (appId && !completed) this.openStorePage(appId);
    });
  }

  async share({ message, url, chooserTitle }: ShareContent): Promise<void> {
    await Share.share({ text: message, url, dialogTitle: chooserTitle });
  }

  async shareTo(target: ShareTarget, content: ShareContent): Promise<void> {
    const { completed } = await AppLauncher.openUrl({ url: shareAddress(target, content) });
    if (!completed) throw new Error(`There is no ${target} on this phone.`);
  }

  async installedVersionCode(): Promise<string> {
    return (await App.getInfo()).build;
  }

  async device(): Promise<DeviceDescription> {
    const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()]);
    const { manufacturer, model, platform, androidSDKVersion } = info;
    // deviceIdentifier joins these five texts, so a change to any of them changes the identifier
    // of the device. The SDK version is empty on iOS, where the plugin has none.
    return { manufacturer, model, platform, sdkVersion: String(androidSDKVersion ?? ''), uuid: identifier };
  }

  async scanCode({ prompt, formats }: ScanOptions): Promise<string | undefined> {
    // This plugin is larger than all others together, so it is loaded when it is needed.
    const {
      CapacitorBarcodeScanner,
      CapacitorBarcodeScannerScanOrientation: { PORTRAIT },
      CapacitorBarcodeScannerTypeHint: hints,
    } = await import('@capacitor/barcode-scanner');
    // The plugin can look for one format or for all, but not for some.
    const options = { hint: hints.ALL, scanInstructions: prompt, scanOrientation: PORTRAIT };
    const scan = await unlessCancelled(CapacitorBarcodeScanner.scanBarcode(options), 'OS-PLUG-BARC-0006');
    // Since the scan accepts every format, the wanted ones are sorted out afterwards. With only
    // QR_CODE asked for, a scanned EAN_13 gives undefined, the same answer as a cancelled scan.
    return formats.some((name) => hints[name] === scan?.format) ? scan?.ScanResult : undefined;
  }

  requestSmsPermission(): Promise<boolean> {
    // The global cordova object is touched on Android only. There a refusal resolves with false,
    // and only a request that could not be made rejects.
    if (this.platform !== 'android') return Promise.resolve(false);
    return new Promise((resolve, reject) => {
      cordova.plugins.permissions.requestPermission(
        'android.permission.READ_SMS',
        ({ hasPermission }) => resolve(hasPermission),
        () => reject(new Error('The permission to read SMS could not be asked for.')),
      );
    });
  }

  async prepareCalls(): Promise<boolean> {
    try {
      const devices = await navigator.mediaDevices.getUserMedia({ audio: true, video: true });
      // The stream was opened only to bring up the permission questions. Unless its tracks are
      // stopped, the camera and the microphone stay in use.
      devices.getTracks().forEach((track) => track.stop());
      return true;
    } catch (refusal) {
      console.log('The microphone and the camera are not available.', refusal);
      return false;
    }
  }

  useLoudspeaker(): void {
    this.useAudioFor('playback');
  }

  useMicrophone(): void {
    this.useAudioFor('play-and-record');
  }

  async startCameraPreview(position: 'front' | 'rear'): Promise<void> {
    const { width, height } = window.screen;
    // The preview lies behind the web view, so it is visible only where the page is transparent.
    await CameraPreview.start({ position, toBack: true, x: 0, y: 0, width, height, disableAudio: true });
  }

  async stopCameraPreview(): Promise<void> {
    const { value: isRunning } = await CameraPreview.isCameraStarted();
    // Asking first makes it harmless to stop a preview that was never started or has already
    // ended.
    if (isRunning) await CameraPreview.stop();
  }

  async switchCamera(): Promise<void> {
    await CameraPreview.flip();
  }

  async capturePicture(): Promise<string> {
    // On iOS, camera-preview 8.0.1 rounds every quality below 100 down to 0.
    return (await CameraPreview.capture({ quality: 100 })).value;
  }

  async pickPictures(limits: PictureLimits): Promise<PickedPicture[]> {
    const { count = 1 } = limits;
    const gallery = Camera.chooseFromGallery({ allowMultipleSelection: count > 1, limit: count });
    // A cancelled choice is undefined here and ends as an empty list.
    const choice = await unlessCancelled(gallery, CameraErrorCode.ChooseMediaCancelled);
    // On older Android versions, the member can choose more pictures than `count`. One too many is kept, so that the screen
    // notices.
    const addresses = (choice?.results ?? []).slice(0, count + 1).map(({ webPath = '' }) => webPath);
    // The web view can fetch a webPath like any address, which yields the blob that scaling needs.
    // One unreadable picture rejects the whole choice.
    return Promise.all(addresses.map(async (address) => scalePicture(await (await fetch(address)).blob(), limits)));
  }

  showPhoto(address: string, title?: string): void {
    void PhotoViewer.show({ images: [{ url: address, title }], mode: 'one', options: { share: false } });
  }

  private useAudioFor(type: 'playback' | 'play-and-record'): void {
    const { audioSession } = navigator as { audioSession?: { type: string } };
    // Not every web view has an audio session to set. Without one, and on Android, the call does
    // nothing.
    if (this.platform === 'ios' && audioSession) audioSession.type = type;
  }

  private whenConnected(state: boolean): Observable<void> {
    return this.connected.pipe(
      filter((connected) => connected === state),
      map(() => undefined),
    );
  }

  private async storePage(appId: string): Promise<string> {
    if (this.platform === 'android') return `market://details?id=${appId}`;
    // Pages of the App Store are found by a number, which this service knows.
    const answer = await CapacitorHttp.get({
      url: 'https://itunes.apple.com/lookup',
      params: { bundleId: appId },
      responseType: 'json',
    });
    const [app] = (answer.data as { results: { trackViewUrl: string }[] }).results;
    // An unknown app is answered with an empty list and not with a failed request, so it has to be
    // noticed here.
    if (!app) throw new Error(`The App Store does not know ${appId}.`);
    return app.trackViewUrl;
  }
}

/** Brought by the plugin that asks for Android's permissions. */
declare const cordova: {
  plugins: {
    permissions: {
      requestPermission(name: string, answered: (answer: { hasPermission: boolean }) => void, failed: () => void): void;
    };
  };
};

/**
 * Returns undefined on purpose, because the filter in linkFollowed drops exactly that value.
 */
function logFailure(failure: unknown): undefined {
  console.error(failure);
}

function eventsOf<Event>(
  addListener: (listener: (event: Event) => void) => Promise<PluginListenerHandle>,
): Observable<Event> {
  return new Observable((subscriber) => {
    const listening = addListener((event) => subscriber.next(event));
    // The handle arrives later than the subscription. Waiting for it removes the listener even if
    // the subscriber leaves before the shell has answered.
    return () => void listening.then((handle) => handle.remove());
  });
}

/** When the member cancels, plugins report a failure with a certain code. It becomes undefined here. */
async function unlessCancelled<Answer>(answer: Promise<Answer>, cancelCode: string): Promise<Answer | undefined> {
  try {
    // The await is needed: if the promise were returned directly, its failure would bypass the
    // catch below.
    return await answer;
  } catch (failure) {
    if ((failure as { code?: unknown }).code === cancelCode) return undefined;
    throw failure;
  }
}
