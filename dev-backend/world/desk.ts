import { ChannelType } from '../../src/app/models/channel.model.ts';
import type { LiveEvent, LiveSocketMessage } from '../../src/app/models/live-socket-message.model.ts';
import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import { historyOf, moderation, relay } from '../services/chat-server.ts';
import { broadcast } from './broadcasts.ts';
import { channelOf } from './channels.ts';
import { endSession, findSession, liveSessions } from './live-sessions.ts';
import { products } from './products.ts';
import { type Offer, offerOf, offerStream } from './streams.ts';

interface Said {
  /** The stream id. */
  readonly room: string;
  readonly event: LiveEvent;
  readonly data?: unknown;
  /** Another member; the host unless given. */
  readonly username?: string;
  readonly socket_user_id?: string;
}

/** The other side of a live session, played from the host's desk or by a script: POST /stand-in/desk/NAME. */
export const desk: Record<string, (body: never) => unknown> = {
  /** Anything that can be said in a room: a chat line, a join, a donation, a purchase, a pinned product or question. */
  say: ({ room, event, data, username = 'Host', socket_user_id = '1' }: Said) =>
    relay({
      doc_id: `${socket_user_id}${Date.now()}`,
      socket_user_id,
      username,
      stream_id: room,
      event,
      data,
    } satisfies LiveSocketMessage),
  remove: ({ room, id }: { room: string; id: string }) => moderation.remove(room, id),
  notice: ({ room, message }: { room: string; message: string }) => moderation.notice(room, message),
  /** Milliseconds until the room hears what is said; null is never. */
  delay: ({ room, delay }: { room: string; delay: number | null }) => void moderation.delay(room, delay),
  disconnect: ({ room }: { room: string }) => moderation.disconnect(room),
  /** Changes a session: its stream, its mode, whether it takes donations. */
  session: ({ room, ...change }: { room: string } & Partial<LiveSessionModel>) => {
    const session = findSession(room);
    return session && Object.assign(session, change);
  },
  /** How the media server offers the stream from now on, or after some seconds in which there is none. */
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
    await desk['say']?.({ room, event: 'sessionEnded' } as never);
  },
};

/** Where the app shows a session. It has to be told of streams that are sent in none of the usual ways. */
function screenOf({
  session_id,
  id,
  mode,
  community_id,
  community_name,
  community_logo,
  communitytypeid,
}: LiveSessionModel) {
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

/** What the desk's page shows. */
export function stateOf(room: string) {
  const session = findSession(room);
  return {
    screen: session && screenOf(session),
    sessions: liveSessions.map(({ session_id, title, mode, community_name }) => ({
      room: session_id,
      title: `${mode}: ${title} (${community_name})`,
    })),
    messages: historyOf(room),
    products: products.filter(({ liveSessionID }) => liveSessionID === room),
  };
}
