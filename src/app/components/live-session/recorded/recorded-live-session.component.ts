import { Component, computed, inject, input } from '@angular/core';

import { IconDirective } from '../../../helpers/icon.directive';
import { Sheets } from '../../../services/sheets';
import { LiveSale } from '../../bottom-sheets/buy-product/buy-product.component';
import { showSaleProducts } from '../live-merchant/product-list/product-list.component';
import { showSaleOrders } from '../live-merchant/purchaseorderlist/purchaseorderlist.component';
import { RecordedSessionComponent } from './recorded-session.component';
import { Recording } from './recording';

/** The recording of a store's live sale. What it sold can still be bought. */
@Component({
  selector: 'app-recorded-live-session',
  imports: [IconDirective, RecordedSessionComponent],
  template: `
    <app-recorded-session
      route="recordedlivesession"
      description="Live Sale - Lumavo Media"
      unfollowQuestion="Are you sure you want to unfollow this store?"
      [recording]="recording"
    >
      <button type="button" [disabled]="!isKnown()" (click)="openProducts()">
        <ion-icon name="package-2" /> Products
      </button>
      <button type="button" [disabled]="!isKnown()" (click)="openOrders()">
        <ion-icon name="shopping-cart" /> Cart
      </button>
    </app-recorded-session>
  `,
})
export class RecordedLiveSessionComponent {
  /** The stream id, in links. */
  readonly liveSessionID = input<string>();

  private readonly sheets = inject(Sheets);

  protected readonly recording = new Recording(this.liveSessionID, {
    lists: ['chat', 'join', 'buy'],
    firstReports: { meanwhile: true, atEnd: true },
    laterReports: { atEnd: true },
  });

  /**
   * Products and purchases are loaded by the id of the session. Links and hits of the search don't have it: it comes from the
   * back end.
   */
  protected readonly isKnown = computed(() => !!this.recording.session().id);

  protected openProducts(): void {
    void showSaleProducts(this.sheets, { session: this.sold, room: this.recording.room.voice });
  }

  protected openOrders(): void {
    void showSaleOrders(this.sheets, this.sold);
  }

  private get sold(): LiveSale['session'] {
    const { id = 0, session_id = '', community_id = 0, community_name = '' } = this.recording.session();
    return { id, session_id, community_id, community_name };
  }
}
