import type { LiveEvent, LiveSocketMessage } from '../../src/app/models/live-socket-message.model.ts';
import { relay } from '../services/chat-server.ts';

export const host = { username: 'Host', socket_user_id: '1' };

/** Speaks in a room as the host, or as another member. */
export const tell = (room: string, event: LiveEvent, data?: unknown, speaker = host) =>
  relay({
    ...speaker,
    doc_id: `${speaker.socket_user_id}${Date.now()}`,
    stream_id: room,
    event,
    data,
  } satisfies LiveSocketMessage);
