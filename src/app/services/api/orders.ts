import { MarketPlacePayment } from '../../models/cart.model';
import { PurchaseOrderHead, PurchaseOrderModel, StoreOrder } from '../../models/order.model';
import {
  MemberDonation,
  PaymentDetail,
  PurchasedEvent,
  PurchasedVideo,
  TicketDetailsModel,
} from '../../models/purchase.model';
import { neverTwice, path, RestClient, singleAttempt } from '../rest-client';

export const orderOperations = (client: RestClient) => ({
  GetStorePurchaseOrdersByMember: (memberid: number) =>
    client.get<PurchaseOrderHead[]>(path`Store/GetStorePurchaseOrdersByMember/${memberid}`),
  GetOrderDetailsByPOHeadID: (id: number) => client.get<StoreOrder[]>(path`Store/GetOrderDetailsByPOHeadID/${id}`),
  GetUserOrders: (memberId: number) => client.get<PurchaseOrderModel[]>(path`Store/GetPurchaseOrders/${memberId}`),
  CancelOrder: (obj: MarketPlacePayment) => client.post(path`Member/CancelOrder`, obj, neverTwice),
  /** "warning" when stock is short: `data` then has only a `quantity`, the units still available. */
  MakePurchaseOrders: (purchaseOrder: PurchaseOrderModel) =>
    client.post<PurchaseOrderModel>(path`Store/MakePurchaseOrders`, purchaseOrder, singleAttempt),

  GetPurchasedVideosDetail: (id: number) => client.get<PurchasedVideo[]>(path`Member/GetPurchasedVideosDetail/${id}/`),
  GetPurchasedEventsDetail: (id: number) => client.get<PurchasedEvent[]>(path`Member/GetPurchasedEventsDetail/${id}`),
  GetPurchasedEvent: (id: number, eventID: number) =>
    client.get<TicketDetailsModel>(path`Member/GetPurchasedEvent/${id}/${eventID}`),
  GetPaymentDetail: (memberID: number) => client.get<PaymentDetail[]>(path`Member/GetPaymentDetail/${memberID}`),
  SendTicketPurcahseEmail: (id: number, eventID: number) =>
    client.get(path`Member/SendTicketPurcahseEmail/${id}/${eventID}`),
  SendVideoPurcahseEmail: (id: number, videoID: number | string) =>
    client.get(path`Member/SendVideoPurcahseEmail/${id}/${videoID}`),
  CheckTicketDetails: (eventid: number, id: number) =>
    client.get<TicketDetailsModel>(path`Organization/CheckTicketDetails/${eventid}/${id}/`),
  GetMemberDonationHistory: (memberID: number) =>
    client.get<MemberDonation[]>(path`Member/GetMemberDonationHistory/${memberID}`),
});
