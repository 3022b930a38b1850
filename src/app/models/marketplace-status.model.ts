/** The states of orders, cart lines, payments and withdrawals. Two more numbers arrive without a name here: 21 and 34. */
export const eMarketplacestatus = {
  PendingApproval: 1,
  Approved: 2,
  Suspended: 3,
  Blocked: 4,
  Verified: 5,
  UnconfirmedPayment: 6,
  Private: 7,
  Public: 8,
  MemberOnly: 9,
  Rejected: 10,
  Unread: 11,
  Read: 12,
  Pending: 13,
  Resolved: 14,
  Booked: 15,
  Paid: 16,
  Delievered: 17,
  Received: 18,
  Cancelled: 19,
  Accepted: 20,
} as const;

export type eMarketplacestatus = (typeof eMarketplacestatus)[keyof typeof eMarketplacestatus];
