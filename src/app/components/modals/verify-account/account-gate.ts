import { Dialogs } from '../../../services/dialogs';
import { verifyAccount } from './verify-account-modal.component';

export function isAccountConfirmed(): boolean {
  return localStorage.getItem('is_account_confirmed') === '1';
}

/**
 * Stands before paying, buying and withdrawing: `if (await accountConfirmed(this.dialogs)) …`. Otherwise it lets the
 * member confirm the account, and answers false when that dialog has ended: the member taps again. To go on at once,
 * ask `isAccountConfirmed()` then.
 */
export async function accountConfirmed(dialogs: Dialogs): Promise<boolean> {
  if (isAccountConfirmed()) return true;
  await verifyAccount(dialogs);
  return false;
}
