/*
 * Loads what the stores deliver for one purchase, and leads from there to a chat with a store or
 * to the reviews of a product. The id in `data` decides what is loaded. The same request runs
 * again when the member returns to the page or the app, or when `SharedService` reports a review.
 * Since that can repeat a refusal, `tellRefusal` remembers the last refused id and shows its alert
 * only once.
 */
import { Component, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { AlertController, IonButton, IonContent } from '@ionic/angular';
import { tap } from 'rxjs';

import { environment } from '../../../environments/environment';
import { EmptyStateComponent } from '../../common-components/empty-state.component';
import { ListStateComponent } from '../../common-components/list-state.component';
import { PictureComponent } from '../../common-components/picture.component';
import { unlessRefused } from '../../helpers/accepted';
import { onReturn } from '../../helpers/pages/on-visit';
import { idFrom } from '../../helpers/utils';
import { eMarketplacestatus } from '../../models/marketplace-status.model';
import { StoreOrder, StoreOrderItem } from '../../models/order.model';
import { Reply } from '../../models/reply.model';
import { DateTextPipe } from '../../pipes/date-text.pipe';
import { ApiService } from '../../services/api.service';
import { onAppReturn } from '../../services/app-returns';
import { loadedList } from '../../services/lists/loaded-list';
import { SharedService } from '../../services/shared.service';
import { badgeColourOf, money } from './order-lines';

/** One purchase: what each store delivers, and what the member can do about it. */
@Component({
  selector: 'app-purchase-product-list',
  imports: [DateTextPipe, EmptyStateComponent, IonButton, IonContent, ListStateComponent, PictureComponent],
  templateUrl: './purchase-product-list.component.html',
  styleUrl: './purchase-product-list.component.scss',
})
export class PurchaseProductListComponent {
  /** The head id of the order. */
  readonly data = input<string>();

  private readonly alerts = inject(AlertController);
  private readonly api = inject(ApiService);
  private readonly router = inject(Router);

  /**
   * `tap` has to stand before `unlessRefused`: `tellRefusal` needs the reply as it came, whatever
   * its status.
   */
  protected readonly orders = loadedList(
    () => idFrom(this.data()),
    (head_id) =>
      this.api.GetOrderDetailsByPOHeadID(head_id).pipe(
        tap((reply) => this.tellRefusal(reply, head_id)),
        unlessRefused(),
      ),
    // The member may have reviewed something, also when the answer comes after the way back.
    onReturn,
    // Or approved a payment in another app.
    onAppReturn,
  );

  /** The order whose refusal the member has read already. */
  private refusedID?: number | undefined;

  /**
   * A template reaches only the members of its component, so imported constants and functions need
   * a field here.
   */
  protected readonly defaultLogo = environment.defaultLogo;
  protected readonly paid = eMarketplacestatus.Paid;
  protected readonly money = money;
  protected readonly badgeColourOf = badgeColourOf;

  constructor() {
    // `takeUntilDestroyed` without an argument works only in an injection context such as the
    // constructor. It ends the subscription with the page; otherwise a later review would still
    // reload the list of a page that is gone.
    inject(SharedService)
      .reviewed.pipe(takeUntilDestroyed())
      .subscribe(() => this.orders.reload());
  }

  protected startChat({ store_id: id }: StoreOrder): void {
    void this.router.navigate(['/chat'], { queryParams: { id } });
  }

  /**
   * The store's id travels as `channel_id`, here and in `giveReview`.
   */
  protected checkReview({ store_id: channel_id }: StoreOrder, { product_id }: StoreOrderItem): void {
    void this.router.navigate(['/reviews'], { queryParams: { channel_id, product_id } });
  }

  /**
   * Two ids of the item go along: `product_id` for the product and the item's own `id` as
   * `po_item_id`. The `head_id` comes from the page's input, as it does for loading.
   */
  protected giveReview({ store_id: channel_id }: StoreOrder, { product_id, id: po_item_id }: StoreOrderItem): void {
    const head_id = idFrom(this.data());
    void this.router.navigate(['/add-review'], { queryParams: { channel_id, product_id, po_item_id, head_id } });
  }

  /** Tells the member of the refusal once, however often the order is asked for again. */
  private tellRefusal({ status }: Reply, id: number): void {
    // Has to be read before the next line overwrites the id. Refusals of order 7 twice in a row
    // give one alert. With a success between them they give two, because success clears the id.
    // Only the last id is kept, so refusals of 7, 8 and 7 give three.
    const isKnown = this.refusedID === id;
    this.refusedID = status === 'success' ? undefined : id;
    if (status === 'success' || isKnown) return;
    void this.alerts
      .create({ message: `Some Error Occured!${status}`, buttons: ['OK'] })
      .then((alert) => alert.present());
  }
}
