import { NotificationsCount } from '../../models/notifications.model';
import { path, RestClient } from '../rest-client';

export const notificationOperations = ({ authorised }: RestClient) => ({
  GetNotificationsCount: (memberID: number) =>
    authorised.get<NotificationsCount>(path`Common/GetNotificationsCount/${memberID}`),
});
