import type { NewProduct, ProductModel } from '../../src/app/models/product.model.ts';
import { categories } from './categories.ts';
import { findChannel } from './channels.ts';
import { currencyOf } from './countries.ts';
import { media } from './media.ts';
import { pick } from './people.ts';
import { arrivals, shelves, variantsFor } from './shelves.ts';

/** In this category, variants differ by an identifier, as those made for live sales do. */
const JEWELLERY = 6;

const descriptions = [
  'Made to last, and easy to love. Delivered in a box that you can use again.',
  'Our customers’ favourite. Chosen by hand, checked twice and packed with care: if anything is not as you expected, send it back within two weeks and we return the full amount, no questions asked.',
  'Ein Klassiker für jeden Tag.',
  '',
];

export interface Product extends Required<Omit<ProductModel, 'variantsJson' | 'totalQuantity'>> {
  categoryID: number;
  product_identifier?: string;
}

/** The newest one is last. The list contains variants, too. */
export const products: Product[] = [];

let lastID = 300_000;

export function addProduct(given: NewProduct & { categoryID?: number; product_identifier?: string }): Product {
  const store = findChannel(given.communityID);
  const id = ++lastID;
  const product = {
    parentID: 0,
    categoryID: 0,
    description: '',
    code: `LM-${id}`,
    brand: '',
    original_price: given.price,
    currency: currencyOf(store?.countryID ?? 0),
    rating: 0,
    size: '',
    color: '',
    quantity: 0,
    usedQuantity: 0,
    is_live_commerce_prd: false,
    storeName: store?.record.name ?? '',
    storeLogo: store?.record.logo ?? '',
    liveSessionID: '',
    isCurrentProduct: false,
    ...given,
    id,
  };
  products.push(product);
  return product;
}

const inStores = (list: typeof shelves) =>
  Object.entries(list).flatMap(([communityID, rows]) => rows.map((row) => ({ communityID: Number(communityID), row })));

const single = inStores(shelves);
const gifts = single
  .filter((_, at) => at % 2 === 0)
  .map(({ communityID, row: [picture, name, category, price] }): (typeof single)[number] => ({
    communityID,
    row: [picture, `Gift box: ${name}`, category, Math.round(price * 1.2)],
  }));
const offers = [...single, ...gifts, ...inStores(arrivals)];

const parents = offers.map(({ communityID, row: [picture, name, categoryID, price] }, at) =>
  addProduct({
    communityID,
    name,
    categoryID,
    price,
    original_price: at % 3 ? price : Math.round(price * 1.25),
    image: media(`products/${picture}.jpg`),
    description: pick(descriptions, at),
    brand: at % 4 ? (findChannel(communityID)?.record.name ?? '') : '',
    rating: at % 6 ? 3 + ((at * 7) % 20) / 10 : 0,
    quantity: 20 + ((at * 13) % 60),
    // Most products have enough units, but some have only two left, or none.
    usedQuantity: at % 12 === 5 ? 20 + ((at * 13) % 60) - (at % 24 === 5 ? 2 : 0) : (at * 5) % 20,
  }),
);

for (const [nth, { row }] of offers.entries()) {
  const parent = pick(parents, nth);
  const variants = variantsFor(row);
  const isLive = inCategory([parent], JEWELLERY).length > 0;
  for (const [at, { color, size, picture }] of variants.entries()) {
    addProduct({
      ...parent,
      code: `${parent.code}-${at + 1}`,
      color,
      size,
      image: media(`products/${picture}.jpg`),
      parentID: parent.id,
      price: parent.price + at * 10,
      quantity: 6,
      // One variant has only two units left, and the next one has none.
      usedQuantity: (at % 4) * 2,
      is_live_commerce_prd: isLive,
      product_identifier: isLive ? `No. ${at + 1}` : undefined,
    });
  }
  if (!variants.length) continue;
  parent.is_live_commerce_prd = isLive;
  parent.quantity = variants.length * 6;
  parent.usedQuantity = variantsOf(parent).reduce((sum, { usedQuantity }) => sum + usedQuantity, 0);
}

// What goes wrong in real shops: more units sold than there were, and no picture.
const casa = { communityID: 20005, categoryID: 32, price: 2100, size: 'M', quantity: 8 };
addProduct({ ...casa, name: 'Candles, set of four', image: media('products/candle.jpg'), usedQuantity: 11 });
addProduct({ ...casa, name: 'doormat “come in, whoever you are”', image: '', usedQuantity: 8 });

export function findProduct(id: number | string): Product | undefined {
  return products.find((product) => product.id === Number(id));
}

export function variantsOf({ id }: Pick<Product, 'id'>): Product[] {
  return products.filter(({ parentID }) => parentID === id);
}

/** A product as its page shows it: with its variants and the units that are left. */
export function withVariants(product: Product): ProductModel {
  const variants = variantsOf(product);
  // The first picture of each variant is its own.
  const images = (first: string) => [...new Set([first, ...variants.map(({ image }) => image)])];
  const rows = variants.map((variant) => ({
    ...variant,
    ProductImages: images(variant.image).map((url) => ({ url })),
  }));
  const variantsJson = rows.length ? JSON.stringify(rows) : '';
  return { ...product, totalQuantity: available(product), variantsJson };
}

export const available = ({ quantity, usedQuantity }: Product) => Math.max(0, quantity - usedQuantity);

/** Reduces the stock, or increases it if `quantity` is negative. For a variant, the stock of its product changes, too. */
export function take(product: Product, quantity: number): void {
  product.usedQuantity += quantity;
  const parent = findProduct(product.parentID);
  if (parent) parent.usedQuantity += quantity;
}

/** The products of a region, without variants. */
export function productsIn(countryID: number | string): Product[] {
  return products.filter(
    ({ parentID, communityID }) => !parentID && findChannel(communityID)?.countryID === Number(countryID),
  );
}

/** The products of a store, without variants. */
export function productsOf(communityID: number | string): Product[] {
  return products.filter((product) => !product.parentID && product.communityID === Number(communityID));
}

/** The products of a category and its sub-categories. The category 0 means all. */
export function inCategory(list: Product[], categoryID: number | string): Product[] {
  const wanted = Number(categoryID);
  const ids = [wanted, ...categories.filter(({ parentId }) => parentId === wanted).map(({ id }) => id)];
  return wanted ? list.filter((product) => ids.includes(product.categoryID)) : list;
}

export function sellsIn(categoryID: number | string, communityID: number): boolean {
  return !Number(categoryID) || inCategory(productsOf(communityID), categoryID).length > 0;
}

export const bestSelling = (list: Product[]) => list.toSorted((one, other) => other.usedQuantity - one.usedQuantity);
export const newest = (list: Product[]) => list.toSorted((one, other) => other.id - one.id);
export const topRated = (list: Product[]) => list.toSorted((one, other) => other.rating - one.rating);
export const reduced = (list: Product[]) => list.filter(({ price, original_price }) => original_price > price);
