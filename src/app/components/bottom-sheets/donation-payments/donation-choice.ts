import { inject, signal } from '@angular/core';
import { Observable } from 'rxjs';

import { unlessRefused } from '../../../helpers/accepted';
import { readAmount } from '../../../helpers/forms/typed-number';
import { Donation, donationByCard, donationByRequest, Means, Payer } from '../../../helpers/payments/payment-bodies';
import { Denomination } from '../../../models/payments.model';
import { Reply } from '../../../models/reply.model';
import { ApiService } from '../../../services/api.service';
import { loadedList } from '../../../services/lists/loaded-list';
import { Payable } from '../paying-sheets';

interface Terms {
  readonly content: () => Pick<Payable, 'contentID' | 'contentType'> | undefined;
  /** Nothing is offered: the member types the amount. */
  readonly isFree?: () => boolean;
  readonly goOn: () => void;
}

/** The amount of a donation, as `app-donation-amount` lets the member choose or type it. */
export class DonationChoice {
  private readonly api = inject(ApiService);

  readonly denoms = loadedList(
    () => this.terms.content(),
    ({ contentID, contentType }) => this.api.GetDenomsByContentID(contentID, contentType),
  );
  readonly customAmount = signal('');
  readonly customDescription = signal('');
  readonly errorMessage = signal('');
  readonly chosen = signal<Pick<Donation, 'amount' | 'notes' | 'denomID'>>({ amount: 0 });

  constructor(readonly terms: Terms) {}

  selectDenom({ id, denomAmount, denomDescription }: Denomination): void {
    this.customAmount.set('');
    this.goOn({ amount: denomAmount, notes: denomDescription, denomID: String(id) });
  }

  selectCustomDenom(): void {
    const typed = this.customAmount();
    const amount = readAmount(typed);
    if (!typed || typed === '0') {
      this.errorMessage.set(this.terms.isFree?.() ? 'Please enter an amount' : 'Please select or enter an amount');
    } else if (!amount || !Number(amount)) {
      this.errorMessage.set('Please enter correct amount.');
    } else {
      this.goOn({ amount, notes: this.customDescription() });
    }
  }

  pay(payer: Payer, donation: Donation, means: Means, isTest: boolean): Observable<Reply> {
    if ('card' in means) return this.api.PayDonation(donationByCard(payer, donation, means.card, isTest));
    return this.api
      .SaveDonationInfo(donationByRequest(payer, donation, 'account' in means ? means.account : ''))
      .pipe(unlessRefused('warning', 'An error occured. Please try again.'));
  }

  private goOn(chosen: ReturnType<typeof this.chosen>): void {
    this.errorMessage.set('');
    this.chosen.set(chosen);
    this.terms.goOn();
  }
}
