/*
 * Ties the shortcuts of the bar to the rest of the app: side menu, code scanner, notifications and
 * cart. The counts flow one way: when homeLike turns true or getNewNotifications emits, a request
 * starts, and its data lands in the dashboardModel signal. A newer trigger drops a request that is
 * still under way. Scanned text leads either to a link or to a voucher.
 */
import { Component, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { catchError, EMPTY, filter, map, merge, Observable, switchMap } from 'rxjs';

import { PageTitleComponent } from '../../common-components/frame/page-title.component';
import { IconDirective } from '../../helpers/icon.directive';
import { readScannedText } from '../../helpers/links/read-link';
import { NotificationsCount } from '../../models/notification.model';
import { Phone } from '../../native/phone';
import { ApiService } from '../../services/api.service';
import { onAppReturn } from '../../services/app-returns';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { Links } from '../../services/links';
import { PageFunctions } from '../../services/page-functions';
import { SharedService } from '../../services/shared.service';
import { redeemVoucher } from '../modals/qr-code/qr-code.component';

/** The member's app bar: menu, logo and shortcuts over the main screens, a step back and the title over all others. */
@Component({
  selector: 'app-appbar',
  imports: [IconDirective, PageTitleComponent],
  templateUrl: './appbar.component.html',
  styleUrl: './appbar.component.scss',
})
export class AppbarComponent {
  /**
   * Only a change to true asks for new counts. Going from one screen with true to another with
   * true asks for nothing by itself.
   */
  readonly homeLike = input.required<boolean>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly links = inject(Links);
  private readonly page = inject(PageFunctions);
  private readonly phone = inject(Phone);
  private readonly router = inject(Router);

  private readonly shared = inject(SharedService);
  /** Counted anew each time that the bar shows it: other devices of the member read messages and pay for the cart, too. */
  protected readonly dashboardModel = toSignal(
    merge(toObservable(this.homeLike).pipe(filter(Boolean)), this.shared.getNewNotifications).pipe(
      switchMap(() => this.GetNotificationsCount()),
    ),
  );

  constructor() {
    // Members with an iPhone pay for their cart outside the app.
    onAppReturn(() => this.shared.getNotifications());
  }

  protected toggleSidebar(): void {
    this.page.openSideMenu();
  }

  /**
   * A scan that fails counts as empty text: the rejection becomes undefined and then '', so it
   * doesn't escape from the click handler.
   */
  protected async scanQR(): Promise<void> {
    const scannedData = await this.phone
      .scanCode({
        prompt: 'Place a barcode inside the scan area',
        formats: ['EAN_13', 'EAN_8', 'QR_CODE', 'PDF_417'],
      })
      .catch(() => undefined);
    const scanned = readScannedText(scannedData ?? '');
    if (!scanned) return;
    // The key target tells a link from a voucher.
    if ('target' in scanned) this.links.open(scanned.target);
    else await redeemVoucher(this.dialogs, scanned.voucher);
  }

  protected gotoNotifications(): void {
    void this.router.navigate(['/notifications']);
  }

  protected gotoMemberCart(): void {
    if (this.phone.platform === 'ios') {
      // A live_session_id of 0 is also what cartLine writes when there is no live session.
      const queryParams = { member_id: this.authentication.memberID, live_session_id: 0 };
      void this.router.navigate(['/member-cart-ios'], { queryParams });
    } else {
      void this.router.navigate(['/member-cart'], { queryParams: { mycart: 1 } });
    }
  }

  /** Without an answer the counts stay as they are. */
  private GetNotificationsCount(): Observable<NotificationsCount> {
    // EMPTY completes without a value, so the signal keeps what it had, which is undefined before
    // the first answer. Errors must be caught in here, inside switchMap: one that reached the
    // outer stream would end it, and later triggers would count nothing.
    if (!this.authentication.memberID) return EMPTY;
    return this.api.GetNotificationsCount(this.authentication.memberID).pipe(
      filter(({ status }) => status === 'success'),
      map(({ data }) => data),
      catchError(() => EMPTY),
    );
  }
}
