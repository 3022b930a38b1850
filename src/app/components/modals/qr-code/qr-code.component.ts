/*
 * Opens a dialog with a QR code, either of a link or of a voucher. For a link the picture is
 * loaded at once. A voucher is redeemed first, when the dialog starts, and only a successful reply
 * fills `voucher`, which in turn releases the picture. Whatever goes wrong on the way ends up in
 * `problem`, so that the dialog has one text to show.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { IonButton } from '@ionic/angular';
import { firstValueFrom } from 'rxjs';

import { environment } from '../../../../environments/environment';
import { PictureComponent } from '../../../common-components/picture.component';
import { IconDirective } from '../../../helpers/icon.directive';
import { Phone } from '../../../native/phone';
import { DateTextPipe } from '../../../pipes/date-text.pipe';
import { AuthenticationService } from '../../../services/authentication.service';
import { Dialogs } from '../../../services/dialogs';
import { oneAtATime } from '../../../services/one-at-a-time';
import { injectOverlay, Inputs } from '../../../services/overlays';
import { UnknownOutcome } from '../../../services/rest-client';
import { DialogHeaderComponent } from '../dialog-header.component';
import { qrCode, QrCodePictureComponent } from './qr-code-picture.component';

const SOMETHING_WRONG = 'Something went wrong. Please try again later.';
const MAY_BE_USED =
  'There was no answer. The voucher may have been redeemed all the same: if it is refused from now on, please contact support.';

/** The QR code of a public link, or of a voucher, which is redeemed first. */
@Component({
  selector: 'app-qr-code',
  imports: [DateTextPipe, DialogHeaderComponent, IconDirective, IonButton, PictureComponent, QrCodePictureComponent],
  templateUrl: './qr-code.component.html',
  styleUrl: './qr-code.component.scss',
})
export class QrCodeComponent implements OnInit {
  /** The link, or the code of the voucher. */
  readonly url = input.required<string>();
  readonly community_name = input('');
  readonly community_logo = input<string | null>();
  /**
   * Decides what opening the dialog does: with true it redeems the code in `url`, which changes
   * data on the back end.
   */
  readonly isvoucher = input(false);

  private readonly authentication = inject(AuthenticationService);
  private readonly phone = inject(Phone);
  private readonly redeeming = oneAtATime();
  /**
   * Empty while nothing was refused. Failures that are thrown are not kept here but in
   * `redeeming`.
   */
  private readonly refusal = signal('');

  protected readonly dialog = injectOverlay();
  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly voucher = signal<{ short_detail: string; expiry_date: string } | undefined>(undefined);
  /**
   * Undefined holds the picture back: a voucher that is not redeemed must not show its code. As
   * soon as `voucher` is set, the same function gives the code; for a link it does so from the
   * start.
   */
  protected readonly code = qrCode(() => (this.isvoucher() && !this.voucher() ? undefined : this.url()));
  /** Why the voucher was not redeemed. */
  protected readonly problem = computed(() => (this.redeeming.failed() ? SOMETHING_WRONG : this.refusal()));
  /**
   * Covers both steps that can fail, the redeeming and the loading of the picture.
   */
  protected readonly isWrong = computed(() => !!this.problem() || this.code.failed());

  ngOnInit(): void {
    // Inputs can be read from here on; in the constructor a required one would still throw.
    if (this.isvoucher()) void this.redeeming.run(() => this.getVoucherDetails());
  }

  /** Only a page in a browser can save the picture. */
  protected saveToGallery(): void {
    // The parameters are encoded, so that a link with its own query stays one value: `a?b=1&c=2`
    // goes in as `a%3Fb%3D1%26c%3D2`. A missing logo becomes an empty text, as null would be
    // written out as "null".
    const query = new URLSearchParams({
      url: this.url(),
      community_name: this.community_name(),
      community_logo: this.community_logo() ?? '',
    });
    this.phone.openOutside(`${environment.mobileUrl}qr-code-main?${query}`);
  }

  private async getVoucherDetails(): Promise<void> {
    const { accountID } = this.authentication;
    const redeemed = this.authentication.UpdateDiscountSerials(this.url(), 0, accountID, 'member');
    try {
      const { status, message, data } = await firstValueFrom(redeemed);
      // Success counts only with data, since the dialog shows the voucher's details. Of the
      // refusals only a 'warning' brings its own words to the member; an 'error', or a success
      // with null as data, gives the general text.
      if (status === 'success' && data) this.voucher.set(data);
      else this.refusal.set(status === 'warning' ? message : SOMETHING_WRONG);
    } catch (failure) {
      // Without an answer nobody knows whether the voucher is used up, so the member must not be
      // told simply to try again. Other failures are thrown on to `redeeming`, where `problem`
      // finds them.
      if (!(failure instanceof UnknownOutcome)) throw failure;
      this.refusal.set(MAY_BE_USED);
    }
  }
}

/** Shows the QR code of a public link under the name and logo of who has published it. */
export async function showQrCode(
  dialogs: Dialogs,
  link: Inputs<QrCodeComponent> & { url: string; community_name: string },
): Promise<void> {
  await open(dialogs, link, 'QR Code');
}

/** Redeems a scanned voucher and shows what the cashier needs. */
export async function redeemVoucher(dialogs: Dialogs, code: string): Promise<void> {
  await open(dialogs, { url: code, isvoucher: true }, 'Voucher');
}

function open(dialogs: Dialogs, inputs: Inputs<QrCodeComponent>, label: string): Promise<unknown> {
  return dialogs.open(QrCodeComponent, inputs, { label, static: true, registered: true });
}
