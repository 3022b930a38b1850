/*
 * Keeps an inbox for each account in memory and fills it with sample notifications when it is
 * first asked for. Later calls get the same array, and notify adds to its front, so a list that
 * was handed out before also shows the new entry.
 */
import type { MemberNotification } from '../../src/app/models/notification.model.ts';
import type { Account } from './accounts.ts';
import { channels } from './channels.ts';
import { fromNow, people, pick } from './people.ts';

const inboxes = new Map<Account, MemberNotification[]>();
let lastId = 300_000;

const texts: ((channel: string, person: string) => [title: string, message: string])[] = [
  (channel) => [`${channel} is live now`, 'Come in and say hello in the chat.'],
  (channel, person) => [`${person} answered you`, `There is a new reply to your comment at ${channel}.`],
  (channel) => [`New from ${channel}`, 'A new video is waiting for you.'],
  (channel) => [
    'Only this weekend',
    `${channel} has reduced more than forty products. Free delivery from Rs. 2000 on.`,
  ],
  (_, person) => ['Your circle grows', `${person} follows the same channels as you.`],
  () => ['Quiz night', 'The next show starts on Friday at 8. Bring your friends!'],
];

/** The notifications of a member, newest first. Members without interests have just signed up, and have none. */
export function notificationsOf(account: Account): MemberNotification[] {
  const known = inboxes.get(account);
  if (known) return known;
  const count = account.user.memberInfo.catergoryPreferences?.length ? 45 : 0;
  // The age grows with the square of the position, which keeps the newest first: the first is 6
  // minutes old, the last (at = 44) 774.5 hours.
  const inbox = Array.from({ length: count }, (_, at) => {
    // The steps 5 and 7 vary the pairs when the texts repeat: notification 6 has the text of 0
    // again, but person 42 % 24 = 18.
    const [title, message] = pick(texts, at)(pick(channels, at * 5).record.name, pick(people, at * 7).name);
    return {
      id: ++lastId,
      title,
      message,
      date_created: fromNow(-0.1 - at * at * 0.4),
      // For some notifications, it is not known whether they were read.
      isRead: at === 12 ? undefined : at > 6 && at % 9 !== 0,
    };
  });
  // An empty inbox is stored as well, so interests that are chosen later don't fill it with
  // samples.
  inboxes.set(account, inbox);
  return inbox;
}

export function notify(account: Account, title: string, message: string): void {
  // Asking for the inbox first makes the samples before this entry, which therefore gets the
  // higher id.
  notificationsOf(account).unshift({
    id: ++lastId,
    title,
    message,
    date_created: new Date().toISOString(),
    isRead: false,
  });
}
