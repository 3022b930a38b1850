/*
 * Runs the member's side of a live sale: what is on show, what it costs, what the member has
 * bought, and the ways to buy, follow, share and leave. Messages of the room go through
 * WatchedSession to SaleOffer, and the signals for the screen are computed from there. The
 * member's orders are a list of their own, loaded by the id of the record. After a sheet or a
 * return to the page, the offer and the orders are both loaded again, because the room's messages
 * alone don't settle them.
 */
import { Component, computed, inject, input, signal } from '@angular/core';
import { Subscription } from 'rxjs';

import { accepted, noneIfRefused, Refusal } from '../../../../helpers/accepted';
import { IconDirective } from '../../../../helpers/icon.directive';
import { publicLink } from '../../../../helpers/links/public-link';
import { onReturn, onVisit } from '../../../../helpers/pages/on-visit';
import { LiveSocketMessage } from '../../../../models/live-socket-message.model';
import { ProductModel } from '../../../../models/product.model';
import { ApiService } from '../../../../services/api.service';
import { AuthenticationService } from '../../../../services/authentication.service';
import { Dialogs } from '../../../../services/dialogs';
import { loadedList } from '../../../../services/lists/loaded-list';
import { saleCurrency } from '../../../../services/live/sale-currency';
import { oneAtATime } from '../../../../services/one-at-a-time';
import { SharedService } from '../../../../services/shared.service';
import { Sheets } from '../../../../services/sheets';
import { Subscriptions } from '../../../../services/subscriptions';
import { buyProduct } from '../../../bottom-sheets/buy-product/buy-product.component';
import { confirm } from '../../../modals/confirmdialogs.component';
import { accountConfirmed } from '../../../modals/verify-account/account-gate';
import { WatchedSession } from '../../watched-session';
import { WatchedSessionComponent } from '../../watched-session.component';
import { showSaleProducts } from '../product-list/product-list.component';
import { showSaleOrders } from '../purchaseorderlist/purchaseorderlist.component';
import { PinnedProductComponent } from './pinned-product.component';
import { SaleOffer } from './sale-offer';

/** A store sells live: the member watches, talks, and buys what the host shows. */
@Component({
  selector: 'app-live-sale-watch',
  imports: [IconDirective, PinnedProductComponent, WatchedSessionComponent],
  templateUrl: './live-sale-watch.component.html',
})
export class LiveSaleWatchComponent {
  /** The stream id. */
  readonly liveSessionID = input<string>();
  readonly community_name = input<string>();
  readonly community_logo = input<string>();
  readonly community_id = input<string>();
  readonly community_title = input<string>();
  /** The row id: products and purchases go by it. */
  readonly id = input<string>();

  private readonly api = inject(ApiService);
  private readonly authentication = inject(AuthenticationService);
  private readonly dialogs = inject(Dialogs);
  private readonly sheets = inject(Sheets);
  private readonly subscriptions = inject(Subscriptions);

  /**
   * Looks up the offer only when a message comes, because the offer is built later, from the live
   * session that takes this handler. The field has to stand above live, whose table of handlers
   * reads it at once.
   */
  private readonly hear = (message: LiveSocketMessage) => this.offer.hear(message);
  protected readonly live = new WatchedSession(this, {
    lists: ['chat', 'join', 'buy'],
    onSaid: {
      pinProduct: this.hear,
      unPinProduct: this.hear,
      changeQuantity: this.hear,
      // Counted by the back end alone: the room may tell of a purchase long after it, or not at all.
      buy: ({ socket_user_id }) => {
        // String makes both sides text, so that account 12 matches '12'. Purchases of others leave
        // this list alone.
        if (socket_user_id === String(this.authentication.accountID)) this.orders.reload();
      },
      importProductCount: this.hear,
    },
    // Older messages go in together and not one by one through hear: the loaded stock already
    // contains the purchases they tell of, which must not be subtracted twice.
    onRemembered: (messages) => this.offer.remember(messages),
    onReturn: () => this.reload(),
  });
  protected readonly offer = new SaleOffer(this.live);
  /** What the member has bought here. */
  private readonly orders = loadedList(
    () => this.live.record()?.id,
    (id) => this.api.GetLiveSessionPurchaseItems(id, this.authentication.memberID),
  );
  /**
   * A dash stands for a number that isn't known, while loading and after a failure. A 0 would
   * claim that nothing was bought.
   */
  protected readonly orderCount = computed(() =>
    this.orders.isLoading() || this.orders.failed() ? '–' : this.orders.rows().length,
  );
  /**
   * Gets a function, so the id is read when it is needed and not while the fields are set up.
   */
  protected readonly currency = saleCurrency(() => this.live.session().community_id);
  /** The product on show, if there is any. What has no price is not for sale yet. */
  protected readonly onShow = computed(() => {
    // Gives a list of one or none. A price of 0 counts as no price, and then the announcement is
    // empty, too.
    const product = this.offer.shown();
    return product?.price ? [product] : [];
  });
  /** Tells who can't see it what has come, has another price or is sold out. */
  protected readonly announcement = computed(() => {
    const [product] = this.onShow();
    if (!product) return '';
    // For a cap at 900 in USD with a stock of 0 the words are 'On show: Cap, USD 900, sold out'. A
    // stock that isn't known adds nothing.
    const stock = product.totalQuantity === 0 ? ', sold out' : '';
    return `On show: ${product.name}, ${this.currency()} ${product.price}${stock}`;
  });
  protected readonly showCurrentProduct = signal(true);
  protected readonly buying = oneAtATime();
  private readonly following = oneAtATime();
  private visit = new Subscription();

