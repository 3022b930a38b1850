import { Component, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { IonButton, IonIcon, IonInput } from '@ionic/angular';

import { Way } from '../../../common-components/payment/payment-profile';
import { PaymentRoad } from '../../../common-components/payment/payment-road';
import { PaymentComponent } from '../../../common-components/payment/payment.component';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { PlaceholderRowsComponent } from '../../../common-components/placeholder-rows.component';
import { unlessRefused } from '../../../helpers/accepted';
import { channelPayments } from '../../../helpers/channel-payments';
import { isTestPayment } from '../../../helpers/is-test-payment';
import { loadedList } from '../../../helpers/loaded-list';
import { Donation, donationByCard, donationByRequest } from '../../../helpers/payment-bodies';
import { transactionReference } from '../../../helpers/transaction-reference';
import { TwoDigitDecimaNumberDirective } from '../../../helpers/two-digit-decima-number.directive';
import { RoomVoice } from '../../../models/live-socket-message.model';
import { Denomination, PaymentService } from '../../../models/payments.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { injectSheet } from '../../../services/overlays';
import { Payable } from '../paying-sheets';
import { SheetFrameComponent } from '../sheet-frame.component';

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
  imports: [
    IonButton,
    IonIcon,
    IonInput,
    PaymentComponent,
    PlaceholderRowsComponent,
    SheetFrameComponent,
    ThankYouComponent,
    TwoDigitDecimaNumberDirective,
  ],
  templateUrl: './bottom-sheet-donation-payments.component.html',
  styleUrl: './bottom-sheet-donation-payments.component.scss',
})
export class BottomSheetDonationPaymentsComponent {
  readonly content = input.required<Payable>();
  /** The wording of the control that has led here. */
  readonly donate = input('');
  /** Hears of a donation to the session that the member is watching. */
  readonly room = input<RoomVoice>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  protected readonly sheet = injectSheet();

  protected readonly donateButton = computed(() => this.donate() || 'Donate');
  protected readonly isAnnouncement = computed(() => this.content().contentType === 'Announcement');
  private readonly isLive = computed(() => this.content().contentType === 'liveSession');
  protected readonly wayBack = computed(() => wayBack[this.content().contentType]);

  protected readonly denoms = loadedList(this.content, ({ contentID, contentType }) =>
    this.api.GetDenomsByContentID(contentID, contentType),
  );
  private readonly channel = channelPayments(
    () => this.content().channelID,
    () => this.api.GetPayPalPaymentServices(),
    () => (this.isLive() ? [] : [PaymentService.cashOnDelivery, PaymentService.walletCash]),
  );
  protected readonly currency = this.channel.currency;

  protected readonly customAmount = signal('');
  protected readonly customDescription = signal('');
  protected readonly errorMessage = signal('');
  protected readonly chosen = signal<Pick<Donation, 'amount' | 'notes' | 'denomID'>>({ amount: 0 });
  private reference = '';
  /** The first service is chosen as soon as it is known: nothing may keep the member from a live session for long. */
  private readonly takesFirst = signal(false);

  protected readonly road = new PaymentRoad({
    ...this.channel,
    first: 'start',
    ways: { [PaymentService.cashOnDelivery]: 'cash' },
    requestLabel: 'Submit',
    channelID: () => this.content().channelID,
    amount: () => this.chosen().amount,
    reference: () => this.reference,
    pay: (payer, means) => {
      const donation = { ...this.content(), ...this.chosen(), currency: this.currency() };
      if ('card' in means) return this.api.PayDonation(donationByCard(payer, donation, means.card, isTestPayment()));
      return this.api
        .SaveDonationInfo(donationByRequest(payer, donation, 'account' in means ? means.account : ''))
        .pipe(unlessRefused('warning', 'An error occured. Please try again.'));
    },
    history: (memberID) => this.api.GetMemberDonationHistory(memberID),
    listedUnder: 'Donations',
    paid: (way) => this.onPaid(way),
  });

  constructor() {
    effect(() => {
      const [first] = this.channel.services.rows();
      if (!first || !this.takesFirst() || this.road.stage() !== 'services') return;
      untracked(() => {
        this.takesFirst.set(false);
        this.road.selectPaymentService(first);
        this.road.selectPaymentMethod();
      });
    });
  }

  protected labelOf({ denomDescription }: Denomination, at: number): string {
    return denomDescription || `${['First', 'Second'][at] ?? 'Third'} option you choose`;
  }

  protected selectDenom({ id, denomAmount, denomDescription }: Denomination): void {
    this.customAmount.set('');
    this.goOn({ amount: denomAmount, notes: denomDescription, denomID: String(id) });
  }

  protected selectCustomDenom(): void {
    const amount = this.customAmount();
    if (!amount || amount === '0') {
      this.errorMessage.set(this.isAnnouncement() ? 'Please enter an amount' : 'Please select or enter an amount');
    } else if (!(Number(amount) > 0)) {
      this.errorMessage.set('Please enter correct amount.');
    } else {
      this.goOn({ amount, notes: this.customDescription() });
    }
  }

  private goOn(chosen: ReturnType<typeof this.chosen>): void {
    this.errorMessage.set('');
    this.chosen.set(chosen);
    this.reference = transactionReference();
    this.takesFirst.set(this.isLive());
    this.road.stage.set('services');
  }

  private onPaid(way: Way | undefined): void {
    if (way !== 'card') return;
    localStorage.setItem('is_card_verified', '0');
    const { contentType, postID } = this.content();
    if (contentType !== 'Channel' && !Number(postID)) this.tellRoom();
  }

  private tellRoom(): void {
    const { amount, notes } = this.chosen();
    const donation = `${this.currency()} ${amount}${notes ? ` for ${notes}` : ''}.`;
    this.room()?.say('donate', {
      event: 'donate',
      description: `${this.authentication.accountName} has donated ${donation}`,
      current_user_description: ` You donated ${donation}`,
    });
  }
}
