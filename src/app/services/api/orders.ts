import { PurchaseOrderHead, PurchaseOrderModel, StoreOrder } from '../../models/order.model';
import { MarketPlacePayment } from '../../models/payments.model';
import {
  MemberDonation,
  PaymentDetail,
  PurchasedEvent,
  PurchasedVideo,
  TicketDetailsModel,
} from '../../models/purchase.model';
import { path, RestClient, singleAttempt } from '../rest-client';

export const orderOperations = ({ authorised }: RestClient) => ({
  GetStorePurchaseOrdersByMember: (memberid: number) =>
    authorised.get<PurchaseOrderHead[]>(path`Store/GetStorePurchaseOrdersByMember/${memberid}`),
  GetOrderDetailsByPOHeadID: (id: number) => authorised.get<StoreOrder[]>(path`Store/GetOrderDetailsByPOHeadID/${id}`),
  GetUserOrders: (memberId: number) => authorised.get<PurchaseOrderModel[]>(path`Store/GetPurchaseOrders/${memberId}`),
  CancelOrder: (obj: MarketPlacePayment) => authorised.post(path`Member/CancelOrder`, obj),
  /** "warning" when stock is short: `data` then has only a `quantity`, the units still available. */
  MakePurchaseOrders: (purchaseOrder: PurchaseOrderModel) =>
    authorised.post<PurchaseOrderModel>(path`Store/MakePurchaseOrders`, purchaseOrder, singleAttempt),

  GetPurchasedVideosDetail: (id: number) =>
    authorised.get<PurchasedVideo[]>(path`Member/GetPurchasedVideosDetail/${id}/`),
  GetPurchasedEventsDetail: (id: number) =>
    authorised.get<PurchasedEvent[]>(path`Member/GetPurchasedEventsDetail/${id}`),
  GetPurchasedEvent: (id: number, eventID: number) =>
    authorised.get<TicketDetailsModel>(path`Member/GetPurchasedEvent/${id}/${eventID}`),
  GetPaymentDetail: (memberID: number) => authorised.get<PaymentDetail[]>(path`Member/GetPaymentDetail/${memberID}`),
  SendTicketPurcahseEmail: (id: number, eventID: number) =>
    authorised.get(path`Member/SendTicketPurcahseEmail/${id}/${eventID}`),
  SendVideoPurcahseEmail: (id: number, videoID: number | string) =>
    authorised.get(path`Member/SendVideoPurcahseEmail/${id}/${videoID}`),
  CheckTicketDetails: (eventid: number, id: number) =>
    authorised.get<TicketDetailsModel>(path`Organization/CheckTicketDetails/${eventid}/${id}/`),
  GetMemberDonationHistory: (memberID: number) =>
    authorised.get<MemberDonation[]>(path`Member/GetMemberDonationHistory/${memberID}`),
});
