import { Component, computed, effect, inject, untracked } from '@angular/core';
import { Observable } from 'rxjs';

import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { Way } from '../../../common-components/payment/payment-profile';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { Refusal } from '../../../helpers/accepted';
import { isTestSystem } from '../../../helpers/payments/is-test-payment';
import { Means, Payer } from '../../../helpers/payments/payment-bodies';
import { UNITED_STATES } from '../../../helpers/regions';
import { PaymentService, PaymentServiceModel } from '../../../models/payments.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { channelPayments } from '../../../services/payments/channel-payments';
import { DonationAmountComponent } from '../../bottom-sheets/donation-payments/donation-amount.component';
import { DonationChoice } from '../../bottom-sheets/donation-payments/donation-choice';
import { pageMessages } from '../page-messages';
import { PagePaymentComponent } from '../page-payment.component';
import { PaymentLink } from '../payment-link';
import { PaymentPageComponent } from '../payment-page.component';
import { WayBack } from '../way-back';

/** Members with an iPhone donate here. */
@Component({
  selector: 'app-mobilepay',
  imports: [DonationAmountComponent, PagePaymentComponent, PaymentPageComponent, ThankYouComponent],
  providers: [pageMessages],
  templateUrl: './mobilepay.component.html',
  styles: `
    p {
      margin: var(--space-4) 0;
      text-align: center;
    }
  `,
})
export class MobilepayComponent extends PaymentLink {
  protected readonly api = inject(ApiService);
  private readonly wayBack = new WayBack();

  protected readonly isLive = computed(() => this.contentType() === 'liveSession');
  protected readonly donateButton = computed(() => this.title());
  protected readonly canReturn = computed(() => this.wayBack.canLeadTo(this.contentType()));

  private readonly channel = channelPayments(
    () => this.content()?.channelID,
    ({ id }) => this.servicesIn(id),
    () => (this.isLive() ? [] : [PaymentService.cashOnDelivery, PaymentService.walletCash]),
  );
  protected readonly currency = this.channel.currency;

  /** What the donation is for, as the back end names it. */
  protected readonly cause = computed(() => {
    const content = this.content();
    return content && { ...content, contentType: this.kind() };
  });
  protected readonly choice = new DonationChoice({ content: this.cause, goOn: () => this.goOn() });

  protected readonly flow: PaymentFlow = new PaymentFlow({
    ...this.channel,
    first: 'start',
    beforeMeans: this.beforeMeans(),
    ways: {},
    requestLabel: 'Submit',
    cardLabel: this.cardLabel(),
    incomplete: {
      account: new Refusal('Sorry we cannot consider your donation without transaction reference number.'),
    },
    channelID: () => Number(this.channelID()),
    amount: () => this.choice.chosen().amount,
    sources: [],
    transferNumber: () => this.transferNumber(),
    pay: (payer, means) => this.pay({ ...payer, source: 'IOS' }, means),
    history: (memberID) => this.api.GetMemberDonationHistory(memberID),
    listedUnder: 'Donations',
    paid: (way) => this.onPaid(way),
  });

  constructor() {
    super();
    // A live session is paid in one way, mostly.
    effect(() => {
      const [first] = this.channel.services.rows();
      if (this.isLive() && first) untracked(() => this.flow.selectPaymentService(first));
    });
  }

  protected continuePost(): void {
    this.wayBack.continuePost(this.contentType(), this.postID());
  }

  protected title(): string {
    return this.contentType() === 'announcement' ? 'Support' : 'Donate';
  }

  protected kind(): string {
    return this.contentType() === 'announcement' ? 'Support' : this.contentType();
  }

  protected cardLabel(): string {
    return 'Pay using your debit card';
  }

  protected beforeMeans(): 'start' | 'services' {
    return 'services';
  }

  protected transferNumber(): string {
    return '';
  }

  protected servicesIn(countryID: number): Observable<Reply<PaymentServiceModel[]>> {
    return this.isLive() || this.contentType() === 'Announcement' || countryID === UNITED_STATES
      ? this.api.GetPayPalPaymentServices()
      : this.api.getMerchantPaymentServicesRegionwise(countryID, 'donate');
  }

  protected goOn(): void {
    this.flow.begin();
  }

  protected pay(payer: Payer, means: Means): Observable<Reply> {
    const donation = {
      ...this.paidContent(),
      ...this.choice.chosen(),
      contentType: this.kind(),
      currency: this.currency(),
    };
    return this.choice.pay(payer, donation, means, isTestSystem());
  }

  protected onPaid(way: Way | undefined): void {
    if (way === 'card') localStorage.setItem('is_card_verified', '0');
  }
}
