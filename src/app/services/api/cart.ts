import { MemberCart, MemberCartItem, MemberCartLogItem } from '../../models/cart.model';
import { DeliveryCharges, MemberShippingAddress, RegionDeliveryCharge } from '../../models/shipping.model';
import { neverTwice, path, repeatable, RestClient } from '../rest-client';

export const cartOperations = (client: RestClient) => ({
  /** "warning" when stock is short: `data` then has only a `quantity`, the units still available. */
  AddCartItem: (obj: MemberCart) => client.post<MemberCartItem>(path`Member/AddCartItem`, obj, neverTwice),
  /** Stores a product that is bought at once, for the payment page for iOS. It answers as `AddCartItem` does. */
  AddMemberCartIosItem: (obj: MemberCart) =>
    client.post<MemberCartItem>(path`Member/AddMemberCartIosItem`, obj, neverTwice),
  /** The whole cart for 0, else the one line with that id. */
  GetMemberCartItems: (memberID: number, cartID: number) =>
    client.get<MemberCartItem[]>(path`Member/GetMemberCartItems/${memberID}/${cartID}`),
  GetMemberCartItemsIosLog: (memberID: number, cartID: number) =>
    client.get<MemberCartItem[]>(path`Member/GetMemberCartItemsIosLog/${memberID}/${cartID}`),
  GetMemberCartItemsIOS: (memberID: number, livesessionID: number) =>
    client.get<MemberCartItem[]>(path`Member/GetMemberCartItemsIOS/${memberID}/${livesessionID}`),
  /** Takes the id of the line, not of the cart. */
  RemoveMemberCartItem: (member_cart_id: number) =>
    client.get(path`Member/RemoveMemberCartItem/${member_cart_id}`, repeatable),
  /** A list with the totals as its first row. */
  GetMemberCartLog: (memberID: number) => client.get<MemberCartLogItem[]>(path`Member/GetMemberCartLog/${memberID}`),
  InsertMemberCartLog: (obj: MemberCartLogItem) => client.post(path`Member/InsertMemberCartLog`, obj, repeatable),

  GetMemberShippingAddress: (memberID: number) =>
    client.get<MemberShippingAddress[]>(path`Member/GetMemberShippingAddress/${memberID}`),
  /** Adds an address without an id; removes one sent back with `isActive` false. */
  ManageShippingAddress: (membershippingaddress: MemberShippingAddress) =>
    client.post<MemberShippingAddress>(path`Member/ManageShippingAddress`, membershippingaddress, neverTwice),
  getShippingCharges: (region_id: number) =>
    client.get<RegionDeliveryCharge[]>(path`Common/GetAllDeliveryCharges/${region_id}`),
  /** The product ids joined by commas, each once. */
  GetAllDeliveryChargesByProductIDs: (product_ids: string, memberCityID: number, region_id: number) =>
    client.get<DeliveryCharges>(
      path`Common/GetAllDeliveryChargesByProductIDs/${product_ids}/${memberCityID}/${region_id}`,
    ),
});
