import { NotificationsCount } from '../../models/notification.model';
import { path, RestClient } from '../rest-client';

export const notificationOperations = ({ authorised }: RestClient) => ({
  GetNotificationsCount: (memberID: number) =>
    authorised.get<NotificationsCount>(path`Common/GetNotificationsCount/${memberID}`),
});
