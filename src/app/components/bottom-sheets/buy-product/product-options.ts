import { parseJson } from '../../../helpers/parse-json';
import { ProductModel, ProductVariant } from '../../../models/product.model';

/** A colour of a product, or whatever else tells its variants apart, and the sizes to be had in it. */
export interface ProductOption {
  readonly variant: ProductVariant;
  readonly sizes: readonly ProductVariant[];
}

/** Variants that follow each other with the same colour are one option. It has all sizes of that colour. */
export function optionsOf(product: ProductModel): ProductOption[] {
  const variants = variantsOf(product);
  const keyOf = (variant: ProductVariant) =>
    (product.is_live_commerce_prd ? variant.product_identifier : variant.color) ?? '';
  const candidates = variants.filter((variant) => !product.is_live_commerce_prd || keyOf(variant));
  const keys = ['', ...candidates.map(keyOf)];
  const firsts = candidates.filter((_, at) => keys[at] !== keys[at + 1]);
  // Only the first has the rating of the product.
  const rated = variants.map((variant) =>
    firsts.includes(variant) ? { ...variant, rating: variant === firsts[0] ? (product.rating ?? 0) : 0 } : variant,
  );
  return firsts.map((first) => {
    const variant = rated[variants.indexOf(first)] ?? first;
    const isSame = first.is_live_commerce_prd
      ? (other: ProductVariant) => other.product_identifier === first.product_identifier
      : (other: ProductVariant) => other.color === first.color;
    return { variant, sizes: rated.filter((other) => other.size && isSame(other)) };
  });
}

function variantsOf({ variantsJson }: ProductModel): ProductVariant[] {
  const variants = parseJson(variantsJson);
  return Array.isArray(variants) ? (variants as ProductVariant[]) : [];
}

/** The units left. */
export function stockOf({ quantity = 0, usedQuantity = 0 }: Pick<ProductModel, 'quantity' | 'usedQuantity'>): number {
  return quantity - usedQuantity;
}

/** The wanted quantity, or what is left if that is less; at least 1. */
export function inStock(quantity: number, stock: number): number {
  return Math.max(1, Math.min(quantity, stock));
}
