import { routes, ScreenFrame } from './app.routes';
import { getUrlParameter } from './helpers/links/read-link';
import { pathOf } from './helpers/pages/path-of';

/** The frame around a screen. */
export interface Frame {
  bars: 'member' | 'merchant' | 'none';
  /** True: the menu, the logo and the tabs show. False: a back button and the title. */
  homeLike: boolean;
  /** The app bar is hidden. */
  fullScreen: boolean;
  /** The arrow above the sign-up form. */
  backArrow: boolean;
  /** The tab that the bottom bars highlight, or the empty text. */
  selectedRoute: string;
}

const firstOf = (path = '') => path.split('/', 1).join();

const frames = new Map(routes.map(({ path, data }) => [firstOf(path), data?.['frame'] as ScreenFrame | undefined]));

/** The frame of an address, as its route says it. */
export function frameFor(address: string, signedIn: boolean): Frame {
  const path = pathOf(address);
  const { bars = 'member', tab = '', ...frame } = frames.get(firstOf(path.slice(1))) ?? {};
  // A payment link opens once: no arrow may lead away from its page.
  const isPaymentLink = !!getUrlParameter(address, 'token');
  return {
    bars: signedIn && !isPaymentLink ? bars : 'none',
    // The same address with a query shows an inner page, with a back button.
    homeLike: !!frame.homeLike && path === address,
    fullScreen: !!frame.fullScreen,
    backArrow: !!frame.backArrow,
    selectedRoute: tab,
  };
}
