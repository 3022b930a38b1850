/*
 * Supplies the `settings` that `environment.ts` hands on as `environment`. The back end and the
 * service addresses are built as paths on the origin that served the page, so they follow it to
 * any host or port.
 */
import { Settings } from './settings';

/**
 * Read once, when the module loads. On port 4200, the two portal addresses end in ":4200/". If the
 * page was opened under another host name than theirs, the browser sees another origin there, with
 * a separate `localStorage`.
 */
const { origin, port } = location;

export const settings: Settings = {
  production: false,
  apiUrl: `${origin}/api`,
  cdnApiUrl: `${origin}/services/cdn`,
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
  documentsUrl: `${origin}/services/documents`,
  pushServiceUrl: `${origin}/services/push-messages`,
  publicSiteUrl: 'https://lumavo.example',
  ipGeoLocationUrl: `${origin}/services/geolocation`,
  ipGeoLocationKey: 'development-sign-up-key',
  shortLinkDomain: 'https://go.lumavo.example',
  shortLinkServiceUrl: `${origin}/services/short-links`,
  shortLinkServiceKey: 'development-short-link-key',
  sharingPicture: 'https://lumavo.example/assets/img/sharing.png',
  defaultAvatar: './assets/img/common/default-avatar.png',
  defaultLogo: './assets/img/common/default-logo.jpg',
  defaultLogoUrl: `${origin}/assets/img/common/default-logo.jpg`,
  noLiveSessionPicture: './assets/img/common/no-live-session.svg',
  gameShowBanner: './assets/img/common/game-show.jpg',
  partnerAppStoreId: '1000000001',
  reactivationEmail: 'support@lumavo.example',
};
