/*
 * Answers the app's requests for a member's notifications: one page of the list, marking one as
 * read, and the counts of unread notifications and cart lines. The list and the unread count read
 * the same stored notifications, so marking one as read lowers the next count.
 */
import type { NotificationRead, NotificationsCount } from '../../src/app/models/notification.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import { cartOf } from '../world/carts.ts';
import { notificationsOf } from '../world/notifications.ts';

/**
 * The page in the path is one lower than the page that pageOf expects, so 0 in the path asks for
 * page 1.
 */
export const notifications = [
  operation('GET Common/GetMemberNotifications/:memberID/:page', ({ account, params }) =>
    success([pageOf(notificationsOf(account), Number(params.page) + 1, 15)]),
  ),
  sentByMember('POST Common/AddNotificationRead', (body: NotificationRead, account) => {
    // The search covers just the account's own notifications, so another id gets the refusal
    // below.
    const notification = notificationsOf(account).find(({ id }) => id === body.notification_id);
    if (!notification) return refusal('This notification does not exist.');
    // Changes the stored object itself, which is what the count filters on.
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
