/*
 * Handles live sessions from start to end: lists and changes them, takes comments, counts viewers,
 * sells products and announces coming sales. The sessions are in one shared list, imported as
 * `all`, and the operations change its objects in place, so the next request sees each change. A
 * session can be looked up by its number or by its stream name. Comments are linked by stream
 * name, while products and purchases lead back to the session in their own ways. The four groups
 * of operations are joined at the end.
 */
import type {
  LiveSaleReminderModel,
  LiveSessionCommentModel,
  LiveSessionModel,
  LiveSessionViewer,
  MediaServerInfo,
} from '../../src/app/models/live-session.model.ts';
import { eMarketplacestatus as Status } from '../../src/app/models/marketplace-status.model.ts';
import type { PostModel } from '../../src/app/models/post.model.ts';
import type { NewProduct, ProductModel } from '../../src/app/models/product.model.ts';
import { type Call, operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import { signallingPath } from '../services/signalling.ts';
import type { Account } from '../world/accounts.ts';
import { broadcaster } from '../world/broadcasts.ts';
import { cartOf } from '../world/carts.ts';
import { findChannel } from '../world/channels.ts';
import { isHidden } from '../world/hidden.ts';
import { endSession, findSession, liveSessions as all } from '../world/live-sessions.ts';
import { ordersOf } from '../world/orders.ts';
import { people, pick } from '../world/people.ts';
import { findPost, posts, postsFor, relationalRow } from '../world/posts.ts';
import { addProduct, products, sellsIn, withVariants } from '../world/products.ts';

const noSession = refusal('This session does not exist.');

/**
 * The type arrives as text, and '0' stands for all types.
 */
const isOfType = ({ communitytypeid }: LiveSessionModel, type: string) =>
  type === '0' || communitytypeid === Number(type);
/**
 * 'All' lets every session through. For another keyword, a session whose channel is not found does
 * not match.
 */
const isInCategory = ({ community_id }: LiveSessionModel, keyword: string) =>
  keyword === 'All' || findChannel(community_id)?.record.category === keyword;
const onAir = () => all.filter(({ mode }) => mode === 'Live');

const remarks = ['Greetings from Multan!', 'Can you show that again?', 'Beautiful 😍', 'How long is this on offer?'];
/**
 * Each session that exists at start gets all four remarks. The session's id shifts the choice of
 * people, so the same remark can come from someone else in the next session. Sessions stored later
 * begin without comments.
 */
const comments: LiveSessionCommentModel[] = all.flatMap(({ id, session_id }) =>
  remarks.map((comment, at) => ({
    question: '',
    answer: '',
    comment,
    commentedByUser: pick(people, id + at).name,
    live_session_id: session_id,
  })),
);

/** Stores a new session of the sender, or changes one. */
function keepSession({ account, body }: Call<never, Partial<LiveSessionModel>>) {
  // The number is tried before the stream name. A match means a change, which only the session's
  // owner may make, and no match means a new session.
  const known = findSession(body.id ?? body.session_id ?? '');
  if (known && known.userId !== account.user.id) return refusal('This session belongs to another member.');
  // Changes the stored object itself, so fields that are not sent keep their values.
  if (known) return success(Object.assign(known, body));
  const channel = findChannel(body.community_id ?? 0);
  if (!channel) return refusal('A session needs a channel.');
  // One more than the highest id: 4, 9 and 7 give 10. The list must not be empty, as `Math.max` of
  // nothing is -Infinity.
  const id = Math.max(...all.map((session) => session.id)) + 1;
  // The order of the spreads matters. The sent fields replace the defaults above them, but `id`,
  // `session_id` and `userId` come last, so the sender cannot choose the number or the owner. A
  // stream name that was sent is kept.
  const session: LiveSessionModel = {
    session_type_id: 1,
    mode: 'Live',
    test_mode: false,
    ...broadcaster(channel),
    title: channel.record.name,
    start_date_time: new Date().toISOString(),
    end_date_time: '',
    subscriber_count: 0,
    ...body,
    id,
    session_id: body.session_id ?? `stream-${id}`,
    userId: account.user.id,
  };
  all.unshift(session);
  return success(session);
}

/**
 * The timeline also lists sessions that have ended, while the `GetLiveSession` lists and the one
 * by community show only those on air.
 */
const sessions = [
  operation('GET GoLive/GetLiveTimeLine/:memberID/:page/:keyword/:type', ({ account, params }) => {
    // The account's own member id replaces the one in the path, so what is hidden is decided for
    // the sender.
    const { memberID, page, keyword, type } = { ...params, memberID: account.user.memberInfo.id };
    if (!['0', '1', '2'].includes(type)) return refusal('There are no such channels.');
    const wanted = all
      .filter((session) => isOfType(session, type) && isInCategory(session, keyword))
      .filter(({ id, community_id }) => !isHidden(memberID, community_id, [String(id)]));
    return success(pageOf(wanted, Number(page) + 1));
  }),
  operation('GET GoLive/GetLiveSession/:memberID', () => success(onAir())),
  operation('GET GoLive/GetLiveSessionApp/:memberID/:type', ({ params }) =>
    success(onAir().filter((session) => isOfType(session, params.type))),
  ),
  operation('GET GoLive/GetLiveTimeLineByCommunityID/:channelID', ({ params }) =>
    success(onAir().filter(({ community_id }) => community_id === Number(params.channelID))),
  ),
  operation('GET GoLive/GetLiveSessionByID/:streamID', ({ params }) =>
    success(all.filter(({ session_id }) => session_id === params.streamID)),
  ),
  operation('GET GoLive/GetLiveSessionByPostID/:postID', ({ params: { postID } }) => {
    // A session may name its post by either of the post's two ids, as text or as a number, so all
    // are compared as text.
    const names = [postID, findPost(postID)?.record.sqlID].map(String);
    return success(all.filter(({ post_id }) => names.includes(String(post_id))));
  }),
  operation('POST GoLive/InsertUpdateLiveSession', keepSession),
  operation('GET GoLive/EndLiveSession/:id/:isPost/:isEndedByUser', ({ params }) => {
    const session = findSession(params.id);
    if (!session) return noSession;
    endSession(session);
    return success();
  }),
  operation('GET GoLive/GetLiveSessionComments/:streamID', ({ params }) =>
    success(comments.filter(({ live_session_id }) => live_session_id === params.streamID)),
  ),
  operation(
    'POST GoLive/InsertUpdateLiveSessionComments',
    ({ account, body }: Call<never, LiveSessionCommentModel>) => {
      if (!findSession(body.live_session_id ?? '')) return noSession;
      // The user id is set after the spread, so it replaces whatever the sender put there.
      comments.push({ ...body, user_id: account.user.id });
      return success();
    },
  ),
];

const viewers = [
  operation('GET Common/GetMediaServerInfo', ({ origin }) =>
    success({
      mediaServerWebRtcUrl: `${origin.replace('http', 'ws')}${signallingPath}`,
      awS_CF_Url: '/services/media-server',
      awS_S3_Url: '/services/media-server',
    } satisfies MediaServerInfo),
  ),
  sentByMember('POST Common/AddLiveSessionViewersCount', ({ id }: LiveSessionViewer) => {
    const session = findSession(id);
    if (!session) return noSession;
    // Both counters rise with every call, even for the same viewer. The views start from 0 if the
    // session has none yet.
    session.subscriber_count++;
    session.subscriber_views_count = (session.subscriber_views_count ?? 0) + 1;
    return success();
  }),
  sentByMember('POST Store/UpdateSubscriberCount', () => success()),
  operation('GET Common/GenerateLiveSessionToken/:eventID/:userID/:sessionID/', ({ params }) =>
    findSession(params.sessionID) ? success(`${params.userID}-${params.sessionID}`) : noSession,
  ),
];

/** What a session sells, with the units that are left. */
function productsIn(sessionID: string): ProductModel[] {
  const session = findSession(sessionID);
  // The sessions are compared as objects, so a product may name its session by number or stream
  // name. Without the check for `session`, an unknown id would match products without a session,
  // as both sides would be undefined.
  return products.filter(({ liveSessionID }) => session && findSession(liveSessionID) === session).map(withVariants);
}

/** What the member has put into the cart, and then what was ordered. Only the cart has still to be paid. */
const purchasesIn = (sessionID: string, account: Account) =>
  [
    ...cartOf(account).lines,
    ...ordersOf(account).flatMap(({ lines, record: { status_id } }) =>
      lines.map((line) => ({ ...line, status_id: status_id === Status.Booked ? Status.Accepted : status_id })),
    ),
  ].filter(({ live_session_id }) => live_session_id === Number(sessionID));

/**
 * Both purchase operations give the same list. The lines of an order take over the status of the
 * order, with Booked shown as Accepted, whereas cart lines keep their own. A product id of '0'
 * asks for all products of the session.
 */
const liveSale = [
  operation('GET Store/GetLiveSessionProducts/:sessionID/:productID', ({ params }) =>
    success(
      productsIn(params.sessionID).filter(({ id }) => params.productID === '0' || id === Number(params.productID)),
    ),
  ),
  operation('GET Store/GetProducts/:sessionID', ({ params }) => success(productsIn(params.sessionID))),
  operation('GET Store/GetLiveSessionPurchaseItems/:sessionID/:memberID', ({ account, params }) =>
    success(purchasesIn(params.sessionID, account)),
  ),
  operation('GET Store/GetPurchaseProducts/:sessionID/:memberID', ({ account, params }) =>
    success(purchasesIn(params.sessionID, account)),
  ),
  operation('GET Store/GetCompleteLiveSessionDetail/:memberID', ({ account }) =>
    success(all.filter(({ userId }) => userId === account.user.id)),
  ),
  operation('POST Store/InsertLiveSessionProduct', ({ account, body }: Call<never, NewProduct>) => {
    const session = findSession(body.liveSessionID ?? '');
    if (!session) return noSession;
    // Only the owner of the session may add products to it. The product then gets the channel of
    // the session, whatever the body says.
    if (session.userId !== account.user.id) return refusal('This session belongs to another member.');
    return success(addProduct({ ...body, communityID: session.community_id }));
  }),
];

/**
 * Start times are compared as text, so a missing one becomes an empty text.
 */
const startOf = ({ liveSale }: PostModel) => liveSale?.startTime ?? '';

/** The JSON text of one row is broken, as it happens in real data. */
const scheduleRow = (post: PostModel) => ({
  ...relationalRow(post),
  ...(post.title === 'Wooden trains' && { json: '{"id":' }),
});

const schedule = [
  operation('GET Post/GetUpcommingSessions/:memberID/:page/:categoryID', ({ account, params }) => {
    // Members whose region is not known see no announcements of stores.
    if (!account.user.memberInfo.regionID) return success([]);
    // The strict comparison with false also leaves out posts that have no live sale, for which the
    // value is undefined.
    const upcoming = postsFor(account)
      .filter((post) => post.liveSale?.hasStarted === false && sellsIn(params.categoryID, post.authorID))
      .sort((one, other) => startOf(one).localeCompare(startOf(other)));
    // The page goes to `pageOf` as it came, without the 1 that the live timeline adds.
    return success(pageOf(upcoming.map(scheduleRow), params.page));
  }),
  operation('GET Post/UpdatePostSession/:postID', ({ params }) =>
    findPost(params.postID) ? success() : refusal('This post does not exist.'),
  ),
  sentByMember('POST Member/AddLiveScheduleFollowUp', ({ liveSaleID }: LiveSaleReminderModel) =>
    posts.some(({ record }) => record.liveSaleID === Number(liveSaleID))
      ? success()
      : refusal('This live sale does not exist.'),
  ),
];

export const liveSessions = [...sessions, ...viewers, ...liveSale, ...schedule];
