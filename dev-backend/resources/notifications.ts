import type { NotificationsCount } from '../../src/app/models/notification.model.ts';
import { operation, success } from '../operation.ts';

const counts: NotificationsCount = { notifications_count: 3, cart_items_count: 12 };

export const notifications = [operation('GET Common/GetNotificationsCount/:memberID', () => success(counts))];
