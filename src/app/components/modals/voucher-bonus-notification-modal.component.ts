import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular';

import { PictureComponent } from '../../common-components/picture.component';
import { IconDirective } from '../../helpers/icon.directive';
import { BonusVoucher } from '../../models/user.model';
import { Dialogs } from '../../services/dialogs';
import { injectOverlay } from '../../services/overlays';
import { DialogHeaderComponent } from './dialog-header.component';

/** A picture with what the opener wants around it. */
@Component({
  selector: 'app-voucher-bonus-notification-modal',
  imports: [DialogHeaderComponent, IconDirective, IonButton, PictureComponent],
  template: `
    @if (showHeader()) {
      <app-dialog-header [heading]="title()" (closed)="dialog.close()" />
    }
    @if (showBodyImage()) {
      <app-picture [src]="data()?.image" [alt]="title()" />
    }
    @if (showBodyText()) {
      <p>{{ data()?.text }}</p>
    }
    @if (showFooter()) {
      @if (showCenterCloseButton()) {
        <button type="button" class="icon-button" [attr.aria-label]="closeButtonText()" (click)="closeByFooter()">
          <ion-icon name="close" />
        </button>
      } @else {
        <div class="dialog-buttons">
          @if (showCloseButton()) {
            <ion-button fill="clear" (click)="closeByFooter()">{{ closeButtonText() }}</ion-button>
          }
          @if (showOkButton()) {
            <ion-button (click)="closeByFooter()">{{ okButtonText() }}</ion-button>
          }
        </div>
      }
    }
  `,
  styleUrl: './voucher-bonus-notification-modal.component.scss',
})
export class VoucherBonusNotificationModalComponent {
  readonly showHeader = input(false);
  readonly title = input('');
  readonly showBodyImage = input(false);
  readonly showBodyText = input(false);
  readonly data = input<{ image?: string; text?: string }>();
  readonly showFooter = input(false);
  /** Shows a round button in place of the one with a text. */
  readonly showCenterCloseButton = input(false);
  readonly showCloseButton = input(false);
  readonly closeButtonText = input('Close');
  readonly showOkButton = input(false);
  readonly okButtonText = input('Collect');

  protected readonly dialog = injectOverlay<true>();

  protected closeByFooter(): void {
    this.dialog.close(true);
  }
}

/** Shows the picture of a bonus voucher. Answers whether the member has seen it: closed by the round button. */
export async function showVoucherNotice(dialogs: Dialogs, voucher: BonusVoucher): Promise<boolean> {
  const isSeen: true | undefined = await dialogs.open(
    VoucherBonusNotificationModalComponent,
    { title: 'Congratulation', data: voucher, showBodyImage: true, showFooter: true, showCenterCloseButton: true },
    { label: 'Congratulation', static: true, cssClass: 'voucher-modal' },
  );
  return !!isSeen;
}
