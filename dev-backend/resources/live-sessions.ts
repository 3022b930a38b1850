import type {
  LiveSaleReminderModel,
  LiveSessionCommentModel,
  LiveSessionModel,
  LiveSessionViewer,
  MediaServerInfo,
} from '../../src/app/models/live-session.model.ts';
import type { PostModel } from '../../src/app/models/post.model.ts';
import type { NewProduct, ProductModel } from '../../src/app/models/product.model.ts';
import { type Call, operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { cartOf } from '../world/carts.ts';
import { findChannel } from '../world/channels.ts';
import { endSession, findSession, liveSessions } from '../world/live-sessions.ts';
import { ordersOf } from '../world/orders.ts';
import { people, pick } from '../world/people.ts';
import { findPost, isAbout, posts, postsFor, relationalRow } from '../world/posts.ts';
import { addProduct, available, products, variantsOf } from '../world/products.ts';

const noSession = refusal('This session does not exist.');

const isOfType = ({ communitytypeid }: LiveSessionModel, type: string) =>
  type === '0' || communitytypeid === Number(type);
const isInCategory = ({ community_id }: LiveSessionModel, keyword: string) =>
  keyword === 'All' || findChannel(community_id)?.record.category === keyword;
const onAir = () => liveSessions.filter(({ mode }) => mode === 'Live');

const remarks = ['Greetings from Multan!', 'Can you show that again?', 'Beautiful 😍', 'How long is this on offer?'];
const comments: LiveSessionCommentModel[] = liveSessions.flatMap(({ id, session_id }) =>
  remarks.map((comment, at) => ({
    question: '',
    answer: '',
    comment,
    commentedByUser: pick(people, id + at).name,
    live_session_id: session_id,
  })),
);

/** Adds the sender's session or changes it. */
function keepSession({ account, body }: Call<never, Partial<LiveSessionModel>>) {
  const known = findSession(body.id ?? body.session_id ?? '');
  if (known && known.userId !== account.user.id) return refusal('This session belongs to another member.');
  if (known) return success(Object.assign(known, body));
  const channel = findChannel(body.community_id ?? 0)?.record;
  if (!channel) return refusal('A session needs a channel.');
  const id = Math.max(...liveSessions.map((session) => session.id)) + 1;
  const session: LiveSessionModel = {
    session_type_id: channel.communityTypeID,
    mode: 'Live',
    test_mode: false,
    community_id: channel.id,
    community_name: channel.name,
    community_logo: channel.logo,
    communitytypeid: channel.communityTypeID,
    title: channel.name,
    start_date_time: new Date().toISOString(),
    end_date_time: '',
    subscriber_count: 0,
    ...body,
    id,
    session_id: body.session_id ?? `stream-${id}`,
    userId: account.user.id,
  };
  liveSessions.unshift(session);
  return success(session);
}

const sessions = [
  operation('GET GoLive/GetLiveTimeLine/:memberID/:page/:keyword/:type', ({ params }) => {
    const wanted = liveSessions.filter(
      (session) => isOfType(session, params.type) && isInCategory(session, params.keyword),
    );
    return success(pageOf(wanted, Number(params.page) + 1));
  }),
  operation('GET GoLive/GetLiveSession/:memberID', () => success(onAir())),
  operation('GET GoLive/GetLiveSessionApp/:memberID/:type', ({ params }) =>
    success(onAir().filter((session) => isOfType(session, params.type))),
  ),
  operation('GET GoLive/GetLiveTimeLineByCommunityID/:channelID', ({ params }) =>
    success(onAir().filter(({ community_id }) => community_id === Number(params.channelID))),
  ),
  operation('GET GoLive/GetLiveSessionByID/:streamID', ({ params }) =>
    success(liveSessions.filter(({ session_id }) => session_id === params.streamID)),
  ),
  operation('GET GoLive/GetLiveSessionByPostID/:postID', ({ params }) =>
    success(liveSessions.filter(({ post_id }) => post_id === Number(params.postID))),
  ),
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
      comments.push({ ...body, user_id: account.user.id });
      return success();
    },
  ),
];

const viewers = [
  operation('GET Common/GetMediaServerInfo', () =>
    success({
      mediaServerWebRtcUrl: 'media.lumavo.example/webrtc',
      awS_CF_Url: '/services/media-server',
      awS_S3_Url: '/services/media-server',
    } satisfies MediaServerInfo),
  ),
  operation('POST Common/AddLiveSessionViewersCount', ({ body }: Call<never, LiveSessionViewer>) => {
    const session = findSession(body.id);
    if (!session) return noSession;
    session.subscriber_count++;
    session.subscriber_views_count = (session.subscriber_views_count ?? 0) + 1;
    return success();
  }),
  operation('POST Store/UpdateSubscriberCount', () => success()),
  operation('GET Common/GenerateLiveSessionToken/:eventID/:userID/:sessionID/', ({ params }) =>
    findSession(params.sessionID) ? success(`${params.userID}-${params.sessionID}`) : noSession,
  ),
];

/** What a session sells, with the units that are left. */
function productsIn(sessionID: string): ProductModel[] {
  const session = findSession(sessionID);
  return products
    .filter(({ liveSessionID }) => session && findSession(liveSessionID) === session)
    .map((product) => {
      const variants = variantsOf(product).map((variant) => ({ ...variant, ProductImages: [{ url: variant.image }] }));
      const variantsJson = variants.length ? JSON.stringify(variants) : '';
      return { ...product, totalQuantity: available(product), variantsJson };
    });
}

const purchasesIn = (sessionID: string, account: Account) =>
  [cartOf(account), ...ordersOf(account)]
    .flatMap(({ lines }) => lines)
    .filter(({ live_session_id }) => live_session_id === Number(sessionID));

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
    success(liveSessions.filter(({ userId }) => userId === account.user.id)),
  ),
  operation('POST Store/InsertLiveSessionProduct', ({ account, body }: Call<never, NewProduct>) => {
    const session = findSession(body.liveSessionID ?? '');
    if (!session) return noSession;
    if (session.userId !== account.user.id) return refusal('This session belongs to another member.');
    return success(addProduct({ ...body, communityID: session.community_id }));
  }),
];

const startOf = ({ liveSale }: PostModel) => liveSale?.startTime ?? '';

const schedule = [
  operation('GET Post/GetUpcommingSessions/:memberID/:page/:categoryID', ({ account, params }) => {
    const upcoming = postsFor(account)
      .filter((post) => post.liveSale?.hasStarted === false && isAbout(post, 'All', params.categoryID))
      .sort((one, other) => startOf(one).localeCompare(startOf(other)));
    return success(pageOf(upcoming.map(relationalRow), params.page));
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

export const live = [...sessions, ...viewers, ...liveSale, ...schedule];
