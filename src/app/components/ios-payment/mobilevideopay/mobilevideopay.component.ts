import { Component, computed, inject, input } from '@angular/core';
import { firstValueFrom } from 'rxjs';

import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { Refusal } from '../../../helpers/accepted';
import { Payer, videoPayment, videoRequest } from '../../../helpers/payments/payment-bodies';
import { eMarketplacestatus as Status } from '../../../models/marketplace-status.model';
import { ApiService } from '../../../services/api.service';
import { channelPayments } from '../../../services/payments/channel-payments';
import { videoPrice } from '../../../services/payments/video-price';
import { pageMessages } from '../page-messages';
import { PagePaymentComponent } from '../page-payment.component';
import { PaymentLink, text } from '../payment-link';
import { PaymentPageComponent } from '../payment-page.component';
import { WayBack } from '../way-back';

/** Paid, or about to be. */
const paid: readonly number[] = [Status.Approved, Status.Verified, Status.UnconfirmedPayment];

/** Members with an iPhone buy a video here. */
@Component({
  selector: 'app-mobilevideopay',
  imports: [PagePaymentComponent, PaymentPageComponent, ThankYouComponent],
  providers: [pageMessages],
  template: `
    <app-payment-page heading="Buy Video" [signIn]="signIn" [flow]="flow">
      @if (flow.stage() === 'paid') {
        <app-thank-you heading="Thank you !" [wayOn]="wayOn()" [flow]="flow" (goOn)="continuePost()">
          @let isRequested = flow.way() === 'request';
          <p>
            {{ isRequested ? "You've requested" : "You've bought" }} this video for {{ currency() }}
            {{ price.amount() }}
          </p>
          @if (!isRequested) {
            <p class="quiet">Video has been added to your purchased videos library.</p>
          }
        </app-thank-you>
      } @else {
        @if (flow.stage() === 'services') {
          <p>
            Pay <strong>{{ currency() }} {{ price.amount() }}</strong> to buy this video
          </p>
        }
        <app-page-payment canReturn [flow]="flow" (returned)="continuePost()" />
      }
    </app-payment-page>
  `,
  styles: 'p { margin: 0 0 var(--space-4); }',
})
export class MobilevideopayComponent extends PaymentLink {
  /** The price, which the back end compares with its own. */
  readonly payableAmount = input('', { transform: text });

  private readonly api = inject(ApiService);
  private readonly wayBack = new WayBack();

  protected readonly wayOn = computed(() => (this.contentType() === 'Post' ? 'Continue To Post' : 'Continue To Video'));
  private readonly channel = channelPayments(
    () => this.content()?.channelID,
    () => 'contentOnPage',
  );
  protected readonly currency = this.channel.currency;
  protected readonly price = videoPrice(this.payableAmount, this.contentID);

  protected readonly flow: PaymentFlow = new PaymentFlow({
    ...this.channel,
    ...this.price,
    first: 'services',
    cardLabel: 'Pay using your debit card',
    incomplete: {
      account: new Refusal('Sorry we cannot consider your payment without transaction reference number.'),
    },
    channelID: () => Number(this.channelID()),
    check: () => this.check(),
    pay: (payer, means) => {
      const page: Payer = { ...payer, source: 'IOS' };
      const video = { ...this.paidContent(), payable: this.price.amount() };
      return 'account' in means
        ? this.api.SaveDonationInfo(videoRequest(page, video, means.account))
        : this.api.MakePayment(videoPayment(page, video, means));
    },
    history: (memberID) => this.api.GetPurchasedVideosDetail(memberID),
    listedUnder: 'My Orders',
  });

  protected continuePost(): void {
    this.wayBack.continuePost('Video', this.postID());
  }

  /** The app may have opened this page more than once, and another one has paid. Without an answer nobody knows. */
  private async check(): Promise<void> {
    const state = this.api.GetVideosByIdentifierID(this.contentID(), this.authentication.memberID);
    const { status, data } = await firstValueFrom(state);
    if (status === 'success' && data.isPurchased && paid.includes(data.paymentStatusID)) {
      throw new Refusal('You have bought this video already.');
    }
  }
}
