import { Component, DestroyRef, inject, input, OnInit, signal } from '@angular/core';
import { IonButton, IonSpinner } from '@ionic/angular';

import { environment } from '../../../../environments/environment';
import { IconDirective } from '../../../helpers/icon.directive';
import { SavedCard } from '../../../models/saved-card.model';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { NotificationService } from '../../../services/notification.service';
import { injectOverlay, Inputs } from '../../../services/overlays';
import { DialogHeaderComponent } from '../dialog-header.component';
import { MemberPhone } from '../one-time-code/member-phone';
import { oneTimeCode } from '../one-time-code/one-time-code';
import { OneTimeCodeComponent } from '../one-time-code/one-time-code.component';
import { SecurityCodeComponent } from './security-code.component';

/** Makes sure, before a card payment, that the card is the member's own. */
@Component({
  selector: 'app-verify-card-modal',
  imports: [DialogHeaderComponent, IconDirective, IonButton, IonSpinner, OneTimeCodeComponent, SecurityCodeComponent],
  providers: [MemberPhone],
  templateUrl: './verify-card-modal.component.html',
  styleUrl: './verify-card-modal.component.scss',
})
export class VerifyCardModalComponent implements OnInit {
  /** The security code of a typed card; "oldcard" for a saved one, whose code the member types here. */
  readonly cvv = input.required<string>();
  readonly currency = input.required<string>();
  readonly donationAmount = input.required<number | string>();
  /** The saved card. */
  readonly selectedCC = input<SavedCard>();
  /** Where the code is sent to beside the phone, unless it is the member's own address. */
  readonly email = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialog = injectOverlay<string>();
  private readonly memberInfo = this.authentication.currentUserValue?.memberInfo;
  private readonly memberPhone = inject(MemberPhone);
  private readonly notifications = inject(NotificationService);

  private readonly receiver = { member_id: this.authentication.memberID, target_device: 'phone' } as const;
  protected readonly termsAddress = `${environment.publicSiteUrl}/donation-termsandconditions`;
  /** In memory only: it must never be stored, logged or sent from here. */
  protected readonly creditcardcvv = signal('');
  protected readonly verifycvv = signal(false);
  protected readonly isChecked = signal(false);
  /** Set when the member may try no more codes. */
  protected readonly limit = signal<{ showErrorMessage: string } | undefined>(undefined);
  protected readonly otp = oneTimeCode({
    send: () => {
      const email = this.email() ?? this.memberInfo?.emailAddress;
      return this.api.SendOTPCardVerification({
        ...this.receiver,
        email,
        member_email: email,
        member_phone: this.memberPhone.phoneNumber() || this.memberInfo?.phone,
        purpose: 'Card Verification',
      });
    },
    check: (otp) => this.api.VerifyOTPCreditCard({ otp, ...this.receiver }),
  });

  ngOnInit(): void {
    this.memberPhone.start();
    if (this.cvv() === 'oldcard') return this.verifycvv.set(true);
    this.creditcardcvv.set(this.cvv());
    this.otp.sendOtp();
  }

  protected askForCode(): void {
    this.verifycvv.set(false);
    this.otp.sendOtp();
  }

  protected verifyOtp(): void {
    void this.otp.verifyOtp(({ status, message }) => {
      // The member has closed the dialog: nothing may be paid any more.
      if (this.destroyRef.destroyed) return;
      if (status === 'success') {
        this.notifications.showSuccess(message);
        this.close('1', this.creditcardcvv());
        return;
      }
      this.notifications.showWarning(message);
      this.isChecked.set(false);
      localStorage.setItem('is_card_verified', '0');
      if (status === 'limit_exceeded') this.limit.set({ showErrorMessage: message });
    });
  }

  /** The flag is stored before the opener hears of the close. */
  protected close(isCardVerified: '0' | '1', securityCode?: string): void {
    localStorage.setItem('is_card_verified', isCardVerified);
    this.dialog.close(securityCode);
  }
}

/**
 * Stands before every card payment. Answers the card's security code, for this one payment and never to be stored, or
 * undefined when the card could not be verified: then nothing is paid.
 */
export function verifyCard(
  dialogs: Dialogs,
  payment: Inputs<VerifyCardModalComponent> & { cvv: string; currency: string; donationAmount: number | string },
): Promise<string | undefined> {
  return dialogs.open(VerifyCardModalComponent, payment, {
    label: 'Card Verification',
    static: true,
  });
}
