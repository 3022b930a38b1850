import { computed, Signal, signal } from '@angular/core';

import { toCents } from '../../../helpers/payments/to-cents';
import { ProductModel, ProductVariant } from '../../../models/product.model';
import { inStock, optionsOf, ProductOption, stockOf } from './product-options';

export type ProductChoice = ReturnType<typeof productChoice>;

/** What the member chooses of a product: colour, size and quantity. It stays when the product is loaded again. */
export function productChoice(product: Signal<ProductModel | undefined>) {
  const options = computed(() => {
    const known = product();
    return known ? optionsOf(known) : [];
  });
  const optionID = signal(0);
  const option = computed(() => options().find(({ variant }) => variant.id === optionID()) ?? options()[0]);
  const sizeID = signal(0);
  const size = computed(() => {
    const sizes = option()?.sizes ?? [];
    return sizes.find(({ id }) => id === sizeID()) ?? sizes[0];
  });
  const shown = computed(() => size() ?? option()?.variant ?? product());
  const stock = computed(() => stockOf(shown() ?? {}));
  const wanted = signal(1);
  const quantity = computed(() => inStock(wanted(), stock()));

  return {
    options,
    option,
    size,
    /** What is bought: the size, else the option, else the product itself. */
    shown,
    /** The pictures of the option, whatever size is chosen. */
    pictures: computed(() => {
      const pictures = option()?.variant.ProductImages?.map(({ url }) => url);
      return pictures?.length ? pictures : [shown()?.image ?? ''];
    }),
    stock,
    quantity,
    amount: computed(() => toCents((shown()?.price ?? 0) * quantity())),

    selectColorOption: (chosen: ProductOption) => {
      optionID.set(chosen.variant.id);
      sizeID.set(0);
      if (chosen.sizes.length) wanted.set(1);
    },
    selectSize: (chosen: ProductVariant) => {
      sizeID.set(chosen.id);
      wanted.set(1);
    },
    changeQuantity: (by: 1 | -1) => wanted.set(quantity() + by),
  };
}
