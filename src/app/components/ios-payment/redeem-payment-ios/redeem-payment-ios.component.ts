/*
 * Has a member whom a link has signed in ask for a payout. The region in the link decides which
 * services are offered, and the form fills a WithdrawalRequest, which submitRequest checks and
 * sends. Two signals then replace the form with a closing notice, one after a request was sent and
 * one when the member closes the page.
 */
import { Component, inject, input, signal, viewChild } from '@angular/core';
import { map } from 'rxjs';

import { EmptyStateComponent } from '../../../common-components/empty-state.component';
import { ListStateComponent } from '../../../common-components/list-state.component';
import { WithdrawalFormComponent } from '../../../common-components/withdrawal/withdrawal-form.component';
import { WithdrawalRequest } from '../../../common-components/withdrawal/withdrawal-request';
import { unlessRefused } from '../../../helpers/accepted';
import { IconDirective } from '../../../helpers/icon.directive';
import { PaymentService } from '../../../models/payments.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { loadedList } from '../../../services/lists/loaded-list';
import { NotificationService } from '../../../services/notification.service';
import { verifyCard } from '../../modals/verify-card/verify-card-modal.component';
import { LinkSignIn } from '../link-sign-in';
import { pageMessages } from '../page-messages';
import { text } from '../payment-link';
import { PaymentPageComponent } from '../payment-page.component';

/** The id of a service that can't pay anything out, as cash on delivery can't. */
const NO_PAYOUT = 12;

/** The member's cash is paid out to an account with one of the region's services. Nothing in the app leads here. */
@Component({
  selector: 'app-redeem-payment-ios',
  imports: [EmptyStateComponent, IconDirective, ListStateComponent, PaymentPageComponent, WithdrawalFormComponent],
  providers: [pageMessages],
  template: `
    <app-payment-page heading="Withdraw Cash" [signIn]="signIn">
      @if (isSent() || isClosed()) {
        <app-empty-state
          [icon]="isSent() ? 'check-circle' : 'account-balance-wallet'"
          [text]="isSent() ? 'Your request has been sent.' : 'This page is closed.'"
        >
          <span>You can go back to the Lumavo app now.</span>
        </app-empty-state>
      } @else {
        <button type="button" class="icon-button" aria-label="Close" (click)="isClosed.set(true)">
          <ion-icon name="close" />
        </button>
        <app-withdrawal-form
          placeholder="00"
          [request]="request"
          [services]="paymentServices.rows()"
          (submitted)="submitRequest()"
        >
          <app-list-state [list]="paymentServices" />
        </app-withdrawal-form>
      }
    </app-payment-page>
  `,
  styles: `
    button {
      position: absolute;
      top: calc(var(--ion-safe-area-top, 0px) + var(--space-2));
      right: var(--space-2);
    }
  `,
})
export class RedeemPaymentIosComponent {
  readonly regionID = input('', { transform: text });
  /** What the member has. */
  readonly Amount = input('', { transform: text });
  /**
   * This and token have the names that LinkSignIn expects, which is why the component can pass
   * itself as the link.
   */
  readonly memberID = input('', { transform: text });
  readonly token = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);

  protected readonly signIn = new LinkSignIn(this, (memberID, token) =>
    this.authentication.AuthenticateMemberID(memberID, token),
  );
  /**
   * The key is undefined until the sign-in is accepted, so the region is not known to the list
   * before. unlessRefused has to come first, because the filter relies on a reply that has data.
   * Whatever the region offers, a service with the id 12 is dropped, as is cash on delivery.
   */
  protected readonly paymentServices = loadedList(
    () => (this.signIn.isAccepted() ? Number(this.regionID()) : undefined),
    (regionID) =>
      this.api.GetPaymentRegionServices(regionID).pipe(
        unlessRefused(),
        map((reply) => ({
          ...reply,
          data: reply.data.filter(({ id }) => id !== NO_PAYOUT && id !== PaymentService.cashOnDelivery),
        })),
      ),
  );
  /**
   * Gets the signal, not its value: the amount is still an empty text while the fields are set up.
   */
  protected readonly request = new WithdrawalRequest(this.Amount);
  protected readonly isSent = signal(false);
  /**
   * If the member closes the page while a request is on its way, the notice of the closed page
   * shows first. Once the request has succeeded, isSent takes precedence in the template and the
   * text changes to the one about the sent request.
   */
  protected readonly isClosed = signal(false);
  /**
   * Undefined while the form is not on the page, hence the optional calls below.
   */
  private readonly form = viewChild(WithdrawalFormComponent);

  /** Has the member confirm a card by its security code. Nothing depends on it here. */
  openAcctVerificationModal(cvv: string): void {
    void verifyCard(this.dialogs, { cvv, currency: '', donationAmount: this.Amount() });
  }

  /**
   * The checks run in the order amount, service, account, and the first problem ends the method
   * with one warning. The service has to be checked before the account, whose warning contains the
   * name of the service.
   */
  protected submitRequest(): void {
    const service = this.request.service();
    // An account of spaces alone becomes an empty text and counts as missing.
    const account = this.request.account().trim();
    // An amount that is missing from the link counts as 0, since Number makes 0 of an empty text.
    const problem = this.request.problemWith(Number(this.Amount()));
    if (problem) {
      this.form()?.focusAmount();
      return this.notifications.showWarning(problem);
    }
    if (!service) return this.notifications.showWarning('Please select all required fields');
    if (!account) {
      this.form()?.account()?.focus();
      return this.notifications.showWarning(`You must enter your ${service.serviceName} ID/Number`);
    }
    void this.request.sending.run(async () => {
      await this.request.submit(service, account, {}, 'Please try again later. Thanks');
      // Reached only when submit has succeeded. If it fails, the form stays with what was entered.
      this.isSent.set(true);
    });
  }
}
