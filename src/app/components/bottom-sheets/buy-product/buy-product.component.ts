import { ProductModel } from '../../../models/product.model';
import { Sheets } from '../../../services/sheets';

/** Lets the member choose colour, size and quantity, and buy at once or put it into the cart. */
export function buyProduct(sheets: Sheets, product: ProductModel): Promise<void> {
  return Promise.reject(new Error(JSON.stringify([sheets, product])));
}
