import { reactiveFields } from '../app/helpers/reactive-fields';
import { settings } from './settings.development';

export const environment = settings;

/** The open sheet. The app bar, the back button and each change of screen can close it. */
interface OpenBottomSheet {
  dismiss(): void;
}

/** The open dialog, which can be closed in the same way. */
interface OpenDialog {
  close(): void;
}

class GlobalState extends reactiveFields({
  activeBottomSheet: null as OpenBottomSheet | null,
  activeModal: null as OpenDialog | null,
  /** The tab that the bottom bars highlight. */
  selectedRoute: 'Home',
  /** The title in the app bar. */
  selectedRouteTitle: 'Home',
  /** The start-up advert is still due in this run. */
  isFirstLaunched: true,
  /** A dynamic link is being opened: the next visit to the root address is let through. */
  isDeepLink: false,
  /** The app was brought up by a tapped push message. */
  isFCMNotification: false,
  fcmToken: '',
  /** The member's purchases in the live session now being watched. */
  puchasesCount: 0,
  /** A paid video has just been bought: its screen loads it again. */
  reloadVideo: false,
}) {}

/** State that outlives one screen. Kept in memory only. */
export const GlobalConstants = new GlobalState();
