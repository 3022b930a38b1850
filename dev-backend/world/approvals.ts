import { findAccount } from './accounts.ts';
import { decidePurchase, waitingPurchases } from './purchases.ts';
import { decideWithdrawal, waitingWithdrawals, walletOf } from './wallets.ts';

interface Decision {
  /** As `waiting` names it. */
  readonly id: string;
  readonly isApproved: boolean;
}

/** Payments that their members approve at another service, and withdrawals. */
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
  ];
}

export function decide({ id, isApproved }: Decision): void {
  const purchase = waitingPurchases().find((candidate) => id === `payment-${candidate.id}`);
  const account = findAccount(({ user }) => id === `withdrawal-${user.id}`);
  if (purchase) decidePurchase(purchase, isApproved);
  if (account) decideWithdrawal(account, isApproved);
}

/** For scripts: what a member has in the e-wallet. */
export function fillWallet({ accountID, ...balance }: { accountID: number; cash?: number; coins?: number }): void {
  const account = findAccount(({ user }) => user.id === accountID);
  if (account) Object.assign(walletOf(account).balance, balance);
}
