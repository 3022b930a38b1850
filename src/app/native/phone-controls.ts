export type PhonePermission = 'push' | 'sms' | 'camera';

/** A call of the app to the phone. Its name is that of a method in the class `Phone`. */
export interface PhoneCall {
  readonly name: string;
  readonly arguments: readonly unknown[];
}

/** What a script can do with a simulated phone. Browser tests import this type, so the file imports nothing. */
export interface PhoneControls {
  /** All that the app has asked for since the page was loaded, oldest first. */
  readonly calls: readonly PhoneCall[];

  /** Prepares the next load of the page, and that one only. */
  prepareStart(start: { openingLink?: string; isReadyHeld?: boolean }): void;
  /** Ends the wait of a start with isReadyHeld. */
  becomeReady(): void;

  pressBack(): void;
  pause(): void;
  resume(): void;
  loseNetwork(): void;
  findNetwork(): void;

  receivePush(data: object): void;
  tapPush(data: object): void;
  refreshPushToken(token: string): void;
  followLink(deepLink: string): void;

  /** The text that the next scan finds, or undefined if the member cancels. If this was not called, the page asks for a text. */
  prepareScan(text: string | undefined): void;
  /**
   * The next picture that is taken or picked, in Base64. If this was not called, the camera draws a picture, and the page asks
   * for those to pick.
   */
  preparePicture(data: string): void;
  /** Lasts as long as the browser tab. Everything is granted at first, the camera together with the microphone. */
  setPermission(permission: PhonePermission, isGranted: boolean): void;
  /** Lasts as long as the browser tab. Empty at first: the phone does not know the version. */
  setVersionCode(code: string): void;
}

declare global {
  interface Window {
    /** Only while a phone is simulated. */
    phone: PhoneControls;
  }
}
