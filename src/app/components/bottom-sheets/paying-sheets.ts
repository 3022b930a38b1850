import { inject, Service } from '@angular/core';

import { RoomVoice } from '../../models/live-socket-message.model';
import { Payable } from '../../models/payable.model';
import { AuthenticationService } from '../../services/authentication.service';
import { Dialogs } from '../../services/dialogs';
import { PaymentLock } from '../../services/payments/payment-lock';
import { PaymentPages } from '../../services/payments/payment-pages';
import { Path, path } from '../../services/rest-client';
import { Sheets } from '../../services/sheets';
import { accountConfirmed } from '../modals/verify-account/account-gate';
import { BottomSheetDonationPaymentsComponent } from './donation-payments/bottom-sheet-donation-payments.component';
import { ProceedToPaymentComponent } from './proceed-to-payment/proceed-to-payment.component';
import { BottomSheetTicketPaymentsComponent } from './ticket-payments/bottom-sheet-ticket-payments.component';
import { BottomSheetVideoPaymentsComponent } from './video-payments/bottom-sheet-video-payments.component';

/** Only members with a confirmed account can donate to these. */
const needsConfirmedAccount = ['Announcement', 'Channel', 'liveSession'];

/** The sheets in which members pay for what a post or a live session asks. On iOS they lead to the payment pages. */
@Service()
export class PayingSheets {
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly pages = inject(PaymentPages);
  private readonly sheets = inject(Sheets);
  private readonly lock = inject(PaymentLock);

  /**
   * The terms, and then the donation. `donate` is the wording of the control that was tapped: "Support" for an
   * announcement. A live session hears of the donation in its room.
   */
  async donate(content: Payable, { donate = '', room }: { donate?: string; room?: RoomVoice } = {}): Promise<void> {
    if (needsConfirmedAccount.includes(content.contentType) && !(await accountConfirmed(this.dialogs))) return;
    const hasAgreed: true | undefined = await this.sheets.open(
      ProceedToPaymentComponent,
      {},
      { label: 'Terms & Conditions', static: true },
    );
    if (!hasAgreed) return;
    if (this.pages.areNeeded) return this.pages.open(this.pageOf('mobilepay', content));
    await this.sheets.open(
      BottomSheetDonationPaymentsComponent,
      { content, donate, ...(room && { room }) },
      { label: donate || 'Donate', static: true },
    );
  }

  async buyTickets(content: Required<Payable>): Promise<void> {
    if (this.pages.areNeeded) return this.pages.open(this.pageOf('mobileticketpay', content));
    await this.sheets.open(BottomSheetTicketPaymentsComponent, { content }, { label: 'Buy Tickets', static: true });
  }

  /** After a payment, `GlobalConstants.reloadVideo` is set: the screen of the video then asks again what may be seen. */
  async buyVideo(content: Required<Payable>, price: number): Promise<void> {
    if (this.pages.areNeeded) return this.pages.open(this.pageOf('mobilevideopay', content, `/${price}`));
    await this.sheets.open(BottomSheetVideoPaymentsComponent, { content, price }, { label: 'Buy Video', static: true });
    // If the member closes the sheet while a payment is on its way, waits for its end. Otherwise the screen would offer the video
    // again.
    await this.lock.end();
  }

  /** The address of a payment page. Content that belongs to no post has the post id 0 there. */
  private pageOf(page: string, { contentID, channelID, contentType, postID = 0 }: Payable, rest = ''): Path {
    const address = path`${page}/${contentID}/${channelID}/${contentType}/${postID}/${this.authentication.memberID}`;
    return () => address() + rest;
  }
}
