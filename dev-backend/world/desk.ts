import { ChannelType } from '../../src/app/models/channel.model.ts';
import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import type { LiveEvent } from '../../src/app/models/live-socket-message.model.ts';
import type { NewProduct } from '../../src/app/models/product.model.ts';
import { historyOf, moderation } from '../services/chat-server.ts';
import { broadcast } from './broadcasts.ts';
import { channelOf } from './channels.ts';
import { endSession, findSession, liveSessions } from './live-sessions.ts';
import { addProduct, products, take, withVariants } from './products.ts';
import { quizDesk, showIn } from './quiz-desk.ts';
import { host, tell } from './speaking.ts';
import { type Offer, offerOf, offerStream } from './streams.ts';

interface Said {
  /** The stream id. */
  readonly room: string;
  readonly event: LiveEvent;
  readonly data?: unknown;
  /** Who says it. If missing, it is the host. */
  readonly username?: string;
  readonly socket_user_id?: string;
}

interface Purchase {
  readonly room: string;
  readonly productID: number;
  readonly quantity?: number;
  readonly username?: string;
}

const soldIn = (room: string) => products.filter(({ liveSessionID }) => liveSessionID === room);

/**
 * The actions of the host and of other members in a live session, used by the host's desk and by scripts: POST
 * /stand-in/desk/NAME.
 */
export const desk: Record<string, (body: never) => unknown> = {
  /** Anything that can be said in a room: a chat line, a join, a donation, a purchase, a pinned product or question. */
  say: ({ room, event, data, username = host.username, socket_user_id = host.socket_user_id }: Said) =>
    tell(room, event, data, { username, socket_user_id }),
  remove: ({ room, id }: { room: string; id: string }) => moderation.remove(room, id),
  /** One more product in a live sale, which may start without any: `{ name: 'Teapot', price: 900, quantity: 3 }`. */
  sell: async ({ room, ...product }: { room: string } & NewProduct) => {
    const communityID = findSession(room)?.community_id ?? 0;
    const added = withVariants(addProduct({ ...product, communityID, liveSessionID: room }));
    await tell(room, 'importProductCount', { productCount: soldIn(room).length });
    return added;
  },
  /** Shows a product to the audience. Without a `productID`, none is shown any more. */
  pin: async ({ room, productID }: { room: string; productID?: number }) => {
    for (const product of soldIn(room)) product.isCurrentProduct = product.id === productID;
    const shown = soldIn(room).find(({ isCurrentProduct }) => isCurrentProduct);
    await (shown ? tell(room, 'pinProduct', { product: withVariants(shown) }) : tell(room, 'unPinProduct'));
  },
  /** Another member buys a product, so fewer units are left. */
  buy: async ({ room, productID, quantity = 1, username = 'Sana Malik' }: Purchase) => {
    const product = soldIn(room).find(({ id }) => id === productID);
    if (!product) return;
    take(product, quantity);
    const { name, parentID } = product;
    const purchase = { createdAt: String(Date.now()), quantity };
    const buyer = { username, socket_user_id: '2' };
    const description = `${name} has been purchased by ${username}`;
    await tell(room, 'changeQuantity', { ...purchase, productId: parentID, description }, buyer);
    const bought = `${username} has bought ${quantity} ${name}`;
    await tell(room, 'buy', { ...purchase, productId: productID, product_name: name, description: bought }, buyer);
  },
  notice: ({ room, message }: { room: string; message: string }) => moderation.notice(room, message),
  /** Delays all messages in the room by this number of milliseconds. With null, they never arrive. */
  delay: ({ room, delay }: { room: string; delay: number | null }) => void moderation.delay(room, delay),
  disconnect: ({ room }: { room: string }) => moderation.disconnect(room),
  /** Changes a session: its stream, its mode, whether it takes donations. */
  session: ({ room, ...change }: { room: string } & Partial<LiveSessionModel>) => {
    const session = findSession(room);
    return session && Object.assign(session, change);
  },
  /** Changes how the media server offers the stream. With `after`, there is no stream for this number of seconds. */
  stream: ({ room, offer, after }: { room: string; offer: Offer; after?: number }) => offerStream(room, offer, after),
  /** A new session of a channel, which it names by its key: `{ channel: 'music', title: 'Open stage' }`. */
  start: ({ channel, title, ...change }: { channel: string; title: string } & Partial<LiveSessionModel>) => {
    const id = Math.max(...liveSessions.map((session) => session.id)) + 1;
    const session = { ...broadcast(id, channelOf(channel), title, 0), ...change };
    liveSessions.unshift(session);
    return session;
  },
  end: async ({ room }: { room: string }) => {
    const session = findSession(room);
    if (session) endSession(session);
    await tell(room, 'sessionEnded');
  },
  ...quizDesk,
};

/** The address at which the app shows a session. It names the technique if the stream can't be found in the usual order. */
function screenOf({
  session_type_id,
  session_id,
  id,
  mode,
  community_id,
  community_name,
  community_logo,
  communitytypeid,
}: LiveSessionModel) {
  if (session_type_id === 3 && mode === 'Live') return '/live-quiz-contest';
  const isStore = communitytypeid === ChannelType.store;
  if (mode === 'Recorded') {
    return `/${isStore ? 'recordedlivesession' : 'recordedlivecommunity'}?liveSessionID=${session_id}`;
  }
  const orders: Partial<Record<Offer, string>> = { dash: 'dash', file: 'vod' };
  const query = new URLSearchParams({
    liveSessionID: session_id,
    community_name,
    community_logo,
    community_id: String(community_id),
    id: String(id),
    playOrder: orders[offerOf(session_id)] ?? '',
  });
  return `/${isStore ? 'merchant-live-sale-watch' : 'live-community'}?${query}`;
}

/** The data for the page of the desk. */
export function stateOf(room: string) {
  const session = findSession(room);
  return {
    screen: session && screenOf(session),
    sessions: liveSessions.map(({ session_id, title, mode, community_name }) => ({
      room: session_id,
      title: `${mode}: ${title} (${community_name})`,
    })),
    messages: historyOf(room),
    products: soldIn(room).map(withVariants),
    show: showIn(room),
  };
}
