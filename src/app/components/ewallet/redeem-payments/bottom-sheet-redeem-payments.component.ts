/*
 * Takes a withdrawal in one or two steps. The request object holds the service and the account,
 * and judges the entry against the member's cash. next() sends at once for a mobile wallet, but
 * moves on to step 2 for a top-up, since send() then needs the type and network of the SIM as
 * well. send() checks the fields, asks for confirmation, submits and closes the sheet.
 */
import { Component, computed, inject, input, signal, viewChild } from '@angular/core';
import { IonInput } from '@ionic/angular';

import { SubmitButtonComponent } from '../../../common-components/submit-button.component';
import { WithdrawalFormComponent } from '../../../common-components/withdrawal/withdrawal-form.component';
import { WithdrawalRequest } from '../../../common-components/withdrawal/withdrawal-request';
import { AcceptDirective } from '../../../helpers/forms/accept.directive';
import { PaymentService } from '../../../models/payments.model';
import { RedeemRequestModel } from '../../../models/wallet.model';
import { deviceIdentifier } from '../../../native/device-identifier';
import { Phone } from '../../../native/phone';
import { Dialogs } from '../../../services/dialogs';
import { NotificationService } from '../../../services/notification.service';
import { injectOverlay } from '../../../services/overlays';
import { SheetFrameComponent } from '../../bottom-sheets/sheet-frame.component';
import { confirm } from '../../modals/confirmdialogs.component';

/**
 * Turns 'topup' into './assets/img/payment/services/topup.png', so the name has to match that of
 * the picture.
 */
const picture = (service: string) => `./assets/img/payment/services/${service}.png`;

/** The member's cash is paid out into a mobile wallet, or as credit for a phone. */
@Component({
  selector: 'app-bottom-sheet-redeem-payments',
  imports: [AcceptDirective, IonInput, SheetFrameComponent, SubmitButtonComponent, WithdrawalFormComponent],
  templateUrl: './bottom-sheet-redeem-payments.component.html',
  styleUrl: './bottom-sheet-redeem-payments.component.scss',
})
export class BottomSheetRedeemPaymentsComponent {
  /** The cash that the member has. */
  readonly cash = input.required<number>();

  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly phone = inject(Phone);
  protected readonly sheet = injectOverlay();

  protected readonly paymentServices = [
    { id: PaymentService.easypaisa, serviceName: 'EasyPaisa', logo: picture('easypaisa') },
    { id: PaymentService.jazzCash, serviceName: 'JazzCash', logo: picture('jazzcash') },
    { id: PaymentService.topUp, serviceName: 'Topup', logo: picture('topup') },
  ];
  /**
   * Here and below, as const keeps the literal types of the entries, where a plain array would be
   * typed as strings.
   */
  protected readonly categories = ['Postpaid', 'Prepaid'] as const;
  protected readonly networks = ['Jazz', 'Ufone', 'Telenor', 'Zong', 'Warid'] as const;

  protected readonly step = signal<1 | 2>(1);
  protected readonly request = new WithdrawalRequest();
  protected readonly isTopUp = computed(() => this.request.service()?.id === PaymentService.topUp);
  /** Chosen for a top-up. It stays in the request from then on. */
  protected readonly sim = signal<Pick<RedeemRequestModel, 'sim_type' | 'network'>>({});

  /**
   * This query and the next give undefined while their element is not in the view.
   */
  private readonly form = viewChild(WithdrawalFormComponent);
  private readonly phoneNumber = viewChild<IonInput>('phoneNumber');

  protected next(): void {
    // A text means that the entry is refused, and the member gets to see it as it stands.
    const problem = this.request.problemWith(this.cash());
    if (problem) {
      this.form()?.focusAmount();
      this.notifications.showWarning(problem);
    } else if (this.isTopUp()) {
      this.step.set(2);
    } else {
      this.send();
    }
  }

  protected send(): void {
    const service = this.request.service();
    const { sim_type, network } = this.sim();
    // A top-up needs both SIM fields; for the other services they may stay empty.
    if (!service || (this.isTopUp() && !(sim_type && network))) {
      return this.notifications.showWarning('Please select all required fields');
    }
    // Phone numbers go out as numbers do: without the 0 in front.
    const account = this.isTopUp() ? this.request.account().replace(/^0+/, '') : this.request.account();
    // A top-up number made only of zeros ends up here too, as '000' becomes ''. One that starts
    // with '0300' goes on with '300'.
    if (!account) {
      // Both fields are tried, and ?. skips one that is not in the view.
      void this.phoneNumber()?.setFocus();
      this.form()?.account()?.focus();
      return this.notifications.showWarning(`You must enter your ${service.serviceName} Number`);
    }
    // Service and account were read before the question is asked, so the ones submitted are the
    // ones checked above.
    void this.request.sending.run(async () => {
      const question = { title: 'Confirm!', message: 'Are you sure you want to redeem the given amount ?' };
      // A refusal leaves the sheet open, and nothing is submitted.
      if (!(await confirm(this.dialogs, question))) return;
      const device_id = await deviceIdentifier(this.phone);
      await this.request.submit(service, account, {
        ...this.sim(),
        redeem_type_id: this.isTopUp() ? 3 : 1,
        device_id,
      });
      // Reached only when submit() has not thrown; otherwise the sheet stays open.
      this.sheet.close();
    });
  }
}
