import { Component, inject, signal } from '@angular/core';
import { Observable, of } from 'rxjs';

import { Way } from '../../../common-components/payment/payment-profile';
import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { Means, Payer } from '../../../helpers/payments/payment-bodies';
import { PaymentServiceModel } from '../../../models/payments.model';
import { Reply } from '../../../models/reply.model';
import { loadedValue } from '../../../services/lists/loaded-value';
import { FireStoreLiveSale } from '../../../services/live/fire-store-live-sale';
import { DonationAmountComponent } from '../../bottom-sheets/donation-payments/donation-amount.component';
import { MobilepayComponent } from '../mobilepay/mobilepay.component';
import { pageMessages } from '../page-messages';
import { PagePaymentComponent } from '../page-payment.component';
import { PaymentPageComponent } from '../payment-page.component';

/** The same for a live session without a chat room: it reads of the donation in its documents. */
@Component({
  selector: 'app-mobiledonatelive',
  imports: [DonationAmountComponent, PagePaymentComponent, PaymentPageComponent, ThankYouComponent],
  providers: [pageMessages],
  templateUrl: '../mobilepay/mobilepay.component.html',
  styles: 'p { text-align: center; }',
})
export class MobiledonateliveComponent extends MobilepayComponent {
  /** It has a wording of its own. */
  private readonly session = loadedValue(
    () => this.content()?.contentID,
    (streamID) => this.api.GetLiveSessionByID(streamID),
  );
  private readonly documents = inject(FireStoreLiveSale);
  protected override readonly canReturn = signal(false);

  protected override title(): string {
    const wording = this.session()?.[0]?.donation_button_text;
    return wording?.length ? wording : 'Donate';
  }

  protected override kind(): string {
    return this.contentType();
  }

  protected override cardLabel(): string {
    return 'Pay using your credit card';
  }

  protected override beforeMeans(): 'start' {
    return 'start';
  }

  protected override transferNumber(): string {
    return this.flow.reference();
  }

  /** All others have none yet. */
  protected override servicesIn(): Observable<Reply<PaymentServiceModel[]>> {
    return this.isLive() ? this.api.GetPayPalPaymentServices() : of({ status: 'success', message: '', data: [] });
  }

  protected override goOn(): void {
    super.goOn();
    // Nothing may keep the member from the session for long.
    if (this.flow.service()) this.flow.selectPaymentMethod();
  }

  /** What the member types at a service is the reference of the transfer, not an account. */
  protected override pay(payer: Payer, means: Means): Observable<Reply> {
    return 'account' in means
      ? super.pay({ ...payer, reference: means.account }, { account: '' })
      : super.pay(payer, means);
  }

  protected override onPaid(way: Way | undefined): void {
    super.onPaid(way);
    if (way !== 'card') return;
    const { amount, notes } = this.choice.chosen();
    const donation = `${this.currency()} ${amount}${notes ? ` for ${notes}` : ''}.`;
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
