import { ChatMessageModel } from '../../models/chat-message.model';
import { MemberNotification, NotificationRead, NotificationsCount } from '../../models/notification.model';
import { bare, neverTwice, path, RestClient } from '../rest-client';

export const notificationOperations = ({ authorised, plain }: RestClient) => ({
  /** Pages count from 0. The first element holds the page's rows. */
  GetMemberNotifications: (id: number, page: number) =>
    authorised.get<[MemberNotification[]]>(path`Common/GetMemberNotifications/${id}/${page}`),
  AddNotificationRead: (obj: NotificationRead) =>
    authorised.post<NotificationRead>(path`Common/AddNotificationRead`, obj),
  GetNotificationsCount: (memberID: number) =>
    authorised.get<NotificationsCount>(path`Common/GetNotificationsCount/${memberID}`),

  AddChatMessage: (obj: ChatMessageModel) => plain.post(path`Common/AddChatMessage`, obj, neverTwice),
  /** The latest message of each conversation. */
  GetMemberLastChatMessages: (userId: number) =>
    authorised.get<ChatMessageModel[]>(path`Common/GetMemberLastChatMessages/${userId}`, bare),
  /** The page's messages and the number of all. */
  GetMemberChatConversation: (store_id: number, member_user_id: number, pageNum: number) =>
    authorised.get<[ChatMessageModel[], number]>(
      path`Common/GetMemberChatConversation/${store_id}/${member_user_id}/${pageNum}`,
      bare,
    ),
});
