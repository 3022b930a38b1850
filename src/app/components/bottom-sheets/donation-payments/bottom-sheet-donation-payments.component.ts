import { Component, computed, inject, input } from '@angular/core';

import { PaymentComponent } from '../../../common-components/payment/payment.component';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { isTestPayment } from '../../../helpers/payments/is-test-payment';
import { RoomVoice } from '../../../models/live-socket-message.model';
import { Payable } from '../../../models/payable.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { injectOverlay } from '../../../services/overlays';
import { SheetFrameComponent } from '../sheet-frame.component';
import { DonationAmountComponent } from './donation-amount.component';
import { donationPayment } from './donation-payment';

/** The text of the last button by type of content. All other types are posts. Announcements and channels have no button. */
const wayBack: Partial<Record<string, string>> = {
  Video: 'Continue To Video',
  liveSession: 'Continue To Session',
  Announcement: '',
  Channel: '',
};

/** The member chooses or types an amount for a channel, and pays it. */
@Component({
  selector: 'app-bottom-sheet-donation-payments',
  imports: [DonationAmountComponent, PaymentComponent, SheetFrameComponent, ThankYouComponent],
  templateUrl: './bottom-sheet-donation-payments.component.html',
})
export class BottomSheetDonationPaymentsComponent {
  readonly content = input.required<Payable>();
  /** The text of the button that has opened the sheet. */
  readonly donate = input('');
  /** The chat room of the live session that the member is watching. It is told of the donation. */
  readonly room = input<RoomVoice>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly sheet = injectOverlay();

  protected readonly donateButton = computed(() => this.donate() || 'Donate');
  private readonly isLive = computed(() => this.content().contentType === 'liveSession');
  protected readonly wayBack = computed(() => wayBack[this.content().contentType] ?? 'Continue To Post');

  protected readonly donation = donationPayment({
    content: this.content,
    isFree: () => this.content().contentType === 'Announcement',
    purpose: () => (this.isLive() ? 'liveDonation' : 'donation'),
    servicesIn: () => this.api.GetPayPalPaymentServices(),
    firstService: () => (this.isLive() ? 'taken' : undefined),
    beforeMeans: 'start',
    source: 'Mobile',
    isTest: isTestPayment,
    announce: (donation) => this.tellRoom(donation),
  });
  protected readonly flow = this.donation.flow;

  private tellRoom(donation: string): void {
    const { contentType, postID } = this.content();
    if (contentType === 'Channel' || Number(postID)) return;
    this.room()?.say('donate', {
      event: 'donate',
      description: `${this.authentication.accountName} has donated ${donation}`,
      current_user_description: ` You donated ${donation}`,
    });
  }
}
