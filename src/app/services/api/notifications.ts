import { MemberNotification, NotificationRead, NotificationsCount } from '../../models/notification.model';
import { path, repeatable, RestClient } from '../rest-client';

export const notificationOperations = (client: RestClient) => ({
  /** Pages count from 0. The first element holds the page's rows. */
  GetMemberNotifications: (id: number, page: number) =>
    client.get<[MemberNotification[]] | null>(path`Common/GetMemberNotifications/${id}/${page}`),
  AddNotificationRead: (obj: NotificationRead) =>
    client.post<NotificationRead>(path`Common/AddNotificationRead`, obj, repeatable),
  GetNotificationsCount: (memberID: number) =>
    client.get<NotificationsCount>(path`Common/GetNotificationsCount/${memberID}`),
});
