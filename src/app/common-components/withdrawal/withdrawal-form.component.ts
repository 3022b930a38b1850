import { Component, input, output, viewChild } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { environment } from '../../../environments/environment';
import { TwoDigitDecimaNumberDirective } from '../../helpers/forms/two-digit-decima-number.directive';
import { AccountFieldComponent } from '../account-field.component';
import { PictureComponent } from '../picture.component';
import { SubmitButtonComponent } from '../submit-button.component';
import { PayoutService, WithdrawalRequest } from './withdrawal-request';

/**
 * Asks how much of the member's cash is paid out, and to where. What stands between the tags shows while there are no services.
 */
@Component({
  selector: 'app-withdrawal-form',
  imports: [AccountFieldComponent, IonInput, PictureComponent, SubmitButtonComponent, TwoDigitDecimaNumberDirective],
  templateUrl: './withdrawal-form.component.html',
  styles: `
    img {
      align-self: center;
      height: 96px;
    }

    ul {
      padding-inline-start: var(--space-4);
    }

    app-picture {
      flex: none;
      width: 48px;
      height: 30px;
      border-radius: var(--radius-small);
    }
  `,
})
export class WithdrawalFormComponent {
  readonly request = input.required<WithdrawalRequest>();
  readonly services = input.required<readonly PayoutService[]>();
  /** The placeholder in the field for the amount. */
  readonly placeholder = input('0');
  /** What the member's account at a service is called. */
  readonly accountLabel = input('ID/Number');
  /** The chosen service needs more than an account. The member enters that in a next step. */
  readonly hasNextStep = input(false);
  readonly submitted = output();

  readonly account = viewChild(AccountFieldComponent);
  private readonly amount = viewChild.required(IonInput);
  protected readonly supportEmail = environment.supportEmail;

  /** Also scrolls the field into sight. */
  focusAmount(): void {
    void this.amount().setFocus();
  }
}