  constructor() {
    // Injected here because the callback below may run outside the injection context.
    const { onEndStoreLiveSession } = inject(SharedService);
    onVisit((visit) => {
      // Kept for openBuyProduct, which has to notice that the member has left while it waited.
      this.visit = visit;
      visit.add(onEndStoreLiveSession.subscribe(() => void this.confirmLeaveSession()));
    });
    onReturn(() => this.reload());
  }

  protected openBuyProduct({ id }: ProductModel): void {
    // Only the account check and the request count as busy. The sheet isn't awaited, so the run is
    // over while the sheet is still open.
    void this.buying.run(async () => {
      if (!(await accountConfirmed(this.dialogs))) return;
      // Held in a constant, since the field may point to a newer visit by the time the answer
      // comes. The old one still tells that it is closed.
      const { visit } = this;
      const session = this.live.session();
      // Its price and stock may have changed since it was shown.
      const { data } = await accepted(this.api.GetLiveSessionProducts(session.id, id).pipe(noneIfRefused()));
      // Without this, a late answer would open the sheet over another page.
      if (visit.closed) return;
      const product = data?.[0];
      if (!product) {
        // Comes before the throw, which ends the run. It lets the screen catch up with what is
        // still sold.
        this.offer.reload();
        throw new Refusal('This product is no longer for sale here.');
      }
      // What was bought without an answer is in the list, too.
      void buyProduct(this.sheets, product, { session, room: this.live.room.voice }).then(() => this.reload());
    });
  }

  protected async openProductListWin(): Promise<void> {
    // The reload has to wait for the sheet, as purchases made in it change both the stock and the
    // orders.
    await showSaleProducts(this.sheets, { session: this.live.session(), room: this.live.room.voice });
    this.reload();
  }

  protected async openPurchaseOrderList(): Promise<void> {
    await showSaleOrders(this.sheets, this.live.session());
    this.reload();
  }

  protected async confirmLeaveSession(): Promise<void> {
    const question = { title: 'Confirm!', message: 'Are you sure you want to end current live session?' };
    // A function and not a value, so that confirm can ask again while the question is open. A
    // session that has already ended is left without a question.
    const isOn = () => !this.live.hasEnded();
    if (!isOn() || (await confirm(this.dialogs, question, isOn))) this.live.leave();
  }

  protected shareSession(): void {
    this.live.share('Hey, come and join live sale event on Lumavo', publicLink.liveSale);
  }

  /** Follows the store when the member is sure. */
  async confirmDialogsubscribeChannel(): Promise<void> {
    // Read before the question, so that the answer applies to the store the member was asked
    // about.
    const { community_id: id } = this.live.session();
    if (!(await confirm(this.dialogs, 'Are you sure you want to follow the store?'))) return;
    await this.following.run(() => this.subscriptions.take('join', { id }));
  }

  /** Others may have bought meanwhile. */
  private reload(): void {
    this.offer.reload();
    this.orders.reload();
  }
}
