import { MemberCartItem } from '../../models/cart.model';
import { Path, path } from '../rest-client';

/** What the app hands over to the cart's payment page. */
export interface CartLink {
  readonly memberID: number;
  /** The stream of the live sale that hears of the purchase; empty for none. */
  readonly room: string;
  /** Bought at once: the lines are in no cart. */
  readonly isDirect: boolean;
  /** The one line that the cart was opened for; 0 for all. */
  readonly cartID: number;
  readonly storeIDs: readonly number[];
  /** Of these, the lines that the member has ticked, or the one that is bought at once; empty for all. */
  readonly lineIDs: readonly number[];
  readonly addressID: number;
}

/** The keys of its address, as they arrive: a list for one that stands there more than once. */
type CartQuery = Readonly<
  Partial<
    Record<
      'live_session_id' | 'is_direct_pay' | 'cart_id' | 'community_ids' | 'line_ids' | 'shipping_adress_id',
      string | readonly string[] | undefined
    >
  >
>;

/** The page's address, below that of its deployment. */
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

/** Those of the lines that a link stands for, store by store in its order. */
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
