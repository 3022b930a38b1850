/*
 * Builds addresses of payment pages for a chosen member, with content that exists in this world.
 * Each entry of places makes a path with the placeholder :member, which paymentLink replaces
 * before it adds a token. The entries are functions, so posts, videos and stock are looked up at
 * each call, while the live session is chosen once, at loading.
 */
import { type Account, findAccount } from './accounts.ts';
import { cartOf, lineFor } from './carts.ts';
import { issueToken } from './hand-off.ts';
import { liveSessions } from './live-sessions.ts';
import { posts } from './posts.ts';
import { available, products } from './products.ts';
import { videos } from './videos.ts';

/** Members with different saved cards, to see what the payment pages do with them. */
export const payers = [
  { userName: 'amina', about: 'no default card, two wallet accounts' },
  { userName: 'emre', about: 'two cards, none the default' },
  { userName: 'fatima', about: 'a default card' },
  { userName: 'hamza', about: 'no card' },
];

/**
 * The list is sorted, so this is the live session that started last. It stays the same here even
 * if it ends later.
 */
const session = liveSessions.find(({ mode }) => mode === 'Live');
const content = (find: (typeof posts)[number] | undefined) => find?.record;

/** For each kind of payment, the path that the app would open: it has the content, its channel, its type and its post. */
const places: Record<string, (account: Account) => string> = {
  'A donation for a picture': () => {
    // The post needs both a picture, whose identifier goes into the path, and a request for
    // donations.
    const post = content(posts.find(({ record }) => record.image && record.isDonationRequire));
    return `mobilepay/${post?.image?.imageIdentifier}/${post?.authorID}/Image/${post?.id}/:member`;
  },
  'A donation for a live session': () =>
    `mobilepay/${session?.session_id}/${session?.community_id}/liveSession/0/:member`,
  Tickets: () => {
    const post = content(posts.find(({ record }) => record.event?.isTicketPurchaseRequired));
    return `mobileticketpay/${post?.event?.sqlID}/${post?.authorID}/Event/${post?.id}/:member`;
  },
  'A video': () => {
    // Only a video with a price will do, since the price is the last part of the path.
    const video = videos.find(({ price }) => price > 0);
    const post = content(video?.post);
    return `mobilevideopay/${video?.part.customIdentifier}/${post?.authorID}/Video/${post?.id}/:member/${video?.price}`;
  },
  'The cart': () => 'member-cart-ios?member_id=:member&live_session_id=0&is_direct_pay=false&cart_id=0',
  'A purchase at once in a live sale': (account) => {
    // A product whose session id is empty is in no live sale and is passed over, as is one that is
    // sold out.
    const product = products.find((candidate) => candidate.liveSessionID && available(candidate) > 0);
    const cart = cartOf(account);
    const line = lineFor(cart, { product_id: product?.id ?? 0, quantity: 1 });
    // A number means that lineFor could not provide the unit, so there is no line whose id the
    // path could name.
    if (typeof line === 'number') throw new Error('Nothing is left to buy in a live sale.');
    // The path names only the id of the line, so the line itself must be kept with the cart. Each
    // call for this page therefore changes the member's cart.
    cart.direct.push(line);
    return `member-cart-ios?member_id=:member&live_session_id=${product?.liveSessionID}&is_direct_pay=true&line_ids=${line.id}`;
  },
  'A donation that the documents of a live session tell': () =>
    `mobiledonatelive/${session?.session_id}/${session?.community_id}/liveSession/0/:member/Donate`,
  'A withdrawal': () => 'redeempaymentios/167/120/:member',
};

export const paymentPages = Object.keys(places);

/** The address of a payment page, with a token that is good for one visit. */
export function paymentLink(page: string, userName: string): string | undefined {
  const account = findAccount(({ user }) => user.userName === userName);
  const place = places[page];
  // An unknown member or page ends here, before a cart is changed or a token issued.
  if (!account || !place) return undefined;
  // Only the first :member is replaced, which is enough because each path has it once.
  const address = place(account).replace(':member', String(account.user.memberInfo.id));
  // Paths of the cart already have a query, so the token follows after "&". For member 7, the
  // withdrawal becomes /redeempaymentios/167/120/7?token= and the token.
  return `/${address}${address.includes('?') ? '&' : '?'}token=${issueToken(account)}`;
}
