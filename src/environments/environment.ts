import { reactiveFields } from '../app/helpers/reactive-fields';

/** Values that a deployment's build puts in place of those for development: see the README. */
declare const LUMAVO_SETTINGS: Partial<Settings>;

type Settings = typeof development;

const { origin, port } = location;

const development = {
  production: false,
  apiUrl: `${origin}/api`,
  cdnApiUrl: `${origin}/services/cdn`,
  /** The app's own web deployment, which also serves the payment pages of iOS members. */
  adminPortalUrl: `http://127.0.0.1:${port}/`,
  mobileUrl: `http://127.0.0.1:${port}/`,
  CLOUDINARY_URL: `${origin}/services/pictures/upload`,
  firebaseConfig: {
    apiKey: '',
    authDomain: '',
    projectId: '',
    storageBucket: '',
    messagingSenderId: '',
    appId: '',
    measurementId: '',
  },
  /** Keeps the documents of live screens while there is no Firebase project. */
  documentsUrl: `${origin}/services/documents`,
  /** The public web site, on which shared links lie. */
  publicSiteUrl: 'https://lumavo.example',
  ipGeoLocationUrl: `${origin}/services/geolocation`,
  /** For sign-up, where nobody is signed in yet; elsewhere the back end hands out the key. */
  ipGeoLocationKey: 'development-sign-up-key',
  shortLinkDomain: 'https://go.lumavo.example',
  shortLinkServiceUrl: `${origin}/services/short-links`,
  shortLinkServiceKey: 'development-short-link-key',
  sharingPicture: 'https://lumavo.example/assets/img/sharing.png',
  defaultAvatar: './assets/img/common/default-avatar.png',
  defaultLogo: './assets/img/common/default-logo.jpg',
  partnerAppStoreId: '1000000001',
  reactivationEmail: 'support@lumavo.example',
};

export const environment: Settings = { ...development, ...LUMAVO_SETTINGS };

/** What the app bar, the back button and every change of screen need of an open sheet. */
export interface OpenBottomSheet {
  dismiss(): void;
}

/** The same of a dialog. */
export interface OpenDialog {
  close(result?: string): void;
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
