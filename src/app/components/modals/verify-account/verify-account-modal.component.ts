import { Component, computed, DestroyRef, inject, input, OnInit, signal } from '@angular/core';
import { IonButton, IonSpinner } from '@ionic/angular';
import { catchError, map, Observable, throwError } from 'rxjs';

import { IconDirective } from '../../../helpers/icon.directive';
import { Reply } from '../../../models/reply.model';
import { Phone } from '../../../native/phone';
import { ApiService } from '../../../services/api.service';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { NotificationService } from '../../../services/notification.service';
import { injectOverlay, Inputs } from '../../../services/overlays';
import { UnknownOutcome } from '../../../services/rest-client';
import { SharedService } from '../../../services/shared.service';
import { confirmRegion } from '../confirm-region';
import { DialogHeaderComponent } from '../dialog-header.component';
import { MemberPhone } from '../one-time-code/member-phone';
import { oneTimeCode } from '../one-time-code/one-time-code';
import { OneTimeCodeComponent } from '../one-time-code/one-time-code.component';
import { isAccountConfirmed } from './is-account-confirmed';
import { PhoneEntryComponent } from './phone-entry.component';

/** Confirms the member's account by a code that is sent to a phone number or an e-mail address. */
@Component({
  selector: 'app-verify-account-modal',
  imports: [DialogHeaderComponent, IconDirective, IonButton, IonSpinner, OneTimeCodeComponent, PhoneEntryComponent],
  providers: [MemberPhone],
  templateUrl: './verify-account-modal.component.html',
})
export class VerifyAccountModalComponent implements OnInit {
  /** "phone" fixes the number. Without an option the member chooses region and number. */
  readonly option = input<'email' | 'phone'>();
  readonly email = input<string>();
  /** The national number. */
  readonly phone = input<string>();
  readonly country_code = input<string>();
  /** Shown in front of the number. */
  readonly calling_code = input<string>();
  /** The member is about to close the account, and goes on with that. */
  readonly from_delete_modal = input(false);

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly dialogs = inject(Dialogs);
  private readonly notifications = inject(NotificationService);
  private readonly nativePhone = inject(Phone);
  private readonly shared = inject(SharedService);
  protected readonly dialog = injectOverlay<'success'>();
  protected readonly target = inject(MemberPhone);

  /** Where the code has been sent to. */
  protected readonly selectedOption = signal<'phone' | 'email' | undefined>(undefined);
  protected readonly verified = signal(false);
  /** The member doesn't want to move to the country of the new number, and so keeps the earlier one. */
  protected readonly isDeclined = signal(false);
  protected readonly otp = oneTimeCode({
    send: () =>
      this.api.sendOTP({
        ...this.receiver(),
        email: this.email(),
        member_email: this.email(),
        member_phone: this.target.phoneNumber() || undefined,
        countryCode: this.country_code(),
        purpose: 'Member Verification',
      }),
    sentText: (message) => (this.nativePhone.isNativeShell ? message : this.sentText()),
    check: (otp) =>
      this.api.verifyOTP({ otp, ...this.receiver() }).pipe(catchError((failure) => this.askForAccount(failure))),
  });

  protected readonly title = computed(() => {
    if (this.verified()) return 'Verified!';
    if (!this.selectedOption()) return this.option() === 'email' ? 'Email Verification' : 'Account Verification';
    return this.selectedOption() === 'email' ? 'Verify Email' : 'Verify Phone Number';
  });

  ngOnInit(): void {
    this.target.start({ phone: this.phone(), country_code: this.country_code() });
  }

  protected sendTo(option: 'phone' | 'email'): void {
    this.selectedOption.set(option);
    this.otp.sendOtp();
  }

  protected verifyOtp(): void {
    const check = this.otp.verifyOtp(async ({ status, message }) => {
      if (status !== 'success') return this.notifications.showWarning(message);
      this.confirmAccount();
      this.notifications.showSuccess(message);
      if (this.selectedOption() === 'phone') await this.confirmNumber();
      if (this.from_delete_modal()) {
        this.shared.OTPConfirm(true);
        this.dialog.close('success');
      } else {
        this.verified.set(true);
      }
    });
    this.target.check(check);
  }

  private async confirmNumber(): Promise<void> {
    if (this.target.moves) {
      // The profile asks about the new country when it is saved.
      if (this.option() === 'phone' || this.from_delete_modal() || this.destroyRef.destroyed) return;
      if (!(await confirmRegion(this.dialogs))) {
        this.isDeclined.set(true);
        void this.target.takeBack();
        return;
      }
    }
    this.target.confirm();
  }

  private confirmAccount(): void {
    localStorage.setItem('is_account_confirmed', '1');
    this.authentication.changeMember(({ memberInfo }) => {
      if (memberInfo) memberInfo.isAccountConfirmed = true;
    });
    if (this.selectedOption() === 'email') {
      this.shared.emailVerified = true;
      this.shared.setEmailVerified(true);
    } else {
      this.shared.phoneVerified = true;
      this.shared.setPhoneVerified(true);
    }
    this.shared.emitValue('1');
  }

  /** Without an answer to the code, the account tells whether it was right, unless it was confirmed before. */
  private askForAccount(failure: unknown): Observable<Reply> {
    if (!(failure instanceof UnknownOutcome) || isAccountConfirmed()) return throwError(() => failure);
    return this.authentication.reloadAccount().pipe(
      map(() => {
        if (!this.authentication.currentUserValue?.isAccountConfirmed) throw failure;
        return { status: 'success', message: 'Your account has been verified.', data: null };
      }),
    );
  }

  private receiver() {
    return {
      member_id: this.authentication.memberID,
      target_device: this.selectedOption() ?? 'phone',
    };
  }

  private sentText(): string {
    return this.selectedOption() === 'email' ? 'OTP sent to email.' : 'OTP sent to mobile number.';
  }
}

/** Verifies a phone number or an e-mail address. `SharedService` tells who listens that it has succeeded. */
export async function verifyAccount(dialogs: Dialogs, inputs: Inputs<VerifyAccountModalComponent> = {}): Promise<void> {
  await dialogs.open(VerifyAccountModalComponent, inputs, {
    label: 'Account Verification',
    static: true,
  });
}
