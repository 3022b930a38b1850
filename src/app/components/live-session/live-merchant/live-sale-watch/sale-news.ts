import { boughtBy } from '../../../../helpers/payments/purchase-news';
import { LiveSocketMessage } from '../../../../models/live-socket-message.model';
import { ProductModel } from '../../../../models/product.model';

/** What the screen of a live sale tells of it beside the chat. */
export interface SaleState {
  /** The one that the host shows. */
  readonly currentProduct?: ProductModel | undefined;
  readonly productCount: number;
}

/** What the messages of a sale may carry. */
interface News {
  readonly product?: ProductModel;
  readonly productId?: number;
  readonly quantity?: number;
  readonly description?: string;
  readonly productCount?: number;
}

const newsIn = ({ data }: LiveSocketMessage) => (data ?? {}) as News;

/** The sale after the back end has listed what it offers. An empty list changes nothing. */
export function afterLoading(sale: SaleState, products: readonly ProductModel[]): SaleState {
  if (!products.length) return sale;
  const currentProduct = products.filter(({ isCurrentProduct }) => isCurrentProduct).at(-1) ?? sale.currentProduct;
  return { ...sale, productCount: products.length, currentProduct };
}

/** The sale after something was said in its room. */
export function afterMessage(sale: SaleState, message: LiveSocketMessage): SaleState {
  const news = newsIn(message);
  switch (message.event) {
    case 'pinProduct':
      return news.product?.id ? { ...sale, currentProduct: news.product } : sale;
    case 'unPinProduct':
      return { ...sale, currentProduct: undefined };
    case 'changeQuantity':
      return { ...sale, currentProduct: sale.currentProduct && afterPurchase(sale.currentProduct, news) };
    case 'importProductCount':
      return { ...sale, productCount: news.productCount ?? sale.productCount };
    default:
      return sale;
  }
}

/** The sale as somebody finds it who joins its room late: the last word on what is shown counts. */
export function afterHistory(sale: SaleState, messages: readonly LiveSocketMessage[]): SaleState {
  const last = messages
    .filter(
      (message) => message.event === 'unPinProduct' || (message.event === 'pinProduct' && newsIn(message).product?.id),
    )
    .at(-1);
  if (!last) return sale;
  const currentProduct = last.event === 'pinProduct' ? newsIn(last).product : undefined;
  // What was loaded of the same product knows of the purchases since.
  return currentProduct?.id === sale.currentProduct?.id ? sale : { ...sale, currentProduct };
}

function afterPurchase(product: ProductModel, { productId, quantity = 0, description }: News): ProductModel {
  // A variant is announced with the id of its product, anything else only by its name.
  const isMeant = productId === product.id || description?.startsWith(boughtBy(product.name));
  if (!isMeant || product.totalQuantity === undefined) return product;
  return { ...product, totalQuantity: product.totalQuantity - quantity };
}
