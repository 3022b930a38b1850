import type { NewProduct, ProductModel } from '../../src/app/models/product.model.ts';
import { categories } from './categories.ts';
import { findChannel } from './channels.ts';
import { currencyOf } from './countries.ts';
import { media } from './media.ts';
import { pick } from './people.ts';

type Row = [picture: string, name: string, category: number, price: number];

const shelves: Record<number, Row[]> = {
  20001: [
    ['sneakers-red', 'Trail Runner', 11, 8900],
    ['high-heels', 'Evening Heels', 11, 6450],
    ['hoodie', 'Everyday Hoodie', 13, 4200],
    ['t-shirt', 'Cotton T-Shirt', 13, 1450],
    ['dress', 'Summer Dress with Hand-Printed Flowers and Pockets', 13, 7800],
    ['sunglasses', 'Round Sunglasses', 1, 2300],
    ['backpack', 'City Backpack', 12, 5600],
    ['handbag', 'Leather Handbag', 12, 12500],
  ],
  20002: [
    ['headphones', 'Studio Headphones', 21, 15900],
    ['bluetooth-speaker', 'Pocket Speaker', 21, 6900],
    ['smart-watch', 'Smart Watch S2', 22, 18500],
    ['smartphone', 'Volt One', 22, 84900],
    ['phone-case', 'Clear Phone Case', 22, 950],
    ['camera', 'Travel Camera', 23, 112000],
    ['laptop', 'Volt Book 14', 23, 189000],
  ],
  20003: [
    ['face-cream', 'Rose Face Cream', 41, 1850],
    ['lipstick', 'Velvet Lipstick', 42, 1200],
    ['nail-polish', 'Nail Polish', 42, 650],
    ['perfume', 'Oud & Gulab', 4, 9400],
  ],
  20004: [
    ['honey-jar', 'Sidr Honey, 500 g', 5, 2700],
    ['fruit-basket', 'Fruit Basket for the Whole Family', 5, 3400],
    ['dog-bowl', 'Dog Bowl', 9, 1100],
  ],
  20005: [
    ['coffee-mug', 'Stoneware Mug', 31, 890],
    ['teapot', 'Blue Teapot', 31, 3600],
    ['cooking-pot', 'Cooking Pot, 5 l', 31, 7200],
    ['frying-pan', 'Frying Pan, 28 cm', 31, 4800],
    ['armchair', 'Reading Armchair', 32, 46500],
    ['table-lamp', 'Table Lamp', 32, 5900],
    ['candle', 'Scented Candle', 32, 1250],
    ['potted-plant', 'Monstera in a Pot', 33, 2900],
    ['watering-can', 'Watering Can', 33, 1900],
  ],
  20006: [
    ['ring', 'Gold Ring', 6, 68000],
    ['necklace', 'Pearl Necklace', 6, 54000],
    ['earrings', 'Silver Earrings', 6, 8600],
  ],
  20007: [
    ['teddy-bear', 'Teddy Bear', 71, 24],
    ['building-blocks', 'Wooden Building Blocks', 71, 35],
    ['picture-book', 'Goodnight, Little Fox', 72, 14],
    ['baby-bottle', 'Baby Bottle', 73, 9],
    ['football', 'Football', 8, 28],
    ['cricket-bat', 'Junior Cricket Bat', 8, 42],
  ],
};

/** How the variants of a category differ. */
const options: Record<number, { colors: string[]; sizes: string[] }> = {
  11: { colors: ['Red', 'Black'], sizes: ['39', '40', '41', '42', '43'] },
  13: { colors: ['Sand', 'Navy', 'White'], sizes: ['S', 'M', 'L', 'XL'] },
  22: { colors: ['Black', 'Silver'], sizes: [''] },
  6: { colors: ['Gold', 'Silver'], sizes: [''] },
};
/** Its variants are told apart by an identifier, as those made for live sales. */
const JEWELLERY = 6;

