/*
 * Lets the member whom a link has signed in donate to a live session. The content of the base
 * class is undefined until then, and both the session's wording and the donation hang on it. After
 * a donation, a document of the kind 'events' is added for the session, with the donor's account
 * name in its description.
 */
import { Component, computed, inject } from '@angular/core';
import { of } from 'rxjs';

import { ApiService } from '../../../services/api.service';
import { loadedValue } from '../../../services/lists/loaded-value';
import { FireStoreLiveSale } from '../../../services/live/fire-store-live-sale';
import { donationPayment } from '../../bottom-sheets/donation-payments/donation-payment';
import { donationOnPage, DonationPageComponent } from '../donation-page.component';
import { pageMessages } from '../page-messages';
import { PaymentLink } from '../payment-link';

/** Members with an iPhone donate here to a live session without a chat room. One of its documents tells it of the donation. */
@Component({
  selector: 'app-mobiledonatelive',
  imports: [DonationPageComponent],
  providers: [pageMessages],
  template: `<app-donation-page [heading]="heading()" [signIn]="signIn" [donation]="donation" />`,
})
export class MobiledonateliveComponent extends PaymentLink {
  private readonly api = inject(ApiService);
  private readonly documents = inject(FireStoreLiveSale);

  /**
   * The key is missing until the sign-in is accepted, and is then the id of the session.
   */
  private readonly session = loadedValue(
    () => this.content()?.contentID,
    (streamID) => this.api.GetLiveSessionByID(streamID),
  );
  /** Each session has a wording of its own. */
  protected readonly heading = computed(() => {
    // The reply is a list, of which the first entry counts. A missing or empty wording has no
    // length to show and gives 'Donate'.
    const wording = this.session()?.[0]?.donation_button_text;
    return wording?.length ? wording : 'Donate';
  });

  protected readonly donation = donationPayment({
    content: this.content,
    purpose: () => 'liveDonationOnPage',
    // Content of another type gets a successful reply with an empty list, so there are no services
    // to pay with, rather than an error.
    servicesIn: () =>
      this.contentType() === 'liveSession'
        ? this.api.GetPayPalPaymentServices()
        : of({ status: 'success', message: '', data: [] }),
    firstService: () => 'taken',
    isTransferred: true,
    beforeMeans: 'start',
    cardLabel: () => 'Pay using your credit card',
    ...donationOnPage,
    // Stands after the spread of donationOnPage, and so wins over an entry of the same name in it.
    announce: (donation) => this.tellSession(donation),
  });

  private tellSession(donation: string): void {
    // The time is the count of milliseconds since 1970, written as text. Nothing here waits for
    // the document or looks at its outcome.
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
