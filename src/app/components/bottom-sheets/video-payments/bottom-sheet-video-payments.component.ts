/*
 * Sells a video in a sheet. One purchase is created here and shared by the price or thanks above
 * and the payment below, so both follow the same flow. The frame's back button steps back within
 * that flow; once the stage is 'paid' the payment disappears, and the button of the thanks closes
 * the sheet.
 */
import { Component, input } from '@angular/core';

import { PaymentComponent } from '../../../common-components/payment/payment.component';
import { Payable } from '../../../models/payable.model';
import { injectOverlay } from '../../../services/overlays';
import { SheetFrameComponent } from '../sheet-frame.component';
import { VideoForSaleComponent } from './video-for-sale.component';
import { videoPurchase } from './video-purchase';

/** Pay per view. */
@Component({
  selector: 'app-bottom-sheets-payment',
  imports: [PaymentComponent, SheetFrameComponent, VideoForSaleComponent],
  template: `
    @let flow = purchase.flow;
    <app-sheet-frame
      closable
      heading="Buy Video"
      icon="play-circle"
      [canGoBack]="flow.canGoBack()"
      (back)="flow.goBack()"
    >
      <app-video-for-sale wayOn="Continue To Video" [purchase]="purchase" (goOn)="sheet.close()" />
      @if (flow.stage() !== 'paid') {
        <app-payment [flow]="flow" />
      }
    </app-sheet-frame>
  `,
})
export class BottomSheetVideoPaymentsComponent {
  readonly content = input.required<Required<Payable>>();
  readonly price = input.required<number>();

  protected readonly sheet = injectOverlay();
  /**
   * The inputs are passed as signals, not as values: a required input can't be read yet while the
   * fields are initialised.
   */
  protected readonly purchase = videoPurchase({
    content: this.content,
    price: this.price,
    purpose: () => 'content',
    source: 'Mobile',
  });
}
