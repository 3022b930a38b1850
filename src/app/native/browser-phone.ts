/*
 * Answers the app's calls to the phone with what a web page has. Questions resolve with false, an
 * empty text or undefined, commands without a web counterpart do nothing, and calls that would
 * have to deliver a link or a camera picture reject. Only network changes, outside addresses,
 * picking pictures and showing a photo do real work, through window events and elements made on
 * the spot. The object keeps no state between calls, so no method depends on an earlier one.
 */
import { EMPTY, fromEvent, map, Observable } from 'rxjs';

import {
  DeviceDescription,
  DynamicLink,
  Phone,
  PickedPicture,
  PictureLimits,
  Platform,
  ShortLinkRequest,
} from './phone';
import { scalePicture } from './scale-picture';

/**
 * The browser's event object is dropped, so listeners get a bare signal as they do from a native
 * shell.
 */
const told = (event: string): Observable<void> => fromEvent(window, event).pipe(map(() => undefined));

/** A plain browser: it is ready at once, has hardly any events of a phone, and does what a web page can do. */
export class BrowserPhone extends Phone {
  readonly platform: Platform = 'browser';

  /**
   * EMPTY completes at once without a value, so a subscriber is never called, and firstValueFrom
   * on it would reject instead of waiting.
   */
  readonly backPressed: Observable<void> = EMPTY;
  readonly paused: Observable<void> = EMPTY;
  readonly resumed: Observable<void> = EMPTY;
  /**
   * The window reports changes only, so a page that starts offline gets no event here.
   */
  readonly networkLost = told('offline');
  readonly networkFound = told('online');
  readonly pushTokenRefreshed: Observable<string> = EMPTY;
  readonly pushReceivedInFront: Observable<unknown> = EMPTY;
  readonly pushTapped: Observable<unknown> = EMPTY;
  readonly linkFollowed: Observable<DynamicLink> = EMPTY;

  ready(): Promise<void> {
    return Promise.resolve();
  }

  hideSplashScreen(): void {}

  setStatusBar(): void {}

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

  createShortLink({ link }: ShortLinkRequest): Promise<string> {
    return Promise.reject(new Error(`A short link to ${link} needs the phone.`));
  }

  openStorePage(): void {}

  openOutside(address: string): void {
    window.open(address, '_blank', 'noopener');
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

  useLoudspeaker(): void {}
  useMicrophone(): void {}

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

  async pickPictures(limits: PictureLimits): Promise<PickedPicture[]> {
    const { count = 1 } = limits;
    const files = await chooseFiles(count > 1);
    // A file chooser cannot limit the number of files, so the cut is made here. With a count of 3
    // and five chosen files, four are scaled, and the extra one tells the screen that there were
    // too many.
    return Promise.all(files.slice(0, count + 1).map((file) => scalePicture(file, limits)));
  }

  showPhoto(address: string, title = 'Photo'): void {
    const viewer = document.createElement('dialog');
    viewer.style.cssText = `width: 100%; height: 100%; max-width: none; max-height: none; margin: 0; padding: 0;
      border: 0; background: black;`;
    const photo = new Image();
    photo.style.cssText = 'width: 100%; height: 100%; object-fit: contain;';
    photo.alt = title;
    photo.src = address;
    const close = document.createElement('button');
    close.style.cssText = `position: absolute; top: env(safe-area-inset-top); right: 0; width: 56px; height: 56px;
      background: none; color: white; font-size: 32px; text-shadow: 0 0 4px black;`;
    close.ariaLabel = 'Close';
    close.textContent = '×';
    viewer.append(photo, close);
    // Clicks on the photo and on the button bubble up to here, so the button needs no listener of
    // its own.
    viewer.addEventListener('click', () => viewer.close());
    // The Escape key also closes a dialog without a click, so the element is removed on the close
    // event, which every way of closing leads to.
    viewer.addEventListener('close', () => viewer.remove());
    // The viewer hangs on the body, outside the app's pages, and would stay on top after going
    // back. If it is closed already, this second close does nothing.
    window.addEventListener('popstate', () => viewer.close(), { once: true });
    document.body.append(viewer);
    // A dialog must be in the document before it can be shown as modal, or this call throws.
    viewer.showModal();
  }
}

/**
 * Resolves with an empty list when the member cancels. Without the cancel listener, the caller
 * would wait forever.
 */
function chooseFiles(multiple: boolean): Promise<File[]> {
  const chooser = document.createElement('input');
  chooser.type = 'file';
  chooser.accept = 'image/*';
  chooser.multiple = multiple;
  return new Promise((resolve) => {
    chooser.addEventListener('change', () => resolve([...(chooser.files ?? [])]));
    chooser.addEventListener('cancel', () => resolve([]));
    chooser.click();
  });
}
