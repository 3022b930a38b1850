/*
 * Renders the amounts of a `DonationChoice` passed in by the enclosing component; the choice holds
 * the state, and this component adds the button wording.
 */
import { Component, input } from '@angular/core';
import { IonButton, IonInput } from '@ionic/angular';

import { PlaceholderRowsComponent } from '../../../common-components/placeholder-rows.component';
import { TwoDigitDecimaNumberDirective } from '../../../helpers/forms/two-digit-decima-number.directive';
import { IconDirective } from '../../../helpers/icon.directive';
import { Denomination } from '../../../models/payments.model';
import { DonationChoice } from './donation-choice';

/** The amounts that are offered for a donation, and a field for another one. */
@Component({
  selector: 'app-donation-amount',
  imports: [IconDirective, IonButton, IonInput, PlaceholderRowsComponent, TwoDigitDecimaNumberDirective],
  templateUrl: './donation-amount.component.html',
  styleUrl: './donation-amount.component.scss',
})
export class DonationAmountComponent {
  readonly choice = input.required<DonationChoice>();
  readonly currency = input.required<string>();
  /** What the buttons say. */
  readonly donateButton = input.required<string>();

  /**
   * A missing or empty description falls through to a wording by position. `at` counts from 0, so
   * an undescribed amount at 1 reads "Second option you choose", and one at 2 reads "Third option
   * you choose".
   */
  protected labelOf({ denomDescription }: Denomination, at: number): string {
    return denomDescription || `${['First', 'Second'][at] ?? 'Third'} option you choose`;
  }
}
