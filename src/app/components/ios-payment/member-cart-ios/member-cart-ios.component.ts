/*
 * Offers the cart's checkout in two ways. In the native shell with a member signed in there is no
 * LinkSignIn, and the ordinary checkout shows. Elsewhere a LinkSignIn works on member_id and
 * token, and once it is accepted the remaining inputs become a CartLink, which brings the payment
 * of the linked cart onto the page.
 */
import { Component, computed, effect, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonContent } from '@ionic/angular';

import { CheckoutComponent } from '../../../common-components/checkout/checkout.component';
import { Phone } from '../../../native/phone';
import { AuthenticationService } from '../../../services/authentication.service';
import { NotificationService } from '../../../services/notification.service';
import { readCartLink } from '../../../services/payments/cart-link';
import { LinkSignIn } from '../link-sign-in';
import { cartMessages } from '../page-messages';
import { PaymentPageComponent } from '../payment-page.component';
import { CartPaymentComponent } from './cart-payment.component';

/** The cart of members with an iPhone: the app lets them choose, the browser lets them pay. */
@Component({
  selector: 'app-member-cart-ios',
  imports: [CartPaymentComponent, CheckoutComponent, IonContent, PaymentPageComponent],
  providers: [cartMessages],
  template: `
    @if (signIn) {
      <app-payment-page heading="Checkout" [signIn]="signIn">
        @if (link(); as link) {
          <app-cart-payment [link]="link" />
        }
      </app-payment-page>
    } @else {
      <ion-content>
        <app-checkout class="page" />
      </ion-content>
    }
  `,
})
export class MemberCartIosComponent {
  /**
   * Each of these inputs is a text or missing. The first two serve the sign-in; the other six go
   * to readCartLink under the same names.
   */
  readonly member_id = input<string>();
  readonly token = input<string>();
  readonly live_session_id = input<string>();
  readonly is_direct_pay = input<string>();
  readonly cart_id = input<string>();
  readonly community_ids = input<string>();
  readonly line_ids = input<string>();
  readonly shipping_adress_id = input<string>();

  private readonly authentication = inject(AuthenticationService);
  /**
   * Comes from cartMessages above, so a link that is refused warns with an alert in a browser and
   * with a toast in the native shell.
   */
  private readonly notifications = inject(NotificationService);
  /**
   * Has to stand before signIn, which reads it while the fields are set up. That choice is made
   * once: a session that ends later doesn't turn the checkout into a sign-in by link.
   */
  private readonly isInApp = inject(Phone).isNativeShell;

  /** Missing in the app, where the member is signed in already. */
  protected readonly signIn =
    this.isInApp && this.authentication.memberID
      ? undefined
      : new LinkSignIn(
          { memberID: this.member_id, token: this.token },
          (memberID, token) => this.authentication.authenticateMemberID(memberID, token),
          (message) => this.notifications.showWarning(message),
        );
  /**
   * Undefined until the sign-in is accepted, and again when the session ends, which takes the
   * payment off the page. The member's id comes from the session, not from the address.
   */
  protected readonly link = computed(() =>
    this.signIn?.isAccepted()
      ? readCartLink(this.authentication.memberID, {
          live_session_id: this.live_session_id(),
          is_direct_pay: this.is_direct_pay(),
          cart_id: this.cart_id(),
          community_ids: this.community_ids(),
          line_ids: this.line_ids(),
          shipping_adress_id: this.shipping_adress_id(),
        })
      : undefined,
  );

  constructor() {
    const router = inject(Router);
    // Without signIn a member was there when the page was built, so this leads away once that
    // session is over.
    effect(() => {
      // The route is open to those whom a link has still to sign in.
      if (!this.signIn && !this.authentication.currentUserValue) void router.navigate(['/login']);
    });
  }
}
