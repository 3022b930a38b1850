/** What a message in a live room is about. The rest comes from the host's side only. */
export type LiveEvent =
  | 'chat'
  | 'donate'
  | 'buy'
  | 'changeQuantity'
  | 'GetAnswer'
  | 'join'
  | 'sessionEnded'
  | 'sessionend'
  | 'PinQuestion'
  | 'UnPinQuestion'
  | 'announcement'
  | 'sticky_msg'
  | 'check_pin_item'
  | 'pinProduct'
  | 'unPinProduct'
  | 'importProductCount';

/** Speaks in the room of a live session, for those who have only borrowed its connection. */
export interface RoomVoice {
  /** Answers whether the room is joined: else nobody hears it. */
  say(event: LiveEvent, data: unknown): boolean;
}

/** A message as it travels through a live room, and as its history keeps it. */
export interface LiveSocketMessage<Data = unknown> {
  /** The sender's account id, followed by the milliseconds of sending. */
  doc_id: string;
  /** The sender's account id. */
  socket_user_id: string;
  username?: string;
  /** The stream id of the session, which names the room. */
  stream_id: string;
  event: LiveEvent;
  data?: Data;
  /** Given by the server. A moderated copy keeps the id of what it replaces. */
  _id?: string;
  /** "deleted" after moderation. */
  status?: string;
}
