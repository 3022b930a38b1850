import { Dialogs } from '../../../services/dialogs';
import { isAccountConfirmed } from './is-account-confirmed';
import { verifyAccount } from './verify-account-modal.component';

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
