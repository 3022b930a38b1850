import { Component, inject, input, linkedSignal, signal } from '@angular/core';
import { IonInput } from '@ionic/angular';
import { map } from 'rxjs';

import { environment } from '../../../../environments/environment';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { PictureComponent } from '../../../common-components/picture.component';
import { SubmitButtonComponent } from '../../../common-components/submit-button.component';
import { accepted } from '../../../helpers/accepted';
import { loadedList } from '../../../helpers/loaded-list';
import { oneAtATime } from '../../../helpers/one-at-a-time';
import { TwoDigitDecimaNumberDirective } from '../../../helpers/two-digit-decima-number.directive';
import { eMarketplacestatus } from '../../../models/marketplace-status.model';
import { PaymentService, PaymentServiceModel } from '../../../models/payments.model';
import { RedeemRequestModel } from '../../../models/wallet.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { NotificationService } from '../../../services/notification.service';
import { LinkSignIn } from '../link-sign-in';
import { pageMessages } from '../page-messages';
import { text } from '../payment-link';
import { PaymentPageComponent } from '../payment-page.component';

const LEAST_AMOUNT = 50;

/** The id of a service that can't pay anything out, as cash on delivery can't. */
const NO_PAYOUT = 12;

/** The member's cash is paid out to an account with one of the region's services. Nothing in the app leads here. */
@Component({
  selector: 'app-redeem-payment-ios',
  imports: [
    IonInput,
    ListStateComponent,
    PaymentPageComponent,
    PictureComponent,
    SubmitButtonComponent,
    TwoDigitDecimaNumberDirective,
  ],
  providers: [pageMessages],
  templateUrl: './redeem-payment-ios.component.html',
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
export class RedeemPaymentIosComponent {
  readonly regionID = input('', { transform: text });
  /** What the member has. */
  readonly Amount = input('', { transform: text });
  readonly memberID = input('', { transform: text });
  readonly token = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly notifications = inject(NotificationService);

  protected readonly signIn = new LinkSignIn(this, {
    forgetsOthers: true,
    ask: (memberID, token) => this.authentication.AuthenticateMemberID(memberID, token),
  });
  protected readonly paymentServices = loadedList(
    () => (this.signIn.isAccepted() ? Number(this.regionID()) : undefined),
    (regionID) =>
      this.api.GetPaymentRegionServices(regionID).pipe(
        map((reply) => ({
          ...reply,
          data: reply.data.filter(({ id }) => id !== NO_PAYOUT && id !== PaymentService.cashOnDelivery),
        })),
      ),
  );

  protected readonly amount = linkedSignal(() => this.Amount());
  protected readonly service = signal<PaymentServiceModel | undefined>(undefined);
  protected readonly paymentServiceCustomerID = signal('');
  protected readonly sending = oneAtATime();
  protected readonly supportEmail = environment.supportEmail;

  protected submitRequest(): void {
    const service = this.service();
    const amount = Number(this.amount());
    const problem = this.problem(amount, service);
    if (problem || !service) return this.notifications.showWarning(problem);
    const request: RedeemRequestModel = {
      amount,
      member_id: this.authentication.memberID,
      payment_service_id: service.id,
      payment_service_customer_id: this.paymentServiceCustomerID().trim(),
      status_id: eMarketplacestatus.Pending,
      redeem_type_id: 1,
    };
    void this.sending.run(async () => {
      const sent = this.api.InsertRedeemRequest(request);
      const { message } = await accepted(sent, 'warning', 'Please try again later. Thanks');
      this.notifications.showWarning(message);
    });
  }

  private problem(amount: number, service: PaymentServiceModel | undefined): string {
    const balance = Number(this.Amount());
    if (amount > balance || Number.isNaN(balance)) return 'You do not have enough amount to witdhraw';
    if (!(amount >= LEAST_AMOUNT)) return 'You cannot withdraw amount less than Rs.50';
    if (!service) return 'Please select all required fields';
    return this.paymentServiceCustomerID().trim() ? '' : `You must enter your ${service.serviceName} ID/Number`;
  }
}
