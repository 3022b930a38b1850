import { Observable } from 'rxjs';

export type Platform = 'android' | 'ios' | 'browser';

export interface StatusBarLook {
  readonly overlaysWebView: boolean;
  readonly backgroundColor: string;
  /** The colour of the text on the bar. */
  readonly text: 'dark' | 'light';
}

/** A link on the public web site that opened the app or was followed while it runs. */
export interface DynamicLink {
  /** Missing if the service for short links doesn't know the link any more. */
  readonly deepLink?: string;
}

/** What a short link leads to, and what its preview shows. */
export interface ShortLinkRequest {
  readonly domainUriPrefix: string;
  readonly link: string;
  readonly androidInfo: {
    readonly androidPackageName: string;
    readonly androidFallbackLink: string;
    readonly androidMinPackageVersionCode: number;
  };
  readonly iosInfo: {
    readonly iosBundleId: string;
    readonly iosFallbackLink: string;
    readonly iosIpadFallbackLink: string;
  };
  readonly socialMetaTagInfo: {
    readonly socialTitle: string;
    readonly socialDescription: string;
    readonly socialImageLink: string | undefined;
  };
  /** The message of a share to Facebook or Twitter. */
  readonly title?: string;
}

export interface ScanOptions {
  readonly prompt: string;
  readonly formats: readonly ('EAN_13' | 'EAN_8' | 'QR_CODE' | 'PDF_417')[];
}

export interface ShareContent {
  readonly message?: string;
  readonly url?: string;
  readonly chooserTitle?: string;
}

export type ShareTarget = 'facebook' | 'twitter' | 'instagram' | 'whatsapp';

export interface DeviceDescription {
  readonly manufacturer: string;
  readonly model: string;
  readonly platform: string;
  readonly sdkVersion: string;
  readonly uuid: string;
}

/** Larger pictures are scaled down, their proportions kept. */
export interface PictureLimits {
  /**
   * How many pictures the member may choose, 1 if missing. On phones that let them choose more, the answer has one picture too
   * many.
   */
  readonly count?: number;
  /** Pixels. */
  readonly width?: number;
  /** Pixels. */
  readonly height?: number;
  /** From 1 to 100. */
  readonly quality: number;
}

/** A JPEG picture. */
export interface PickedPicture {
  /** Base64, without a data address in front. */
  readonly data: string;
}

/**
 * All that the app asks of the phone. In a browser, what needs a phone does nothing, and questions are answered with "no".
 * An event reaches only those who listen at that moment. Tapped push messages and followed links wait for the first listener,
 * since they may have started the app.
 */
export abstract class Phone {
  abstract readonly platform: Platform;

  get isNativeShell(): boolean {
    return this.platform !== 'browser';
  }

  /** Also in the browser of an iPhone or iPad. */
  get isOnIos(): boolean {
    return this.platform === 'ios' || /iPhone|iPad|iPod/.test(navigator.userAgent);
  }

  // The shell
  abstract ready(): Promise<void>;
  abstract hideSplashScreen(): void;
  abstract setStatusBar(look: StatusBarLook): void;
  abstract exitApp(): void;
  abstract readonly backPressed: Observable<void>;
  abstract readonly paused: Observable<void>;
  abstract readonly resumed: Observable<void>;

  // The network
  abstract readonly networkLost: Observable<void>;
  abstract readonly networkFound: Observable<void>;

  // Push messages: each carries the data that the sender gave it
  abstract requestPushPermission(): Promise<boolean>;
  abstract pushToken(): Promise<string>;
  abstract readonly pushTokenRefreshed: Observable<string>;
  abstract readonly pushReceivedInFront: Observable<unknown>;
  abstract readonly pushTapped: Observable<unknown>;

  // Links
  abstract openingLink(): Promise<DynamicLink | undefined>;
  abstract readonly linkFollowed: Observable<DynamicLink>;
  /** Makes a short link that nobody can guess. Fails in a browser. */
  abstract createShortLink(request: ShortLinkRequest): Promise<string>;

  // Other apps
  abstract openStorePage(appId: string): void;
  /** Opens an address outside the app. */
  abstract openOutside(address: string): void;
  /** Fails when the member cancels. `shareTo` also fails when the other app is not installed. */
  abstract share(content: ShareContent): Promise<void>;
  abstract shareTo(target: ShareTarget, content: ShareContent): Promise<void>;

  // The device
  /** The version code of the installed app, or the empty text where there is none. */
  abstract installedVersionCode(): Promise<string>;
  abstract device(): Promise<DeviceDescription | undefined>;
  /** Resolves with the scanned text, or undefined when the member cancelled. */
  abstract scanCode(options: ScanOptions): Promise<string | undefined>;
  abstract requestSmsPermission(): Promise<boolean>;
  /** Asks for the microphone and the camera at once. */
  abstract prepareCalls(): Promise<boolean>;
  /** For iOS: after a call, the sound of a video may come from the earpiece. */
  abstract useLoudspeaker(): void;
  /** For iOS: after a video, the microphone may stay silent. */
  abstract useMicrophone(): void;

  // Pictures
  /** Shows the camera full screen behind the page. Fails when the camera is refused. */
  abstract startCameraPreview(camera: 'front' | 'rear'): Promise<void>;
  abstract stopCameraPreview(): Promise<void>;
  abstract switchCamera(): Promise<void>;
  /** Takes a picture with the running preview: Base64, without a data address in front. */
  abstract capturePicture(): Promise<string>;
  /** Resolves with no picture when the member cancelled. Fails when a picture cannot be read. */
  abstract pickPictures(limits: PictureLimits): Promise<PickedPicture[]>;
  abstract showPhoto(address: string, title?: string): void;
}
