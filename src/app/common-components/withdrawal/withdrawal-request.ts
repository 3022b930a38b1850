import { computed, inject, linkedSignal, signal } from '@angular/core';

import { accepted } from '../../helpers/accepted';
import { readAmount } from '../../helpers/forms/typed-number';
import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { PaymentServiceModel } from '../../models/payments.model';
import { RedeemRequestModel } from '../../models/wallet.model';
import { ApiService } from '../../services/api.service';
import { AuthenticationService } from '../../services/authentication.service';
import { NotificationService } from '../../services/notification.service';
import { oneAtATime } from '../../services/one-at-a-time';
import { PaymentLock } from '../../services/payments/payment-lock';
import { sentOnce } from '../../services/sent-once';

const LEAST_AMOUNT = 50;

/** A service that can pay out cash. */
export type PayoutService = Pick<PaymentServiceModel, 'id' | 'serviceName' | 'logo'>;

/** The member's wish to have cash paid out, as `app-withdrawal-form` lets them fill it in. */
export class WithdrawalRequest {
  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly lock = inject(PaymentLock);
  private readonly notifications = inject(NotificationService);

  readonly amount = linkedSignal(() => this.proposal());
  readonly service = signal<PayoutService | undefined>(undefined);
  /** The account at the service, or a phone number. */
  readonly account = signal('');
  readonly sending = oneAtATime();
  private readonly sum = computed(() => Number(readAmount(this.amount())));
  /** The request that was sent last. */
  private last?: RedeemRequestModel;
  private readonly send = sentOnce(() => this.hasArrived());

  constructor(private readonly proposal = () => '') {}

  /** What is wrong with the amount for someone who has this much; empty for nothing. */
  problemWith(cash: number): string {
    if (this.sum() > cash || Number.isNaN(cash)) return 'You do not have enough amount to witdhraw';
    return this.sum() >= LEAST_AMOUNT ? '' : 'You cannot withdraw amount less than Rs.50';
  }

  async submit(
    service: PayoutService,
    payment_service_customer_id: string,
    details: Partial<RedeemRequestModel> = {},
    refusal?: string,
  ): Promise<void> {
    const request = {
      amount: this.sum(),
      member_id: this.authentication.memberID,
      payment_service_id: service.id,
      payment_service_customer_id,
      status_id: eMarketplacestatus.Pending,
      redeem_type_id: 1,
      ...details,
    };
    this.last = request;
    await this.lock.take(async () => {
      const reply = await this.send(() => accepted(this.api.InsertRedeemRequest(request), 'warning', refusal));
      this.notifications.showWarning(
        reply?.message ?? 'Your withdrawal request has been sent successfully and will be processed after 72 hours.',
      );
    });
  }

  /** When a request got no answer: tells whether the member's latest withdrawal is this one. */
  private async hasArrived(): Promise<boolean> {
    const { data } = await accepted(this.api.GetRedeemStatus(this.authentication.memberID));
    /** The answer always has the amount and the state. Other fields may be missing. */
    const known: Partial<RedeemRequestModel> | null = data;
    const same = ['amount', 'status_id', 'payment_service_id', 'payment_service_customer_id'] as const;
    return !!known && same.every((name) => (known[name] ?? this.last?.[name]) === this.last?.[name]);
  }
}
