import type { ChatMessageModel } from '../../src/app/models/chat-message.model.ts';
import type { NotificationRead, NotificationsCount } from '../../src/app/models/notification.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { cartOf } from '../world/carts.ts';
import { type Channel, channelOf } from '../world/channels.ts';
import { notificationsOf } from '../world/notifications.ts';
import { fromNow, fullName } from '../world/people.ts';
import { settledMember } from '../world/ready-made.ts';

const notices = [
  operation('GET Common/GetMemberNotifications/:memberID/:page', ({ account, params }) =>
    success([pageOf(notificationsOf(account), Number(params.page) + 1, 15)]),
  ),
  sentByMember('POST Common/AddNotificationRead', (body: NotificationRead, account) => {
    const notification = notificationsOf(account).find(({ id }) => id === body.notification_id);
    if (!notification) return refusal('This notification does not exist.');
    notification.isRead = true;
    return success(body);
  }),
  operation('GET Common/GetNotificationsCount/:memberID', ({ account }) =>
    success({
      notifications_count: notificationsOf(account).filter(({ isRead }) => !isRead).length,
      cart_items_count: cartOf(account).lines.length,
    } satisfies NotificationsCount),
  ),
];

/** Oldest first. */
const messages: ChatMessageModel[] = [];

const isBetween = ({ user_id, sender_user_id, recipient_user_id }: ChatMessageModel, userID: string, storeID: number) =>
  user_id === Number(userID) && (sender_user_id === storeID || recipient_user_id === storeID);
const storeIn = ({ sender_type, sender_user_id, recipient_user_id }: ChatMessageModel) =>
  sender_type === 'store' ? sender_user_id : recipient_user_id;

function write({ user }: Account, { record }: Channel, text: string, isAnswer: boolean, hours: number): void {
  const member = { name: fullName(user), image: user.memberInfo.profileImage, id: user.id };
  const store = { name: record.name, image: record.logo, id: record.id };
  const [sender, recipient] = isAnswer ? [store, member] : [member, store];
  messages.push({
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
  });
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
    write(settledMember, channelOf(store), text, line % 2 === 1, -50 + at * 15 + line * 0.2);
  }
}

const chat = [
  sentByMember('POST Common/AddChatMessage', (message: ChatMessageModel, { user }) => {
    if (message.sender_user_id !== user.id) return refusal('This belongs to another member.');
    if (!messages.some(({ identifier }) => identifier === message.identifier)) messages.push(message);
    return success();
  }),
  operation('GET Common/GetMemberLastChatMessages/:userID', ({ params }) => {
    const own = messages.filter(({ user_id }) => user_id === Number(params.userID));
    return success([...new Map(own.map((message) => [storeIn(message), message])).values()].reverse());
  }),
  operation('GET Common/GetMemberChatConversation/:storeID/:userID/:page', ({ params }) => {
    const talk = messages.filter((message) => isBetween(message, params.userID, Number(params.storeID)));
    // The latest page is the first, but each page reads from top to bottom.
    return success([pageOf(talk.toReversed(), Number(params.page) + 1, 50).reverse(), talk.length]);
  }),
];

export const notifications = [...notices, ...chat];
