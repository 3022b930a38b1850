/** The counts in the app bar. */
export interface NotificationsCount {
  /** Unread notifications. */
  notifications_count: number;
  cart_items_count: number;
}
