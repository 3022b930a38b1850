/*
 * Takes a member's chat messages to stores and serves the member's talks. A new message goes into
 * the shared `messages` list and starts a timer, which has the store write one of the ready
 * answers and push it to the member. The reading operations take the member from the account, not
 * from the path.
 */
import type { ChatMessageModel } from '../../src/app/models/chat-message.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import { push } from '../services/push-service.ts';
import type { Account } from '../world/accounts.ts';
import { type Channel, findChannel } from '../world/channels.ts';
import { messages, storeIn, talk, write } from '../world/chats.ts';
import { pick } from '../world/people.ts';

/** Milliseconds. */
const TIME_TO_ANSWER = 2000;

const answers = [
  'Hello, and thank you for your message! One moment, I’ll have a look.',
  'Good news: it is in stock. Order before noon, and it will be with you the day after tomorrow.',
  'With pleasure! Is there anything else we can do for you?',
];

function answer(store: Channel, account: Account): void {
  const { id, name } = store.record;
  // The number of messages the store has in this talk chooses the answer: with none so far, `pick`
  // gets 0.
  const given = talk(account.user.id, id).filter(({ sender_type }) => sender_type === 'store').length;
  const messageInfo = write(account, store, pick(answers, given));
  push(account, { type: 'chat', title: name, message: messageInfo.message_text, action_url: '/messages', messageInfo });
}

export const chat = [
  sentByMember('POST Common/AddChatMessage', (message: ChatMessageModel, account) => {
    if (message.sender_user_id !== account.user.id) return refusal('This belongs to another member.');
    const store = findChannel(message.recipient_user_id);
    if (!store) return refusal('This store is not there any more.');
    // A message that is sent twice with the same identifier still gets success, but it is stored
    // and answered once.
    if (!messages.some(({ identifier }) => identifier === message.identifier)) {
      messages.push(message);
      setTimeout(() => answer(store, account), TIME_TO_ANSWER);
    }
    return success();
  }),
  operation('GET Common/GetMemberLastChatMessages/:userID', ({ account }) => {
    const own = messages.filter(({ user_id }) => user_id === account.user.id);
    // A Map keeps the last value of a repeated key. As new messages are appended, the last one of
    // each store wins.
    const latest = new Map(own.map((message) => [storeIn(message), message]));
    return success([...latest.values()].sort((one, other) => other.date_created.localeCompare(one.date_created)));
  }),
  operation('GET Common/GetMemberChatConversation/:storeID/:userID/:page', ({ params, account }) => {
    // Pages count from 0 in the path and from 1 in `pageOf`.
    const written = talk(account.user.id, Number(params.storeID));
    // The first page has the latest messages, but within a page the oldest come first.
    return success([pageOf(written.toReversed(), Number(params.page) + 1, 50).reverse(), written.length]);
  }),
];
