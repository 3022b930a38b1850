/*
 * Runs `frameFor` on a table of addresses and compares each frame with the fields that the row
 * names. The routes are the real ones, so a change to the frame data of a route can fail a row
 * here.
 */
import { Frame, frameFor } from './frame-for';

// The first part of the path alone picks the route. So "/home_member?a=1" still highlights Home,
// but it is not home-like, because path and address differ. A `token` in the query takes the bars
// away, while `member_id=0` leaves them.
it.each<{ address: string; signedIn?: boolean; expected: Partial<Frame>; why: string }>([
  {
    address: '/home_member',
    expected: { bars: 'member', homeLike: true, selectedRoute: 'Home' },
    why: 'a main screen',
  },
  { address: '/home_member?a=1', expected: { homeLike: false, selectedRoute: 'Home' }, why: 'a query makes it inner' },
  {
    address: '/my_marketplace_orders',
    expected: { homeLike: false, selectedRoute: 'Marketplace' },
    why: 'found inside',
  },
  {
    address: '/orders-merchant-area',
    expected: { bars: 'merchant', selectedRoute: 'MerchantOrders' },
    why: 'a merchant',
  },
  { address: '/manage-card?name=video_call', expected: { bars: 'member' }, why: 'a query may hold any text' },
  {
    address: '/merchant-live-sale-watch?id=1',
    expected: { bars: 'none', fullScreen: true },
    why: 'nothing over a sale',
  },
  { address: '/member-cart-ios?token=a1', expected: { bars: 'none' }, why: 'nothing leads away from a payment' },
  { address: '/member-cart-ios?member_id=0', expected: { bars: 'member' }, why: 'a cart in the app' },
  { address: '/live-quiz-contest-ios', expected: { bars: 'member', fullScreen: true }, why: 'a longer path' },
  {
    address: '/signup',
    signedIn: false,
    expected: { bars: 'none', backArrow: true },
    why: 'the arrow needs no member',
  },
  { address: '/home_member', signedIn: false, expected: { bars: 'none' }, why: 'nobody is signed in' },
])('frames $address: $why', ({ address, signedIn = true, expected }) => {
  // Fields that a row leaves out are not compared, so a row states only what it is about.
  expect(frameFor(address, signedIn)).toMatchObject(expected);
});
