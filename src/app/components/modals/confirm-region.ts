import { Dialogs } from '../../services/dialogs';
import { confirm } from './confirmdialogs.component';

/** Asks before the member moves to another country. */
export function confirmRegion(dialogs: Dialogs): Promise<boolean> {
  return confirm(dialogs, {
    title: 'Alert',
    message: 'If you change your region your coupons will be vanished.',
    buttonText: { ok: 'Yes', cancel: 'Close' },
  });
}
