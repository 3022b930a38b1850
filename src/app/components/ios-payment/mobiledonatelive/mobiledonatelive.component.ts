import { Component, inject, input } from '@angular/core';
import { of } from 'rxjs';

import { ApiService } from '../../../services/api.service';
import { FireStoreLiveSale } from '../../../services/live/fire-store-live-sale';
import { donationPayment } from '../../bottom-sheets/donation-payments/donation-payment';
import { DonationPageComponent, donationOnPage } from '../donation-page.component';
import { pageMessages } from '../page-messages';
import { PaymentLink } from '../payment-link';

/** The same for a live session without a chat room: it reads of the donation in its documents. */
@Component({
  selector: 'app-mobiledonatelive',
  imports: [DonationPageComponent],
  providers: [pageMessages],
  template: `<app-donation-page [heading]="donate()" [signIn]="signIn" [donation]="donation" />`,
})
export class MobiledonateliveComponent extends PaymentLink {
  /** The wording of the page. */
  readonly donate = input('Donate', { transform: (text: string | undefined) => text ?? 'Donate' });

  private readonly api = inject(ApiService);
  private readonly documents = inject(FireStoreLiveSale);

  protected readonly donation = donationPayment({
    content: this.content,
    purpose: () => 'liveDonationOnPage',
    servicesIn: () =>
      this.contentType() === 'liveSession'
        ? this.api.GetPayPalPaymentServices()
        : of({ status: 'success', message: '', data: [] }),
    firstService: () => 'taken',
    isTransferred: true,
    beforeMeans: 'start',
    cardLabel: 'Pay using your credit card',
    ...donationOnPage,
    announce: (donation) => this.tellSession(donation),
  });

  private tellSession(donation: string): void {
    this.documents.addDocumentWithoutCallback({
      sessionId: this.contentID(),
      collection: 'events',
      document: {
        createdAt: String(Date.now()),
        event: 'donate',
        description: `${this.authentication.accountName} has donated ${donation}`,
      },
    });
  }
}
