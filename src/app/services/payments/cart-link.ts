import { MemberCartItem } from '../../models/cart.model';
import { Path, path } from '../rest-client';

/** What the app hands over to the cart's payment page. */
export interface CartLink {
  readonly memberID: number;
  /** The id of the live sale's stream, whose room is told of the purchase. Empty if there is none. */
  readonly room: string;
  /** Whether a product is bought at once. Then its line is in no cart. */
  readonly isDirect: boolean;
  /** The one line that the cart was opened for; 0 for all. */
  readonly cartID: number;
  readonly storeIDs: readonly number[];
  /** The lines that the member has ticked, or the one that is bought at once. If empty, all lines. */
  readonly lineIDs: readonly number[];
  readonly addressID: number;
}

/** The query of the page's address. A key that comes more than once has a list of values. */
type CartQuery = Readonly<
  Partial<
    Record<
      'live_session_id' | 'is_direct_pay' | 'cart_id' | 'community_ids' | 'line_ids' | 'shipping_adress_id',
      string | readonly string[] | undefined
    >
  >
>;

/** The path of the page, with its query. */
export function cartPage({ memberID, room, isDirect, cartID, storeIDs, lineIDs, addressID }: CartLink): Path {
  return path`member-cart-ios?member_id=${memberID}&live_session_id=${room || 0}&is_direct_pay=${isDirect}&cart_id=${cartID}&community_ids=${storeIDs.join()}&line_ids=${lineIDs.join()}&shipping_adress_id=${addressID}`;
}

export function readCartLink(memberID: number, query: CartQuery): CartLink {
  const room = String(query.live_session_id ?? 0);
  return {
    memberID,
    room: room === '0' ? '' : room,
    isDirect: query.is_direct_pay === 'true',
    cartID: Number(query.cart_id) || 0,
    storeIDs: idsIn(query.community_ids),
    lineIDs: idsIn(query.line_ids),
    addressID: Number(query.shipping_adress_id) || 0,
  };
}

/** The lines that the link is for. Their stores have the same order as in the link. */
export function linkedLines(lines: readonly MemberCartItem[], { isDirect, storeIDs, lineIDs }: CartLink) {
  const ticked = lines.filter(({ id = 0 }) => !lineIDs.length || lineIDs.includes(id));
  return storeIDs.length && !isDirect
    ? storeIDs.flatMap((storeID) => ticked.filter(({ product }) => product?.communityID === storeID))
    : ticked;
}

const idsIn = (ids: CartQuery['line_ids']) =>
  String(ids ?? '')
    .split(',')
    .map(Number)
    .filter(Boolean);
