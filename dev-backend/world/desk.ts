import type { LiveEvent, LiveSocketMessage } from '../../src/app/models/live-socket-message.model.ts';
import type { LiveSessionModel } from '../../src/app/models/live-session.model.ts';
import { historyOf, moderation, relay } from '../services/chat-server.ts';
import { endSession, findSession, liveSessions } from './live-sessions.ts';
import { products } from './products.ts';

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
  end: async ({ room }: { room: string }) => {
    const session = findSession(room);
    if (session) endSession(session);
    await desk['say']?.({ room, event: 'sessionEnded' } as never);
  },
};

/** What the desk's page shows. */
export function stateOf(room: string) {
  return {
    sessions: liveSessions.map(({ session_id, title, mode, community_name }) => ({
      room: session_id,
      title: `${mode}: ${title} (${community_name})`,
    })),
    messages: historyOf(room),
    products: products.filter(({ liveSessionID }) => liveSessionID === room),
  };
}
