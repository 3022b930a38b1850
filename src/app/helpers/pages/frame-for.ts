/** What stands around a screen. */
export interface Frame {
  bars: 'member' | 'merchant' | 'none';
  /** The menu, the logo and the tabs show; elsewhere a back button and the title. */
  homeLike: boolean;
  /** The app bar is hidden. */
  fullScreen: boolean;
  /** The arrow above the sign-up form. */
  backArrow: boolean;
  /** The tab that the bottom bars highlight, or the empty text. */
  selectedRoute: string;
}

const homeLike = ['/home_member', '/community_new_timeline', '/marketplace', '/'];

const fullScreen = [
  '/login',
  '/signup',
  '/merchant-live-sale-watch',
  '/live-community',
  '/recordedlivesession',
  '/recordedlivecommunity',
  '/live-sale-merchant-area',
  '/live-session-merchant',
  '/mobilepay',
  '/redeempaymentios',
  '/mobiledonatelive',
  '/mobileticketpay',
  '/mobilevideopay',
  '/live_video',
  '/short-clips',
  '/live-quiz-contest',
  '/game-show-v2',
  '/streaming',
];

const tabs = {
  home_member: 'Home',
  community_new_timeline: 'CommunityTimeLine',
  category: 'Cat',
  telehealth: 'TeleHealth',
  marketplace: 'Marketplace',
  'home-merchant-area': 'MerchantHome',
  'products-merchant-area': 'MerchantProducts',
  'orders-merchant-area': 'MerchantOrders',
  'sessions-merchant-area': 'MerchantSessions',
  ewallet: 'eWallet',
  checkinrewards: 'checkinrewards',
  'manage-card': 'manage-card',
};

/** An address without its query, in which texts from outside may stand. */
export function pathOf(address: string): string {
  return address.split('?', 1).join();
}

/** The frame of an address. A home-like one has no query; all other tests look for a text anywhere in its path. */
export function frameFor(address: string, signedIn: boolean): Frame {
  const path = pathOf(address);
  const has = (text: string) => path.includes(text);
  const bare = has('video_call') || has('merchant-live-sale-watch');
  const merchant = has('merchant-area');
  return {
    bars: !signedIn || bare || has('live-sale-merchant-area') ? 'none' : merchant ? 'merchant' : 'member',
    homeLike: homeLike.includes(address),
    fullScreen: fullScreen.some(has) || address === '/ad_video' || address === '/update_notifier',
    backArrow: has('signup') && !bare,
    selectedRoute: Object.entries(tabs).find(([text]) => has(text))?.[1] ?? '',
  };
}
