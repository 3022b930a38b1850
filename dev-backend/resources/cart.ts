/*
 * Answers the requests about a member's cart, addresses and delivery charges. Each handler fetches
 * the cart of the sender's account and changes or reads it there. A cart holds ordinary lines and,
 * apart from them, lines for direct purchase, which the operations with "Ios" or "IOS" in their
 * names use.
 */
import type { MemberCart, MemberCartLogItem } from '../../src/app/models/cart.model.ts';
import type { MemberShippingAddress } from '../../src/app/models/shipping.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { sentByMember } from '../sent-by-member.ts';
import { addToCart, type CartLine, cartOf, directLines, lineFor, removeFromCart, saveAddress } from '../world/carts.ts';
import { deliveriesTo, deliveryCharges } from '../world/deliveries.ts';

/**
 * A number in place of a line means that the stock is too small. It goes back as the quantity,
 * with the status "warning", so the app can tell it from a line that was stored.
 */
const stored = (line: CartLine | number) =>
  typeof line === 'number' ? refusal('There is not enough in stock.', 'warning', { quantity: line }) : success(line);

/** The id 0 means all lines. */
const withID = (lines: CartLine[], id: string) => lines.filter((line) => id === '0' || line.id === Number(id));

export const cart = [
  sentByMember('POST Member/AddCartItem', ({ memberCart }: MemberCart, account) =>
    stored(addToCart(cartOf(account), memberCart)),
  ),
  sentByMember('POST Member/AddMemberCartIosItem', ({ memberCart }: MemberCart, account) => {
    const line = lineFor(cartOf(account), memberCart);
    // Only a real line is kept. It goes to the direct lines, so GetMemberCartItems doesn't show
    // it.
    if (typeof line !== 'number') cartOf(account).direct.push(line);
    return stored(line);
  }),
  operation('GET Member/GetMemberCartItems/:memberID/:cartID', ({ account, params }) =>
    success(withID(cartOf(account).lines, params.cartID)),
  ),
  operation('GET Member/GetMemberCartItemsIosLog/:memberID/:cartID', ({ account, params }) =>
    success(withID(directLines(cartOf(account)), params.cartID)),
  ),
  operation('GET Member/GetMemberCartItemsIOS/:memberID/:sessionID', ({ account, params }) =>
    success(directLines(cartOf(account)).filter(({ live_session_id }) => live_session_id === Number(params.sessionID))),
  ),
  operation('GET Member/RemoveMemberCartItem/:id', ({ account, params }) => {
    // Succeeds whatever the id was, as the result of the removal is not looked at.
    removeFromCart(cartOf(account), Number(params.id));
    return success();
  }),
  operation('GET Member/GetMemberCartLog/:memberID', ({ account }) => {
    const { totals } = cartOf(account);
    // The app gets a list in either case: empty until totals were sent, then with one entry.
    return success(totals ? [totals] : []);
  }),
  sentByMember('POST Member/InsertMemberCartLog', (totals: MemberCartLogItem, account) => {
    // Replaces the earlier totals, so there is at most one set for a cart.
    cartOf(account).totals = totals;
    return success();
  }),

  operation('GET Member/GetMemberShippingAddress/:memberID', ({ account }) => success(cartOf(account).addresses)),
  sentByMember('POST Member/ManageShippingAddress', (address: MemberShippingAddress, account) =>
    address.addressLine1
      ? success(saveAddress(cartOf(account), account, address))
      : refusal('Please enter the address.'),
  ),
  operation('GET Common/GetAllDeliveryCharges/:regionID', ({ params }) => {
    // The first charge is for the same city, the second for anywhere else; the order matters.
    const [sameCity, elsewhere] = deliveryCharges(Number(params.regionID));
    return success([
      { is_same_city: true, amount: sameCity },
      { is_same_city: false, amount: elsewhere },
    ]);
  }),
  operation('GET Common/GetAllDeliveryChargesByProductIDs/:productIDs/:cityID/:regionID', ({ params }) =>
    success(deliveriesTo(Number(params.cityID), params.productIDs.split(','))),
  ),
];
