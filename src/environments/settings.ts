/** What differs between deployments. The README tells how to set them. */
export interface Settings {
  /** Leaves out the simulated phone. */
  readonly production: boolean;
  /** The address of the back end, without "/" at the end. `cdnApiUrl` has none, either. */
  readonly apiUrl: string;
  readonly cdnApiUrl: string;
  /** The back end of the acceptance tests, whose card payments are marked in another way. */
  readonly acceptanceTestApiUrl: string;
  /** The app's own web deployment, which also serves the payment pages of iOS members. Ends in "/", as the next one. */
  readonly adminPortalUrl: string;
  readonly mobileUrl: string;
  readonly CLOUDINARY_URL: string;
  readonly firebaseConfig: {
    readonly apiKey: string;
    readonly authDomain: string;
    readonly projectId: string;
    readonly storageBucket: string;
    readonly messagingSenderId: string;
    readonly appId: string;
    readonly measurementId: string;
  };
  /** Keeps the documents of live screens where there is no Firebase project. */
  readonly documentsUrl?: string;
  /** Delivers push messages to simulated phones. */
  readonly pushServiceUrl?: string;
  /** The public web site, on which shared links lie. */
  readonly publicSiteUrl: string;
  readonly ipGeoLocationUrl: string;
  /** For sign-up, where nobody is signed in yet; elsewhere the back end hands out the key. */
  readonly ipGeoLocationKey: string;
  readonly shortLinkDomain: string;
  readonly shortLinkServiceUrl: string;
  readonly shortLinkServiceKey: string;
  readonly sharingPicture: string;
  /** With its whole address: it goes out with chat lines, and others see it. */
  readonly defaultAvatar: string;
  readonly defaultLogo: string;
  /** The same picture as `defaultLogo` with its whole address: it is sent with messages, and others see it. */
  readonly defaultLogoUrl: string;
  /** Helps phones to find the way to live streams: "stun:HOST:PORT". */
  readonly stunServer: string;
  /** The station's own HLS stream, which plays wherever a post embeds a live one. */
  readonly liveStreamUrl: string;
  readonly noLiveSessionPicture: string;
  readonly emptyCartPicture: string;
  /** Shown while the picture of an announcement loads. Since that may be about a funeral, it must be a quiet one. */
  readonly announcementPicture: string;
  /** The picture of all live quizzes. */
  readonly gameShowBanner: string;
  readonly gameShowLogo: string;
  /** Plays until there is a picture of the live quiz. */
  readonly quizWaitingFilm: string;
  /** Plays where the game show has no picture. */
  readonly gameShowFilm: string;
  /** The pictures at the top of the pages for rewards. The gift box is in the background. */
  readonly rewardsPicture: string;
  readonly checkInPicture: string;
  readonly giftBoxPicture: string;
  readonly supportEmail: string;
  readonly partnerAppStoreId: string;
  readonly reactivationEmail: string;
  /** The post that the home screen pins. */
  readonly pinnedPostId: string;
  /** The pictures that lead to the poll for the Person of the Year and to its channel. */
  readonly pollPicture: string;
  readonly pollLogo: string;
  readonly pollChannelId: number;
  /** Shows until the advert at the start of the app plays. */
  readonly advertPoster: string;
  /** The page of another company that plays a stream. Its query gets `id`, `startTime`, `width` and `height`. */
  readonly streamingPlayerUrl: string;
}