const descriptions = [
  'Made to last, and easy to love. Delivered in a box that you can use again.',
  'Our customers’ favourite. Chosen by hand, checked twice and packed with care: if anything is not as you expected, send it back within two weeks and we return the full amount, no questions asked.',
  'Ein Klassiker für jeden Tag.',
  '',
];

export interface Product extends Required<Omit<ProductModel, 'variantsJson' | 'totalQuantity' | 'original_price'>> {
  original_price?: number;
  categoryID: number;
  product_identifier?: string;
}

/** Newest last. Variants stand beside the products that they belong to. */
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

const single = Object.entries(shelves).flatMap(([communityID, rows]) =>
  rows.map((row) => ({ communityID: Number(communityID), row })),
);
const gifts = single
  .filter((_, at) => at % 2 === 0)
  .map(({ communityID, row: [picture, name, category, price] }): (typeof single)[number] => ({
    communityID,
    row: [picture, `Gift box: ${name}`, category, Math.round(price * 1.2)],
  }));

for (const [at, { communityID, row }] of [...single, ...gifts].entries()) {
  const [picture, name, categoryID, price] = row;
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
    // Now and then the last two, or none.
    usedQuantity: at % 12 === 5 ? 20 + ((at * 13) % 60) - (at % 24 === 5 ? 2 : 0) : (at * 5) % 20,
  });
}

for (const parent of [...products]) {
  const { colors, sizes } = options[parent.categoryID] ?? { colors: [], sizes: [] };
  const isLive = parent.categoryID === JEWELLERY;
  const variants = colors.flatMap((color) => sizes.map((size) => ({ color, size })));
  for (const [at, { color, size }] of variants.entries()) {
    addProduct({
      ...parent,
      code: `${parent.code}-${at + 1}`,
      color,
      size,
      parentID: parent.id,
      price: parent.price + at * 10,
      quantity: 6,
      usedQuantity: at % 5 === 3 ? 6 : at % 4,
      is_live_commerce_prd: isLive,
      product_identifier: isLive ? `No. ${at + 1}` : undefined,
    });
  }
  if (!variants.length) continue;
  parent.is_live_commerce_prd = isLive;
  parent.quantity = variants.length * 6;
  parent.usedQuantity = variantsOf(parent).reduce((sum, { usedQuantity }) => sum + usedQuantity, 0);
}

export function findProduct(id: number | string): Product | undefined {
  return products.find((product) => product.id === Number(id));
}

export function variantsOf({ id }: Pick<Product, 'id'>): Product[] {
  return products.filter(({ parentID }) => parentID === id);
}

/** The product as one is looked at: with its variants and the units that are left. */
export function withVariants(product: Product): ProductModel {
  const variants = variantsOf(product).map((variant) => ({
    ...variant,
    ProductImages: [variant.image, product.storeLogo].filter((url) => url).map((url) => ({ url })),
  }));
  const variantsJson = variants.length ? JSON.stringify(variants) : '';
  return { ...product, totalQuantity: available(product), variantsJson };
}

export const available = ({ quantity, usedQuantity }: Product) => Math.max(0, quantity - usedQuantity);

/** Takes units out of stock, or puts them back when there are fewer than none. A variant counts for its product too. */
export function take(product: Product, quantity: number): void {
  product.usedQuantity += quantity;
  const parent = findProduct(product.parentID);
  if (parent) parent.usedQuantity += quantity;
}

/** What stands in the shop windows of a region. */
export function productsIn(countryID: number | string): Product[] {
  return products.filter(
    ({ parentID, communityID }) => !parentID && findChannel(communityID)?.countryID === Number(countryID),
  );
}

/** What stands in the window of a store. */
export function productsOf(communityID: number | string): Product[] {
  return products.filter((product) => !product.parentID && product.communityID === Number(communityID));
}

/** Those of a category and of what lies below it; 0 takes every one. */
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
export const reduced = (list: Product[]) => list.filter(({ price, original_price = 0 }) => original_price > price);
