import { LiveSaleDocument } from '../../models/live-sale-document.model';
import { LiveEvent, LiveSocketMessage } from '../../models/live-socket-message.model';

// Anybody can send anything to the chat room of a live session. These checks keep out messages that would break the app.

/** In characters. A browser needs seconds to break one endless word into lines, and the page hangs meanwhile. */
export const LONGEST_LINE = 2000;
/** Thousands of options, or of HTML tags in a pinned message, would freeze the quiz for everybody. */
const MOST_ROWS = 20;
const MOST_TAGS = 2000;

type Check = (value: unknown) => boolean;

const isMissing: Check = (value) => value === undefined || value === null;
const plain: Check = (value) => typeof value !== 'object' || isMissing(value);
const shown: Check = (value) => plain(value) && String(value).length <= LONGEST_LINE;
const text: Check = (value) => typeof value === 'string' || isMissing(value);
/** A whole number from 0. Anything else might be shown as a text of the app. */
const count: Check = (value) => isMissing(value) || (Number.isSafeInteger(value) && Number(value) >= 0);
/** These fields may hold a whole picture as text, so their length is not limited. */
const long = new Set(['avatar', 'image', 'userPicture']);
const record =
  (parts: Record<string, Check>): Check =>
  (value) =>
    typeof value === 'object' &&
    value !== null &&
    Object.entries(parts).every(([name, isFit]) => isFit((value as Record<string, unknown>)[name]));
const optional =
  (isFit: Check): Check =>
  (value) =>
    isMissing(value) || isFit(value);
const listOf = (isFit: Check) =>
  optional((value) => Array.isArray(value) && value.length <= MOST_ROWS && value.every(isFit));
/** A record whose named fields hold plain values, no objects. */
const withPlain = (...names: string[]) =>
  record(Object.fromEntries(names.map((name) => [name, long.has(name) ? plain : shown])));

const line = optional(withPlain('message', 'username', 'userPicture', 'description', 'current_user_description'));
const prize = withPlain('title', 'image', 'worth_amount', 'total_units');
const question = record({ question: shown, options: listOf(withPlain('option', 'text')), show_prize: listOf(prize) });
const result = withPlain('name', 'question', 'answer', 'selected_option', 'answer_given_within_seconds');
const winner: Check = (value) => prize(value) && result(value);
const html: Check = (value) => text(value) && htmlIn(value as string | null).split('<').length <= MOST_TAGS;
const pinned = record({ html_pinned: html });
const notRead: Check = () => true;

/** What the data of each kind of message must look like. */
const contents: Record<LiveEvent, Check> = {
  chat: line,
  donate: line,
  buy: line,
  changeQuantity: optional(record({ productId: plain, quantity: count, description: text })),
  GetAnswer: notRead,
  // The data of a "join" is a text or a record. Only the lines that the app writes itself show it.
  join: (data) => plain(data) || line(data),
  sessionEnded: notRead,
  sessionend: notRead,
  PinQuestion: question,
  UnPinQuestion: notRead,
  announcement: winner,
  sticky_msg: pinned,
  check_pin_item: pinned,
  pinProduct: optional(record({ product: optional(record({ id: count })) })),
  unPinProduct: notRead,
  importProductCount: optional(record({ productCount: count })),
};

const envelope = withPlain('_id', 'doc_id', 'socket_user_id', 'username', 'status', 'event');
const writing = withPlain('event', 'userName', 'avatar', 'message', 'description', 'user_id', 'memberId');
const news = record({ question: optional(question), announcement: optional(winner) });

/** The HTML of a pinned message, which comes in Base64. */
export function htmlIn(pinned?: string | null): string {
  try {
    return atob(pinned ?? '');
  } catch {
    return '';
  }
}

export function isReadableMessage(value: unknown): value is LiveSocketMessage {
  if (!envelope(value)) return false;
  const { event, data } = value as LiveSocketMessage;
  return Object.hasOwn(contents, event) && contents[event](data);
}

export function isReadableDocument(value: unknown): value is LiveSaleDocument {
  return writing(value) && news(value);
}
