import { DestroyRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { catchError, EMPTY, filter, Observable, skip, skipWhile, take, timer } from 'rxjs';

import { openOverlays } from '../../helpers/pages/open-overlays';
import { BonusVoucher } from '../../models/user.model';
import { deviceIdentifier } from '../../native/device-identifier';
import { Phone } from '../../native/phone';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { showVoucherNotice } from '../modals/voucher-bonus-notification-modal.component';

/** Seconds from the first posts until a bonus voucher is announced, also over the screen that the member has gone on to. */
const TIME_TO_ARRIVE = 5;

/** The kind of voucher that is announced. */
const BONUS = 1;

/** What the home screen tells the back end of the member's device, and the member of a new voucher. */
export function homeNotices() {
  const api = inject(ApiService);
  const authentication = inject(AuthenticationService);
  const destroyRef = inject(DestroyRef);
  const dialogs = inject(Dialogs);
  const phone = inject(Phone);

  /** Sends a request whose answer nobody needs. */
  const send = (request: Observable<unknown>) => void request.pipe(catchError(() => EMPTY)).subscribe();

  const announce = async (voucher: BonusVoucher) => {
    if (!(await showVoucherNotice(dialogs, voucher))) return;
    api
      .AcknowledgedVoucher({ ...voucher, member_id: authentication.memberID })
      .pipe(
        catchError(() => EMPTY),
        filter(({ status, data }) => status === 'success' && !!data),
      )
      .subscribe(() =>
        authentication.changeMember(({ memberInfo }) => {
          if (memberInfo) memberInfo.bonusVouchers = memberInfo.bonusVouchers?.filter(({ id }) => id !== voucher.id);
        }),
      );
  };

  return {
    async updateDeviceInfo(): Promise<void> {
      const { currentUserValue: member, accountID } = authentication;
      if (!member || member.device_id) return;
      send(api.UpdateUserDeviceID(accountID, (await deviceIdentifier(phone)) || 'no_device'));
    },

    updateIsAppInstalled(): void {
      const { currentUserValue: member, accountID } = authentication;
      if (member && !member.isAppInstalled) send(api.IsAppInstalled({ id: accountID }));
    },

    /** Looks each second whether the posts have come: a covered page runs no effects, and the member may have gone on. */
    announceVoucher(isLoading: () => boolean): void {
      timer(0, 1000)
        .pipe(
          skipWhile(isLoading),
          skip(TIME_TO_ARRIVE),
          // The member may still pay or write in a sheet or dialog, which it must not cover.
          filter(() => !openOverlays().length),
          take(1),
          takeUntilDestroyed(destroyRef),
        )
        .subscribe(() => {
          const vouchers = authentication.currentUserValue?.memberInfo?.bonusVouchers ?? [];
          const voucher = vouchers.find(({ voucher_type_id }) => voucher_type_id === BONUS);
          if (voucher) void announce(voucher);
        });
    },
  };
}
