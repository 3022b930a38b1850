import { toCents } from '../../../helpers/payments/to-cents';
import { MemberCart, MemberCartItem } from '../../../models/cart.model';
import { LiveSessionModel } from '../../../models/live-session.model';
import { eMarketplacestatus } from '../../../models/marketplace-status.model';
import { ProductModel } from '../../../models/product.model';

/** Who sells a product: a store, perhaps in a live sale. */
export interface Seller {
  readonly channelID: number;
  readonly storeName: string;
  readonly currency: string;
  /** 0 while it is not known. */
  readonly countryID: number;
  readonly session?: Pick<LiveSessionModel, 'id' | 'session_id'> | undefined;
}

/** What is put into the cart. */
export function cartLine(product: ProductModel, quantity: number, seller: Seller): MemberCartItem {
  return {
    // The price of the whole line: carts add these up without looking at the quantity.
    unit_price: toCents(product.price * quantity),
    discount: 0,
    quantity,
    uom: '',
    product_id: product.id,
    live_session_id: seller.session?.id ?? 0,
    status_id: eMarketplacestatus.Booked,
    is_active: true,
    product,
    communityName: seller.storeName,
    currency: seller.currency,
    country_id: seller.countryID,
    communityId: seller.channelID,
  };
}

/** The same line as the room of a live sale hears of it. */
export function spokenLine(line: MemberCartItem, { session }: Seller): MemberCartItem {
  return { ...line, session_id: session?.session_id ?? '', productParentID: line.product?.parentID };
}

/** A purchase at once, without the member's cart. */
export function directCart(member_id: number, line: MemberCartItem, seller: Seller): MemberCart {
  const memberCart = { ...spokenLine(line, seller), status_id: eMarketplacestatus.UnconfirmedPayment };
  return {
    member_id,
    is_active: true,
    memberCart,
    memberCartItems: [memberCart],
    invoice: { store_ids: String(seller.channelID) },
  };
}
