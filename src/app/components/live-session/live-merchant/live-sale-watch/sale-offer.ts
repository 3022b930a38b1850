import { computed, inject, linkedSignal } from '@angular/core';
import { map, of, repeat, skip } from 'rxjs';

import { lessOften } from '../../../../helpers/less-often';
import { whileVisited } from '../../../../helpers/pages/while-visited';
import { boughtBy } from '../../../../helpers/payments/purchase-news';
import { LiveSocketMessage } from '../../../../models/live-socket-message.model';
import { ProductModel } from '../../../../models/product.model';
import { ApiService } from '../../../../services/api.service';
import { loadedList } from '../../../../services/lists/loaded-list';
import { loadedValue } from '../../../../services/lists/loaded-value';
import { WatchedSession } from '../../watched-session';

/** Milliseconds after which the back end is first asked again for a product that is sold out, or could not be looked up. */
const ASK_AGAIN = 10_000;

/** What the messages of a sale may carry. */
interface News {
  readonly product?: Pick<ProductModel, 'id'>;
  readonly productId?: number;
  readonly quantity?: number;
  readonly description?: string;
  readonly productCount?: number;
}

const newsIn = ({ data }: LiveSocketMessage) => (data ?? {}) as News;

/**
 * What a live sale offers, and what its host shows. In the room anybody can say anything: of a product only its id is taken
 * from there, and the back end is asked for it.
 */
export class SaleOffer {
  private readonly api = inject(ApiService);

  private readonly saleID = () => this.live.record()?.id;
  private readonly products = loadedList(this.saleID, (id) => this.api.GetLiveSessionProducts(id));
  /** How many there are. An empty list changes nothing: the room may have told of the first one since. */
  readonly count = linkedSignal<readonly ProductModel[], number>({
    source: this.products.rows,
    computation: (products, before) => products.length || (before?.value ?? 0),
  });
  /** The id of the product on show; 0 for none. Until the room has told, it is the last one that the back end marks. */
  private readonly shownID = linkedSignal<readonly ProductModel[], number | undefined>({
    source: this.products.rows,
    computation: (products, before) =>
      before?.value ?? products.filter(({ isCurrentProduct }) => isCurrentProduct).at(-1)?.id,
  });
  private readonly loaded = loadedValue(
    () => (this.saleID() && this.shownID() ? this.shownID() : undefined),
    (id) =>
      this.api
        .GetLiveSessionProducts(this.saleID() ?? 0, id)
        .pipe(map((reply) => ({ ...reply, data: reply.data?.[0] }))),
  );
  /** The product on show, less what has been bought since it was loaded. */
  readonly shown = linkedSignal(() => this.loaded());

  constructor(private readonly live: Pick<WatchedSession, 'record'>) {
    // The room hears nothing of products that are given back: while the one on show is sold out, the back end is asked.
    const missing = computed(() => {
      const { totalQuantity = 1 } = this.shown() ?? { totalQuantity: 0 };
      return this.shownID() && totalQuantity <= 0 ? this.shownID() : undefined;
    });
    whileVisited(missing, (_, stay) => {
      const asking = of(true).pipe(repeat({ delay: lessOften(ASK_AGAIN) }), skip(1));
      stay.add(asking.subscribe(() => this.loaded.reload()));
    });
  }

  hear(message: LiveSocketMessage): void {
    const news = newsIn(message);
    switch (message.event) {
      case 'pinProduct':
        if (!news.product?.id) return;
        this.shownID.set(news.product.id);
        // Also the same one again: its price may be another.
        this.loaded.reload();
        break;
      case 'unPinProduct':
        this.shownID.set(0);
        break;
      case 'changeQuantity':
        this.shown.update((product) => product && afterPurchase(product, news));
        break;
      case 'importProductCount':
        this.count.update((count) => news.productCount ?? count);
        break;
      default:
    }
  }

  /** For who joins the room late, the last word on what is shown counts. */
  remember(messages: readonly LiveSocketMessage[]): void {
    const words = messages.filter(
      (message) => message.event === 'unPinProduct' || (message.event === 'pinProduct' && newsIn(message).product?.id),
    );
    for (const word of words.slice(-1)) this.hear(word);
  }

  reload(): void {
    this.products.reload();
    this.loaded.reload();
  }
}

function afterPurchase(product: ProductModel, { productId, quantity = 0, description }: News): ProductModel {
  // A variant is announced with the id of its product, anything else only by its name.
  const isMeant = productId === product.id || description?.startsWith(boughtBy(product.name));
  if (!isMeant || product.totalQuantity === undefined) return product;
  return { ...product, totalQuantity: product.totalQuantity - quantity };
}
