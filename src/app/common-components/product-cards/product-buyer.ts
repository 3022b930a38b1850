import { inject } from '@angular/core';

import { buyProduct } from '../../components/bottom-sheets/buy-product/buy-product.component';
import { accountConfirmed } from '../../components/modals/verify-account/account-gate';
import { ProductModel } from '../../models/product.model';
import { Dialogs } from '../../services/dialogs';
import { Sheets } from '../../services/sheets';

/** What the picture of a product and the button beside it do: `protected readonly buy = productBuyer()`. */
export function productBuyer(): (product: ProductModel) => Promise<void> {
  const dialogs = inject(Dialogs);
  const sheets = inject(Sheets);
  return async (product) => {
    if (await accountConfirmed(dialogs)) await buyProduct(sheets, product);
  };
}
