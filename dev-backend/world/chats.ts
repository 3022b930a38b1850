/*
 * Keeps the chats between members and stores in one shared list and fills it at load with a few
 * prepared talks. A conversation has no object of its own: it is filtered from the list by the
 * member's account and the store, whichever of them was the sender.
 */
import type { ChatMessageModel } from '../../src/app/models/chat-message.model.ts';
import type { Account } from './accounts.ts';
import { type Channel, channelOf } from './channels.ts';
import { fromNow, fullName } from './people.ts';
import { settledMember } from './ready-made.ts';

/** The messages between members and stores, oldest first. */
export const messages: ChatMessageModel[] = [];

export function storeIn({ sender_type, sender_user_id, recipient_user_id }: ChatMessageModel): number {
  return sender_type === 'store' ? sender_user_id : recipient_user_id;
}

/**
 * The account id is in user_id for both directions, so one comparison finds questions and answers
 * alike.
 */
export function talk(accountID: number, storeID: number): ChatMessageModel[] {
  return messages.filter((message) => message.user_id === accountID && storeIn(message) === storeID);
}

/**
 * By default, the store answers the member right now. Negative hours put the message into the
 * past.
 */
export function write(
  { user }: Account,
  { record }: Channel,
  text: string,
  isAnswer = true,
  hours = 0,
): ChatMessageModel {
  const member = { name: fullName(user), image: user.memberInfo.profileImage, id: user.id };
  const store = { name: record.name, image: record.logo, id: record.id };
  // Both sides have the same shape, so a single flag swaps them, and the types below must follow
  // the same flag.
  const [sender, recipient] = isAnswer ? [store, member] : [member, store];
  // The identifier takes the length of the list before the push, so the first message of store
  // 20001 in an empty list gets '20001-0'.
  const message: ChatMessageModel = {
    contact_type: 'store',
    date_created: fromNow(hours),
    message_text: text,
    message_type: 'text',
    attachment_url: null,
    recipient_type: isAnswer ? 'member' : 'store',
    recipient_name: recipient.name,
    recipient_profile_image: recipient.image,
    recipient_user_id: recipient.id,
    sender_type: isAnswer ? 'store' : 'member',
    sender_name: sender.name,
    sender_profile_image: sender.image,
    sender_user_id: sender.id,
    status_id: 1,
    identifier: `${record.id}-${messages.length}`,
    user_id: user.id,
  };
  messages.push(message);
  return message;
}

const talks: [store: string, ...texts: string[]][] = [
  ['home-store', 'Is the armchair still there in green?', 'Only the blue one, sorry! New ones come in two weeks.'],
  ['beauty-store', 'Is the rose cream fine for children?', 'From three years on.', 'Thank you!'],
  [
    'fashion-store',
    'Hello! Do the red sneakers run small?',
    'Hello Amina, most people take half a size more.',
    'Then I’ll take 39. Can I send them back if they don’t fit?',
    'Of course, within fourteen days. Please keep the box, and don’t wear them outside before you are sure.',
  ],
  ['electronics-store', 'My headphones arrived, great sound!', '🎧 Happy to hear that!'],
];

for (const [at, [store, ...texts]] of talks.entries()) {
  for (const [line, text] of texts.entries()) {
    // Texts with an even index are the member's, odd ones the store's. The talks start 15 hours
    // apart and their lines follow every 0.2 hours: the fourth line of the third talk is at -50 +
    // 30 + 0.6 = -19.4. No talk reaches into the next, which keeps the list oldest first.
    write(settledMember, channelOf(store), text, line % 2 === 1, -50 + at * 15 + line * 0.2);
  }
}
