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

/** Lets a sheet or dialog send messages in the room that its screen has joined. */
export interface RoomVoice {
  /** Answers false if the room is not joined, and nothing was sent. */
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
  /** The id that the server gives. When a message is changed by a moderator, the new version has the same id. */
  _id?: string;
  /** "deleted" after moderation. */
  status?: string;
}
