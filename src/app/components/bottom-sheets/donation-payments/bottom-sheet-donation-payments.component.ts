import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';

import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { Way } from '../../../common-components/payment/payment-profile';
import { PaymentComponent } from '../../../common-components/payment/payment.component';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { isTestPayment } from '../../../helpers/payments/is-test-payment';
import { RoomVoice } from '../../../models/live-socket-message.model';
import { PaymentService } from '../../../models/payments.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { injectOverlay } from '../../../services/overlays';
import { channelPayments } from '../../../services/payments/channel-payments';
import { Payable } from '../paying-sheets';
import { SheetFrameComponent } from '../sheet-frame.component';
import { DonationAmountComponent } from './donation-amount.component';
import { DonationChoice } from './donation-choice';

const wayBack: Partial<Record<string, string>> = {
  Video: 'Continue To Video',
  Post: 'Continue To Post',
  Image: 'Continue To Post',
  Event: 'Continue To Post',
  liveSession: 'Continue To Session',
};

/** The member chooses or types an amount for a channel, and pays it. */
@Component({
  selector: 'app-bottom-sheet-donation-payments',
  imports: [DonationAmountComponent, PaymentComponent, SheetFrameComponent, ThankYouComponent],
  templateUrl: './bottom-sheet-donation-payments.component.html',
})
export class BottomSheetDonationPaymentsComponent {
  readonly content = input.required<Payable>();
  /** The wording of the control that has led here. */
  readonly donate = input('');
  /** Hears of a donation to the session that the member is watching. */
  readonly room = input<RoomVoice>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly sheet = injectOverlay();

  protected readonly donateButton = computed(() => this.donate() || 'Donate');
  private readonly isLive = computed(() => this.content().contentType === 'liveSession');
  protected readonly wayBack = computed(() => wayBack[this.content().contentType]);

  private readonly channel = channelPayments(
    () => this.content().channelID,
    () => this.api.GetPayPalPaymentServices(),
    () => (this.isLive() ? [] : [PaymentService.cashOnDelivery, PaymentService.walletCash]),
  );
  protected readonly currency = this.channel.currency;

  protected readonly choice = new DonationChoice({
    content: this.content,
    isFree: () => this.content().contentType === 'Announcement',
    goOn: () => this.goOn(),
  });
  /** The first service is chosen as soon as it is known: nothing may keep the member from a live session for long. */
  private readonly takesFirst = signal(false);

  protected readonly flow = new PaymentFlow({
    ...this.channel,
    first: 'start',
    beforeMeans: 'start',
    ways: { [PaymentService.cashOnDelivery]: 'cash' },
    requestLabel: 'Submit',
    channelID: () => this.content().channelID,
    amount: () => this.choice.chosen().amount,
    sources: [],
    pay: (payer, means) => {
      const donation = { ...this.content(), ...this.choice.chosen(), currency: this.currency() };
      return this.choice.pay(payer, donation, means, isTestPayment());
    },
    history: (memberID) => this.api.GetMemberDonationHistory(memberID),
    listedUnder: 'Donations',
    paid: (way) => this.onPaid(way),
  });

  constructor() {
    effect(() => {
      const [first] = this.channel.services.rows();
      if (!first || !this.takesFirst() || this.flow.stage() !== 'services') return;
      untracked(() => {
        this.takesFirst.set(false);
        this.flow.selectPaymentService(first);
        this.flow.selectPaymentMethod();
      });
    });
  }

  private goOn(): void {
    this.takesFirst.set(this.isLive());
    this.flow.begin();
  }

  private onPaid(way: Way | undefined): void {
    if (way !== 'card') return;
    localStorage.setItem('is_card_verified', '0');
    const { contentType, postID } = this.content();
    if (contentType !== 'Channel' && !Number(postID)) this.tellRoom();
  }

  private tellRoom(): void {
    const { amount, notes } = this.choice.chosen();
    const donation = `${this.currency()} ${amount}${notes ? ` for ${notes}` : ''}.`;
    this.room()?.say('donate', {
      event: 'donate',
      description: `${this.authentication.accountName} has donated ${donation}`,
      current_user_description: ` You donated ${donation}`,
    });
  }
}
