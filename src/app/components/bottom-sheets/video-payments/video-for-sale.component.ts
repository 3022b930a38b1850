import { Component, input, output } from '@angular/core';

import { ThankYouComponent } from '../../../common-components/payment/thank-you.component';
import { videoPurchase } from './video-purchase';

/** What the member reads of a video that is bought: its price, and the thanks. In between, the payment takes its place. */
@Component({
  selector: 'app-video-for-sale',
  imports: [ThankYouComponent],
  template: `
    @let flow = purchase().flow;
    @if (flow.stage() === 'services') {
      <p>
        Pay <strong>{{ purchase().currency() }} {{ purchase().price() }}</strong> to buy this video
      </p>
    } @else if (flow.stage() === 'paid') {
      <app-thank-you heading="Thank you !" [wayOn]="wayOn()" [flow]="flow" (goOn)="goOn.emit()">
        @let isRequested = flow.way() === 'request';
        <p>
          {{ isRequested ? "You've requested" : "You've bought" }} this video for {{ purchase().currency() }}
          {{ flow.paidSum() }}
        </p>
        @if (!isRequested) {
          <p class="quiet">Video has been added to your purchased videos library.</p>
        }
      </app-thank-you>
    }
  `,
  styles: 'p { margin: 0 0 var(--space-4); }',
})
export class VideoForSaleComponent {
  readonly purchase = input.required<ReturnType<typeof videoPurchase>>();
  /** What the last button says. */
  readonly wayOn = input.required<string>();
  readonly goOn = output();
}
