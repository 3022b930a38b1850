import { EMPTY, Observable } from 'rxjs';

import { DeviceDescription, DynamicLink, Phone, PickedPicture, Platform } from './phone';

/** A plain browser: it is ready at once, has no events of a phone, and does what a web page can do. */
export class BrowserPhone extends Phone {
  readonly platform: Platform = 'browser';

  readonly backPressed: Observable<void> = EMPTY;
  readonly paused: Observable<void> = EMPTY;
  readonly resumed: Observable<void> = EMPTY;
  readonly networkLost: Observable<void> = EMPTY;
  readonly networkFound: Observable<void> = EMPTY;
  readonly pushTokenRefreshed: Observable<string> = EMPTY;
  readonly pushReceivedInFront: Observable<unknown> = EMPTY;
  readonly pushTapped: Observable<unknown> = EMPTY;
  readonly linkFollowed: Observable<DynamicLink> = EMPTY;

  ready(): Promise<void> {
    return Promise.resolve();
  }

  hideSplashScreen(): void {}

  setStatusBar(): void {}

  showToast(): void {}

  exitApp(): void {}

  requestPushPermission(): Promise<boolean> {
    return Promise.resolve(false);
  }

  pushToken(): Promise<string> {
    return Promise.resolve('');
  }

  openingLink(): Promise<DynamicLink | undefined> {
    return Promise.resolve(undefined);
  }

  createShortLink(): Promise<string> {
    return Promise.reject(new Error('Short links need the phone.'));
  }

  openStorePage(): void {}

  openOutside(address: string): void {
    window.open(address, '_blank', 'noopener');
  }

  openInAppBrowser(address: string): void {
    this.openOutside(address);
  }

  share(): Promise<void> {
    return Promise.resolve();
  }

  shareTo(): Promise<void> {
    return Promise.resolve();
  }

  installedVersionCode(): Promise<string> {
    return Promise.resolve('');
  }

  device(): Promise<DeviceDescription | undefined> {
    return Promise.resolve(undefined);
  }

  scanCode(): Promise<string | undefined> {
    return Promise.resolve(undefined);
  }

  requestSmsPermission(): Promise<boolean> {
    return Promise.resolve(false);
  }

  prepareCalls(): Promise<boolean> {
    return Promise.resolve(false);
  }

  startCameraPreview(): Promise<void> {
    return Promise.reject(new Error('There is no camera preview in a browser.'));
  }

  stopCameraPreview(): Promise<void> {
    return Promise.resolve();
  }

  switchCamera(): Promise<void> {
    return Promise.resolve();
  }

  capturePicture(): Promise<string> {
    return Promise.reject(new Error('There is no camera preview in a browser.'));
  }

  pickPictures(): Promise<PickedPicture[]> {
    return Promise.resolve([]);
  }

  showPhoto(address: string): void {
    this.openOutside(address);
  }
}
