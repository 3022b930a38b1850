import { MemberCartItem } from '../../models/cart.model';
import {
  LiveSaleReminderModel,
  LiveSessionCommentModel,
  LiveSessionModel,
  LiveSessionViewer,
  MediaServerInfo,
  WatchTimeReport,
} from '../../models/live-session.model';
import { RelationalPostRow } from '../../models/post.model';
import { ProductModel } from '../../models/product.model';
import { neverTwice, path, repeatable, RestClient, singleAttempt } from '../rest-client';

/** The back end expects these three lists in each request about a session, before all other fields. */
const withLists = <Body>(body: Body) => ({ purchaseOrders: [], memberCartItems: [], selectedProducts: [], ...body });

type NewComment = Partial<LiveSessionCommentModel>;

export const liveSessionOperations = (client: RestClient) => ({
  /** Pages count from 0. The keyword "All" finds all sessions. The types are 0 for all, 1 for communities and 2 for stores. */
  GetLiveTimeLine: (memberid: number, pageNum: number, keyword: string, communitytpeid: number | string) =>
    client.get<LiveSessionModel[]>(path`GoLive/GetLiveTimeLine/${memberid}/${pageNum}/${keyword}/${communitytpeid}`),
  /** Asks for sessions of every type, whatever the second argument says. */
  GetLiveSession: (...[memberid]: [memberid: number, communityTpeID?: number]) =>
    client.get<LiveSessionModel[]>(path`GoLive/GetLiveSession/${memberid}`),
  GetLiveSessionApp: (memberid: number, communityTpeID: number) =>
    client.get<LiveSessionModel[]>(path`GoLive/GetLiveSessionApp/${memberid}/${communityTpeID}`),
  GetLiveTimeLineByCommunityID: (community_id: number) =>
    client.get<LiveSessionModel[]>(path`GoLive/GetLiveTimeLineByCommunityID/${community_id}`),
  /** Takes the stream id. The first row is the session. */
  GetLiveSessionByID: (livesessionid: string) =>
    client.get<LiveSessionModel[]>(path`GoLive/GetLiveSessionByID/${livesessionid}`),
  /** The first row is the session. */
  GetLiveSessionByPostID: (postid: number | string) =>
    client.get<LiveSessionModel[]>(path`GoLive/GetLiveSessionByPostID/${postid}`),
  /** Takes the stream id. */
  GetLiveSessionComments: (liveSessionID: string) =>
    client.get<LiveSessionCommentModel[] | null>(path`GoLive/GetLiveSessionComments/${liveSessionID}`),
  InsertUpdateLiveSessionComments: (obj: NewComment) =>
    client.post(
      path`GoLive/InsertUpdateLiveSessionComments`,
      { question: '', answer: '', comment: '', ...obj },
      neverTwice,
    ),
  UpdateLiveSession: (obj: Partial<LiveSessionModel>) =>
    client.post<LiveSessionModel>(path`GoLive/InsertUpdateLiveSession`, withLists(obj), neverTwice),
  ManageLiveSession: (livesessionmodel: Partial<LiveSessionModel>) =>
    client.post<LiveSessionModel>(path`GoLive/InsertUpdateLiveSession`, withLists(livesessionmodel), neverTwice),
  EndLiveSession: (sessionId: number | string, isPost: boolean, isEndedByUser: boolean) =>
    client.get(path`GoLive/EndLiveSession/${sessionId}/${isPost}/${isEndedByUser}`, repeatable),

  GetMediaServerInfo: () => client.get<MediaServerInfo>(path`Common/GetMediaServerInfo`),
  /** Sent only once, so that no viewer is counted twice. */
  AddLiveSessionViewersCount: (obj: LiveSessionViewer) =>
    client.post(path`Common/AddLiveSessionViewersCount`, withLists(obj), singleAttempt),
  UpdateSubscriberCount: (livesessionmodel: WatchTimeReport) =>
    client.post(path`Store/UpdateSubscriberCount`, withLists(livesessionmodel), neverTwice),
  /** The back end wants the closing "/". */
  GenerateLiveSessionToken: (eventId: number | string, userId: number, sessionId: string) =>
    client.get<string>(path`Common/GenerateLiveSessionToken/${eventId}/${userId}/${sessionId}/`),

  /** `liveSessionID` is the number of the session, not the id of its stream. Without a `productID`, all products are answered. */
  GetLiveSessionProducts: (liveSessionID: number, productID = 0) =>
    client.get<ProductModel[] | null>(path`Store/GetLiveSessionProducts/${liveSessionID}/${productID}`),
  /** `sessionid` is the number of the session, not the id of its stream. */
  GetLiveSessionPurchaseItems: (sessionid: number, memberid: number) =>
    client.get<MemberCartItem[] | null>(path`Store/GetLiveSessionPurchaseItems/${sessionid}/${memberid}`),
  GetProducts: (liveSessionID: number) => client.get<ProductModel[]>(path`Store/GetProducts/${liveSessionID}`),
  GetPurchaseProducts: (livesessionid: number, memberid: number) =>
    client.get<MemberCartItem[]>(path`Store/GetPurchaseProducts/${livesessionid}/${memberid}`),
  GetCompleteLiveSessionDetail: (memberid: number) =>
    client.get<LiveSessionModel[]>(path`Store/GetCompleteLiveSessionDetail/${memberid}`),
  InsertLiveSessionProduct: (lsprd: Partial<ProductModel>) =>
    client.post(path`Store/InsertLiveSessionProduct`, lsprd, neverTwice),

  /** Scheduled live sales; category 0 is all. */
  GetUpcommingSessions: (id: number, page: number, categoryID: number) =>
    client.get<RelationalPostRow[] | null>(path`Post/GetUpcommingSessions/${id}/${page}/${categoryID}`),
  UpdatePostSession: (postID: number | string) => client.get(path`Post/UpdatePostSession/${postID}`, repeatable),
  AddLiveScheduleFollowUp: (obj: LiveSaleReminderModel) =>
    client.post(path`Member/AddLiveScheduleFollowUp`, obj, neverTwice),
});
