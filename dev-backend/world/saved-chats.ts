/*
 * Makes up the chat that a session had earlier, from its id and start time. Nothing is stored, and
 * the id of the session decides who speaks. Each remark has three places in time: joining,
 * chatting, and for some a purchase or donation.
 */
import { ChannelType } from '../../src/app/models/channel.model.ts';
import type { LiveEvent, LiveSocketMessage } from '../../src/app/models/live-socket-message.model.ts';
import { findSession } from './live-sessions.ts';
import { people, pick } from './people.ts';

const remarks = [
  'Greetings from Multan!',
  'Can you show that again, please?',
  'السلام علیکم، آواز بہت اچھی آ رہی ہے',
  'Beautiful 😍',
  'I was there last year with my whole family, and we still talk about it. Thank you for bringing it back to us!',
  'Merci beaucoup, à la prochaine !',
  'How long does it take?',
];

/** The chat of a session from before the server has started. Some sessions have none. */
export function savedChat(room: string): LiveSocketMessage[] {
  const session = findSession(room);
  // An unknown session and one whose id is divisible by 4 both give an empty chat.
  if (!session || session.id % 4 === 0) return [];
  const said = (at: number, event: LiveEvent, data?: object): LiveSocketMessage => {
    const { accountID, name } = pick(people, session.id + at);
    // The places are 20 seconds apart. The time is added up first and then written behind the
    // account's id as text.
    const doc_id = `${accountID}${Date.parse(session.start_date_time) + at * 20_000}`;
    return {
      _id: `${room}-${at}`,
      doc_id,
      socket_user_id: String(accountID),
      username: name,
      stream_id: room,
      event,
      data,
    };
  };
  const isStore = session.communitytypeid === ChannelType.store;
  return remarks.flatMap((message, at) => {
    // Must use the same number as the chat message below, 3 * at + 1, or the name in the data
    // would differ from the sender.
    const { name, picture } = pick(people, session.id + 3 * at + 1);
    const given = isStore ? 'has bought 1 Red sneakers' : 'donated 500.';
    // Remarks 1 and 4 add a third message, so the seven remarks give 16 in all.
    return [
      said(3 * at, 'join'),
      said(3 * at + 1, 'chat', { message, comment: message, username: name, userPicture: at % 3 ? picture : '' }),
      ...(at % 3 === 1
        ? [
            said(3 * at + 2, isStore ? 'buy' : 'donate', {
              description: `${pick(people, session.id + 3 * at + 2).name} ${given}`,
            }),
          ]
        : []),
    ];
  });
}
