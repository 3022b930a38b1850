/*
 * Brings purchases, withdrawals and requests to join into one list, and passes a decision on to
 * the place it belongs. No list is stored: `waiting` builds ids with a prefix for each kind, and
 * `decide` builds them again to find the entry. Both must therefore change together.
 */
import { SubscriptionStatus } from '../../src/app/models/channel.model.ts';
import { findAccount } from './accounts.ts';
import { unsubscribe, waitingRequests } from './channels.ts';
import { decidePurchase, waitingPurchases } from './purchases.ts';
import { decideWithdrawal, waitingWithdrawals, walletOf } from './wallets.ts';

interface Decision {
  /** The `id` of an entry in `waiting`. */
  readonly id: string;
  readonly isApproved: boolean;
}

/** What waits for approval: payments at another service, withdrawals, and requests to join a channel. */
export function waiting(): { id: string; text: string }[] {
  return [
    ...waitingPurchases().map(({ id, account, record: { serviceName, currency, amount, contentType } }) => ({
      id: `payment-${id}`,
      text: `${account.user.userName} pays ${currency} ${amount} by ${serviceName} (${contentType})`,
    })),
    ...waitingWithdrawals().map(({ account: { user }, withdrawal: { amount } }) => ({
      id: `withdrawal-${user.id}`,
      text: `${user.userName} withdraws Rs. ${amount}`,
    })),
    ...waitingRequests().map((request) => ({
      id: requestID(request),
      text: `${memberNamed(request.memberID)?.user.userName ?? ''} asks to join ${request.channel.record.name}`,
    })),
  ];
}

export function decide({ id, isApproved }: Decision): void {
  const purchase = waitingPurchases().find((candidate) => id === `payment-${candidate.id}`);
  const account = findAccount(({ user }) => id === `withdrawal-${user.id}`);
  if (purchase) decidePurchase(purchase, isApproved);
  if (account) decideWithdrawal(account, isApproved);
  // The request is looked up afresh, so an id that no longer waits finds nothing.
  const request = waitingRequests().find((candidate) => id === requestID(candidate));
  const member = request && memberNamed(request.memberID);
  // Payments and withdrawals end here too, since their ids never match a request.
  if (!member) return;
  if (isApproved) request.channel.subscribers.set(request.memberID, SubscriptionStatus.subscribed);
  else unsubscribe(request.channel, member);
}

/**
 * Both ids are needed, because one member can ask to join several channels. Member 5001 and
 * channel 20002 give `request-20002-5001`.
 */
const requestID = ({ channel, memberID }: ReturnType<typeof waitingRequests>[number]) =>
  `request-${channel.record.id}-${memberID}`;

/**
 * `memberID` is the id inside `memberInfo`, not that of the account.
 */
const memberNamed = (memberID: number) => findAccount(({ user }) => user.memberInfo.id === memberID);

/** For scripts: what a member has in the e-wallet. */
export function fillWallet({ accountID, ...balance }: { accountID: number; cash?: number; coins?: number }): void {
  const account = findAccount(({ user }) => user.id === accountID);
  // Balances that are not given keep their value: `{ accountID, cash: 500 }` leaves the coins
  // alone.
  if (account) Object.assign(walletOf(account).balance, balance);
}
