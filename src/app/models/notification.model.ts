export interface MemberNotification {
  id: number;
  title: string;
  message: string;
  date_created: string;
  /** Missing if it is not known. */
  isRead?: boolean | undefined;
}

/** Marks a notification as read. */
export interface NotificationRead {
  notification_id: number;
  /** The account id. */
  user_id: number;
}

/** The figures in the app bar. */
export interface NotificationsCount {
  /** Unread notifications. */
  notifications_count: number;
  cart_items_count: number;
}
