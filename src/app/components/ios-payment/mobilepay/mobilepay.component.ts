/*
 * Takes donations for several types of content with one page. The contentType of the link decides
 * on the heading, the purpose and, together with the country, where the payment services come
 * from. When the page reports that the member wants to return, WayBack gets the type and the
 * post's id.
 */
import { Component, computed, inject } from '@angular/core';

import { UNITED_STATES } from '../../../helpers/regions';
import { ApiService } from '../../../services/api.service';
import { donationPayment } from '../../bottom-sheets/donation-payments/donation-payment';
import { donationOnPage, DonationPageComponent } from '../donation-page.component';
import { pageMessages } from '../page-messages';
import { PaymentLink } from '../payment-link';
import { WayBack } from '../way-back';

/** Members with an iPhone donate here. */
@Component({
  selector: 'app-mobilepay',
  imports: [DonationPageComponent],
  providers: [pageMessages],
  template: `
    <app-donation-page
      [heading]="isSupport() ? 'Support' : 'Donate'"
      [signIn]="signIn"
      [donation]="donation"
      [canReturn]="wayBack.canLeadTo(contentType())"
      (returned)="wayBack.continuePost(contentType(), postID())"
    />
  `,
})
export class MobilepayComponent extends PaymentLink {
  private readonly api = inject(ApiService);
  protected readonly wayBack = new WayBack();

  private readonly isLive = computed(() => this.contentType() === 'liveSession');
  protected readonly isSupport = computed(() => this.contentType() === 'announcement');

  protected readonly donation = donationPayment({
    content: computed(() => {
      // Support changes the type in a copy. The input keeps its own value, which the heading and
      // the way back go on reading.
      const content = this.content();
      return content && this.isSupport() ? { ...content, contentType: 'Support' } : content;
    }),
    // A function, because the inputs still have their defaults while the fields are set up: read
    // at once, isLive would be false for good.
    purpose: () => (this.isLive() ? 'liveDonationOnPage' : 'donation'),
    // For a live session the country doesn't matter. For a 'Post' it does: the PayPal services in
    // the United States, those of the region elsewhere.
    servicesIn: (countryID) =>
      this.isLive() || this.contentType() === 'Announcement' || countryID === UNITED_STATES
        ? this.api.GetPayPalPaymentServices()
        : this.api.getMerchantPaymentServicesRegionwise(countryID, 'donate'),
    firstService: () => (this.isLive() ? 'chosen' : undefined),
    cardLabel: () => 'Pay using your debit card',
    ...donationOnPage,
  });
}
