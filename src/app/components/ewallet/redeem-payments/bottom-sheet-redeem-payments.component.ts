import { Component, computed, DestroyRef, inject, input, signal } from '@angular/core';
import { AlertController, IonInput } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { SubmitButtonComponent } from '../../../common-components/submit-button.component';
import { AcceptDirective } from '../../../helpers/accept.directive';
import { accepted } from '../../../helpers/accepted';
import { oneAtATime } from '../../../helpers/one-at-a-time';
import { TwoDigitDecimaNumberDirective } from '../../../helpers/two-digit-decima-number.directive';
import { eMarketplacestatus } from '../../../models/marketplace-status.model';
import { PaymentService } from '../../../models/payments.model';
import { RedeemRequestModel } from '../../../models/wallet.model';
import { Phone } from '../../../native/phone';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { deviceIdentifier } from '../../../services/device-identifier';
import { NotificationService } from '../../../services/notification.service';
import { injectSheet } from '../../../services/overlays';
import { UnknownOutcome } from '../../../services/rest-client';
import { SheetFrameComponent } from '../../bottom-sheets/sheet-frame.component';

const LEAST_AMOUNT = 50;

/** The member's cash is paid out into a mobile wallet, or as credit for a phone. */
@Component({
  selector: 'app-bottom-sheet-redeem-payments',
  imports: [AcceptDirective, IonInput, SheetFrameComponent, SubmitButtonComponent, TwoDigitDecimaNumberDirective],
  templateUrl: './bottom-sheet-redeem-payments.component.html',
  styleUrl: './bottom-sheet-redeem-payments.component.scss',
})
export class BottomSheetRedeemPaymentsComponent {
  /** What the member has. */
  readonly cash = input.required<number>();

  private readonly alerts = inject(AlertController);
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly notifications = inject(NotificationService);
  private readonly phone = inject(Phone);
  protected readonly sheet = injectSheet();

  protected readonly supportEmail = environment.supportEmail;
  protected readonly paymentServices = [
    { id: PaymentService.easypaisa, serviceName: 'EasyPaisa' },
    { id: PaymentService.jazzCash, serviceName: 'JazzCash' },
    { id: PaymentService.topUp, serviceName: 'Topup' },
  ];
  protected readonly categories = ['Postpaid', 'Prepaid'] as const;
  protected readonly networks = ['Jazz', 'Ufone', 'Telenor', 'Zong', 'Warid'] as const;

  protected readonly step = signal<1 | 2>(1);
  protected readonly amount = signal('');
  protected readonly service = signal<(typeof this.paymentServices)[number] | undefined>(undefined);
  protected readonly isTopUp = computed(() => this.service()?.id === PaymentService.topUp);
  /** The account at the service, or the phone number. */
  protected readonly account = signal('');
  /** Chosen for a top-up. It stays in the request from then on. */
  protected readonly sim = signal<Pick<RedeemRequestModel, 'sim_type' | 'network'>>({});
  protected readonly sending = oneAtATime();

  protected next(): void {
    const amount = Number(this.amount());
    if (this.cash() < amount) {
      this.notifications.showWarning('You do not have enough amount to witdhraw');
    } else if (!(amount >= LEAST_AMOUNT)) {
      this.notifications.showWarning('You cannot withdraw amount less than Rs.50');
    } else if (this.isTopUp()) {
      this.step.set(2);
    } else {
      this.send();
    }
  }

  protected send(): void {
    const service = this.service();
    const { sim_type, network } = this.sim();
    if (!service || (this.isTopUp() && !(sim_type && network))) {
      return this.notifications.showWarning('Please select all required fields');
    }
    // Phone numbers go out as numbers do: without the 0 in front.
    const account = this.isTopUp() ? this.account().replace(/^0+/, '') : this.account();
    if (!account) return this.notifications.showWarning(`You must enter your ${service.serviceName} Number`);
    void this.sending.run(async () => {
      if (await this.isSure()) await this.submitRequest(service.id, account);
    });
  }

  private async submitRequest(payment_service_id: number, payment_service_customer_id: string): Promise<void> {
    const request: RedeemRequestModel = {
      ...this.sim(),
      amount: Number(this.amount()),
      member_id: this.authentication.memberID,
      payment_service_id,
      payment_service_customer_id,
      status_id: eMarketplacestatus.Pending,
      redeem_type_id: this.isTopUp() ? 3 : 1,
      device_id: await deviceIdentifier(this.phone),
    };
    try {
      const { message } = await accepted(this.api.InsertRedeemRequest(request));
      this.notifications.showWarning(message);
    } catch (failure) {
      if (!(failure instanceof UnknownOutcome && (await this.hasArrived(request)))) throw failure;
    }
    this.sheet.close();
  }

  /** Without an answer, the last withdrawal tells whether it is this one. */
  private async hasArrived(request: RedeemRequestModel): Promise<boolean> {
    const { data: last } = await accepted(this.api.GetRedeemStatus(request.member_id));
    const same = ['amount', 'status_id', 'payment_service_id', 'payment_service_customer_id'] as const;
    return !!last && same.every((name) => last[name] === request[name]);
  }

  private async isSure(): Promise<boolean> {
    const alert = await this.alerts.create({
      header: 'Confirm!',
      message: 'Are you sure you want to redeem the given amount ?',
      buttons: [
        { text: 'No', role: 'cancel' },
        { text: 'Yes', role: 'confirm' },
      ],
    });
    // Its question makes no sense without the sheet.
    this.destroyRef.onDestroy(() => void alert.dismiss());
    await alert.present();
    return (await alert.onWillDismiss()).role === 'confirm';
  }
}
