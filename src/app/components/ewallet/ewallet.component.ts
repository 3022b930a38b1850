/*
 * Brings together five lists about the member's money: wallet, coin rates, country, vouchers and
 * withdrawals. Each is loaded for the member or the region, and together() joins them into one
 * state for the page. Computed values pick single rows from the lists or filter them, so they
 * follow each reload. redeem() decides from these values and the state of the account whether the
 * withdrawal sheet opens or a warning appears.
 */
import { Component, computed, inject } from '@angular/core';
import { IonButton, IonContent } from '@ionic/angular';

import { FigureComponent } from '../../common-components/figure.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PlaceholderRowsComponent } from '../../common-components/placeholder-rows.component';
import { noneIfRefused, unlessRefused } from '../../helpers/accepted';
import { onVisit } from '../../helpers/pages/on-visit';
import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { loadedList, oneRow } from '../../services/lists/loaded-list';
import { together } from '../../services/lists/together';
import { memberRegion } from '../../services/member-region';
import { NotificationService } from '../../services/notification.service';
import { afterPayments } from '../../services/payments/after-payments';
import { ON_ITS_WAY, PaymentLock } from '../../services/payments/payment-lock';
import { Sheets } from '../../services/sheets';
import { contactUs } from '../modals/contact-us-modal.component';
import { accountConfirmed } from '../modals/verify-account/account-gate';
import { isAccountConfirmed } from '../modals/verify-account/is-account-confirmed';
import { BottomSheetRedeemPaymentsComponent } from './redeem-payments/bottom-sheet-redeem-payments.component';
import { valueOfCoins } from './value-of-coins';
import { VouchersListComponent } from './vouchers-list/vouchers-list.component';
import { WithdrawalComponent } from './withdrawal.component';

/** The member's coins, cash and vouchers. */
@Component({
  selector: 'app-ewallet',
  imports: [FigureComponent, IonButton, IonContent, ListStateComponent, PlaceholderRowsComponent, WithdrawalComponent],
  templateUrl: './ewallet.component.html',
  styleUrl: './ewallet.component.scss',
})
export class EwalletComponent {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly lock = inject(PaymentLock);
  private readonly notifications = inject(NotificationService);
  private readonly sheets = inject(Sheets);

  /**
   * This function and regionID key the lists below. They have to stand above them, because fields
   * are initialised in order and the lists take them at once.
   */
  private readonly memberID = () => this.authentication.memberID;
  private readonly regionID = memberRegion();

  /** Cash is gone once a withdrawal has been sent, which may be decided while the member is elsewhere. */
  private readonly wallets = loadedList(
    this.memberID,
    (id) => this.api.getMemberEwalletCoins(id).pipe(unlessRefused(), oneRow()),
    onVisit,
    afterPayments,
  );
  /**
   * The rates are asked for without the ID, which serves only as the key. The rate of the region
   * is picked later, in coinsEquivalentCash.
   */
  protected readonly rates = loadedList(
    this.memberID,
    () => this.api.GetRedeemCoinRate().pipe(noneIfRefused('warning')),
    onVisit,
  );
  protected readonly countries = loadedList(
    this.regionID,
    (id) => this.authentication.getCountryByRegionID(id).pipe(unlessRefused()),
    onVisit,
  );
  /**
   * The region is the key, while the member's ID is read when the request is made.
   */
  protected readonly allVouchers = loadedList(
    this.regionID,
    (id) => this.api.getMemberBonusVouchers(this.memberID(), id).pipe(noneIfRefused('warning')),
    onVisit,
  );
  private readonly withdrawals = loadedList(
    this.memberID,
    (id) => this.api.GetRedeemStatus(id).pipe(oneRow()),
    onVisit,
    afterPayments,
  );

  protected readonly page = together(this.wallets, this.rates, this.countries, this.allVouchers, this.withdrawals);
  /**
   * Undefined while there is no wallet row, so coinsEquivalentCash reads it with ?. and shows '0'
   * until then.
   */
  protected readonly eWallet = computed(() => this.wallets.rows()[0]);
  protected readonly currency = computed(() => this.countries.rows()[0]?.currency ?? '');
  /**
   * Has two decimals once coins and rate are known: 100 coins at a rate of 0.25 give '25.00'. A
   * region that is not known yet counts as 0.
   */
  protected readonly coinsEquivalentCash = computed(() =>
    valueOfCoins(this.eWallet()?.coins, this.rates.rows(), this.regionID() ?? 0),
  );
  /**
   * A strict comparison: a voucher that has no value for on_hold is in neither of the two lists.
   */
  protected readonly vouchers = computed(() => this.allVouchers.rows().filter(({ on_hold }) => on_hold === false));
  protected readonly on_hold_vouchers = computed(() => this.allVouchers.rows().filter(({ on_hold }) => on_hold));
  protected readonly redeemReq = computed(() => this.withdrawals.rows()[0]);

  protected async redeem(cash: number): Promise<void> {
    // accountConfirmed also gives false to a member who confirms during the call, so the state is
    // asked for a second time.
    if (!(await accountConfirmed(this.dialogs))) {
      // Who has just confirmed it goes on at once.
      if (isAccountConfirmed()) await this.openPaymetSheet(cash);
    } else if (cash < 50) {
      // The limit itself is allowed: 49.99 is refused, 50 goes on to the next check.
      this.notifications.showWarning('For using cash withdrawal feature you need to have atleast amount 50.');
    } else if (this.redeemReq()?.status_id === eMarketplacestatus.Pending) {
      this.notifications.showWarning(
        'Your withdrawal request has been sent successfully and will be processed after 72 hours.',
      );
    } else {
      await this.openPaymetSheet(cash);
    }
  }

  protected openVouchersList(hold: boolean): void {
    const vouchers = hold ? this.on_hold_vouchers() : this.vouchers();
    void this.sheets.open(VouchersListComponent, { vouchers }, { label: 'Coupons' });
  }

  protected openContactBox(): void {
    void contactUs(this.dialogs);
  }

  /**
   * Both ways through redeem() end here, so the lock is checked right before the sheet opens,
   * whichever way was taken.
   */
  private async openPaymetSheet(cash: number): Promise<void> {
    if (this.lock.isTaken) {
      this.notifications.showWarning(ON_ITS_WAY);
      return;
    }
    await this.sheets.open(BottomSheetRedeemPaymentsComponent, { cash }, { label: 'Withdraw Cash', static: true });
  }
}
