import { Component, inject, input } from '@angular/core';

import { GlobalConstants } from '../../../../environments/environment';
import { PaymentFlow } from '../../../common-components/payment/payment-flow';
import { PaymentComponent } from '../../../common-components/payment/payment.component';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { videoPayment, videoRequest } from '../../../helpers/payments/payment-bodies';
import { ApiService } from '../../../services/api.service';
import { injectOverlay } from '../../../services/overlays';
import { channelPayments } from '../../../services/payments/channel-payments';
import { videoPrice } from '../../../services/payments/video-price';
import { Payable } from '../../../models/payable.model';
import { SheetFrameComponent } from '../sheet-frame.component';

/** Pay per view. */
@Component({
  selector: 'app-bottom-sheets-payment',
  imports: [PaymentComponent, SheetFrameComponent, ThankYouComponent],
  template: `
    <app-sheet-frame
      closable
      heading="Buy Video"
      icon="play-circle"
      [canGoBack]="flow.canGoBack()"
      (back)="flow.goBack()"
    >
      @if (flow.stage() === 'paid') {
        <app-thank-you heading="Thank you !" wayOn="Continue To Video" [flow]="flow" (goOn)="sheet.close()">
          @let isRequested = flow.way() === 'request';
          <p>
            {{ isRequested ? "You've requested" : "You've bought" }} this video for {{ currency() }}
            {{ latest.amount() }}
          </p>
          @if (!isRequested) {
            <p class="quiet">Video has been added to your purchased videos library.</p>
          }
        </app-thank-you>
      } @else {
        @if (flow.stage() === 'services') {
          <p>
            Pay <strong>{{ currency() }} {{ latest.amount() }}</strong> to buy this video
          </p>
        }
        <app-payment [flow]="flow" />
      }
    </app-sheet-frame>
  `,
  styles: `
    p {
      margin: 0 0 var(--space-4);
    }
  `,
})
export class BottomSheetVideoPaymentsComponent {
  readonly content = input.required<Required<Payable>>();
  readonly price = input.required<number>();

  private readonly api = inject(ApiService);
  protected readonly sheet = injectOverlay();

  private readonly channel = channelPayments(
    () => this.content().channelID,
    () => 'content',
  );
  protected readonly currency = this.channel.currency;
  protected readonly latest = videoPrice(this.price, () => String(this.content().contentID));

  protected readonly flow: PaymentFlow = new PaymentFlow({
    ...this.channel,
    ...this.latest,
    first: 'services',
    channelID: () => this.content().channelID,
    pay: (payer, means) => {
      const video = { ...this.content(), payable: this.latest.amount() };
      return 'account' in means && means.account
        ? this.api.SaveDonationInfo(videoRequest(payer, video, means.account))
        : this.api.MakePayment(videoPayment(payer, video, means));
    },
    history: (memberID) => this.api.GetPurchasedVideosDetail(memberID),
    listedUnder: 'My Orders',
    paid: () => (GlobalConstants.reloadVideo = true),
  });
}
