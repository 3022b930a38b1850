import { randomUUID } from 'node:crypto';
import type { Server as HttpServer, ServerResponse } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';

import { Server, type Socket } from 'socket.io';

import type { LiveSocketMessage } from '../../src/app/models/live-socket-message.model.ts';
import { sendJson } from '../http.ts';
import { savedChat } from '../world/saved-chats.ts';

/** The key for the rooms and their history. */
export const roomKey = 'development-chat-key';

const histories = new Map<string, LiveSocketMessage[]>();
/** Milliseconds until a message is sent to the room. Infinity means never. */
const delays = new Map<string, number>();
let rooms: ReturnType<Server['of']> | undefined;

/** Sends each message in a live session to all who watch it, also to its sender, and stores it. */
export function openRooms(server: HttpServer): void {
  rooms = new Server(server).of('/gsh');
  rooms.use((socket, next) => {
    next(socket.handshake.auth['token'] === roomKey ? undefined : new Error('The room key is wrong.'));
  });
  rooms.on('connection', (socket) => void welcome(socket));
}

async function welcome(socket: Socket): Promise<void> {
  const asked = socket.handshake.query as Record<'doc_id' | 'socket_user_id' | 'username' | 'room', string>;
  const { room, ...sender } = asked;
  await socket.join(room);
  const countChanged = () => socket.to(room).emit('onConnectionChanged', watchersOf(room));
  socket.emit('connected', watchersOf(room));
  countChanged();
  socket.on('disconnect', countChanged);
  socket.on('message', (message: LiveSocketMessage) => void relay({ ...message, stream_id: room }));
  const { doc_id, socket_user_id, username } = sender;
  await relay({ doc_id, socket_user_id, username, stream_id: room, event: 'join' });
}

function watchersOf(room: string): number {
  return rooms?.adapter.rooms.get(room)?.size ?? 0;
}

export async function relay(message: LiveSocketMessage): Promise<void> {
  const room = message.stream_id;
  const kept = { ...message, _id: randomUUID() };
  historyOf(room).push(kept);
  const delay = delays.get(room) ?? 0;
  if (delay === Infinity) return;
  if (delay) await pause(delay);
  rooms?.to(room).emit('message', kept);
}

export function historyOf(room: string): LiveSocketMessage[] {
  const known = histories.get(room) ?? savedChat(room);
  histories.set(room, known);
  return known;
}

export function answerHistory(response: ServerResponse, pathname: string): void {
  const [, , key, room = ''] = pathname.split('/');
  // In production, the chat server has another origin than the app.
  response.setHeader('Access-Control-Allow-Origin', '*');
  if (key === roomKey) sendJson(response, historyOf(decodeURIComponent(room)));
  else response.writeHead(403).end();
}

/** What moderators can do in a room. */
export const moderation = {
  remove: (room: string, id: string) => {
    const message = historyOf(room).find(({ _id }) => _id === id);
    if (!message) return;
    message.status = 'deleted';
    rooms?.to(room).emit('message_del', message);
  },
  notice: (room: string, message: string) => rooms?.to(room).emit('admin_message', { message }),
  delay: (room: string, delay: number | null) => delays.set(room, delay ?? Infinity),
  /** Breaks the connections as a bad network does. The apps then connect again. */
  disconnect: (room: string) => {
    for (const id of rooms?.adapter.rooms.get(room) ?? []) rooms?.sockets.get(id)?.conn.close();
  },
};
