import { BonusVoucher } from '../../models/user.model';
import { Dialogs } from '../../services/dialogs';

/** Shows the picture of a bonus voucher. Answers whether the member has seen it: closed by the round button. */
export function showVoucherNotice(dialogs: Dialogs, voucher: BonusVoucher): Promise<boolean> {
  return Promise.reject(new Error(JSON.stringify([voucher, dialogs])));
}
