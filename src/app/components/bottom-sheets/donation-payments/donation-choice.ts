/*
 * Holds which amount a member wants to give, whether picked from the loaded offers or typed, and
 * starts the payment once it is usable. Both ways end in `take`, which stores the choice and then
 * calls `goOn`. `inject` runs while the object is built, so it must be created in an injection
 * context, as `donationPayment` does.
 */
import { inject, signal } from '@angular/core';

import { readAmount } from '../../../helpers/forms/typed-number';
import { Donation } from '../../../helpers/payments/payment-bodies';
import { Payable } from '../../../models/payable.model';
import { Denomination } from '../../../models/payments.model';
import { ApiService } from '../../../services/api.service';
import { loadedList } from '../../../services/lists/loaded-list';

/** The amount of a donation, as `app-donation-amount` lets the member choose or type it. */
export class DonationChoice {
  private readonly api = inject(ApiService);

  readonly denoms = loadedList(
    () => this.content(),
    ({ contentID, contentType }) => this.api.GetDenomsByContentID(contentID, contentType),
  );
  readonly customAmount = signal('');
  readonly customDescription = signal('');
  readonly errorMessage = signal('');
  readonly chosen = signal<Pick<Donation, 'amount' | 'notes' | 'denomID'>>({ amount: 0 });

  constructor(
    private readonly content: () => Pick<Payable, 'contentID' | 'contentType'> | undefined,
    /** Nothing is offered: the member types the amount. */
    readonly isFree: () => boolean = () => false,
    private readonly goOn: () => void,
  ) {}

  selectDenom({ id, denomAmount, denomDescription }: Denomination): void {
    this.customAmount.set('');
    this.take({ amount: denomAmount, notes: denomDescription, denomID: String(id) });
  }

  selectCustomDenom(): void {
    const typed = this.customAmount();
    const amount = readAmount(typed);
    if (!typed || typed === '0') {
      // An empty field or a plain 0 counts as nothing entered; the wording mentions selecting only
      // when amounts are offered.
      this.errorMessage.set(this.isFree() ? 'Please enter an amount' : 'Please select or enter an amount');
    } else if (!amount || !Number(amount)) {
      this.errorMessage.set('Please enter correct amount.');
    } else {
      // No `denomID` here: `chosen` is replaced as a whole, so the id of an offer taken earlier
      // does not stay with a typed amount.
      this.take({ amount, notes: this.customDescription() });
    }
  }

  private take(chosen: ReturnType<typeof this.chosen>): void {
    this.errorMessage.set('');
    this.chosen.set(chosen);
    // Must come last: `goOn` begins the payment flow, which reads its amount from `chosen`.
    this.goOn();
  }
}
