/*
 * Sells the video that a link names, at the price that stands in the link. The video stays on the
 * page through all stages, with the payment below it until the stage is 'paid'. Afterwards the
 * video's own button leads on, through the same method that the payment uses when there is nothing
 * to pay with.
 */
import { Component, computed, input } from '@angular/core';

import { Refusal } from '../../../helpers/accepted';
import { VideoForSaleComponent } from '../../bottom-sheets/video-payments/video-for-sale.component';
import { videoPurchase } from '../../bottom-sheets/video-payments/video-purchase';
import { pageMessages } from '../page-messages';
import { PagePaymentComponent } from '../page-payment.component';
import { PaymentLink, text } from '../payment-link';
import { PaymentPageComponent } from '../payment-page.component';
import { WayBack } from '../way-back';

/** Members with an iPhone buy a video here. */
@Component({
  selector: 'app-mobilevideopay',
  imports: [PagePaymentComponent, PaymentPageComponent, VideoForSaleComponent],
  providers: [pageMessages],
  template: `
    @let flow = purchase.flow;
    <app-payment-page heading="Buy Video" [signIn]="signIn" [flow]="flow">
      <app-video-for-sale [wayOn]="wayOn()" [purchase]="purchase" (goOn)="continuePost()" />
      @if (flow.stage() !== 'paid') {
        <app-page-payment canReturn [flow]="flow" (returned)="continuePost()" />
      }
    </app-payment-page>
  `,
})
export class MobilevideopayComponent extends PaymentLink {
  /** The price, which the back end compares with its own. */
  readonly payableAmount = input('', { transform: text });

  private readonly wayBack = new WayBack();

  /**
   * Only the exact text 'Post' gives the first label; a missing type, which arrives as an empty
   * text, gives the second.
   */
  protected readonly wayOn = computed(() => (this.contentType() === 'Post' ? 'Continue To Post' : 'Continue To Video'));
  /**
   * Content and price are passed as signals, not as values, because the inputs are set after the
   * fields.
   */
  protected readonly purchase = videoPurchase({
    content: this.content,
    price: this.payableAmount,
    purpose: () => 'contentOnPage',
    source: 'IOS',
    cardLabel: () => 'Pay using your debit card',
    incomplete: {
      account: new Refusal('Sorry we cannot consider your payment without transaction reference number.'),
    },
  });

  /**
   * The type in the link changes the label of the button but not this call.
   */
  protected continuePost(): void {
    this.wayBack.continuePost('Video', this.postID());
  }
}
