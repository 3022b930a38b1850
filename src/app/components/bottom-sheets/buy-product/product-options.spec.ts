/*
 * Checks how variants, which a product carries as JSON text, become options with sizes, and how a
 * wanted quantity is fitted to the stock. Small builders make the variants, so that each case
 * names only what matters to it.
 */
import { ProductModel, ProductVariant } from '../../../models/product.model';
import { inStock, optionsOf } from './product-options';

/**
 * The given fields come last and override the defaults.
 */
const variant = (id: number, given: Partial<ProductVariant>): ProductVariant => ({
  id,
  name: 'Sneakers',
  price: 100,
  image: '',
  communityID: 1,
  rating: 3,
  ...given,
});

/**
 * The product is rated 4 and its variants 3, which shows whose rating an option carries.
 */
const product = (variants: ProductVariant[], given: Partial<ProductModel> = {}): ProductModel =>
  variant(1, { rating: 4, variantsJson: JSON.stringify(variants), ...given });

const red = (id: number, size = '') => variant(id, { color: 'Red', size });
const blue = (id: number, size = '') => variant(id, { color: 'Blue', size });
/**
 * JSON.stringify drops an undefined identifier, so such a variant arrives without that key.
 */
const numbered = (id: number, product_identifier: string | undefined, size: string) =>
  variant(id, { product_identifier, size, is_live_commerce_prd: true });

it.each([
  {
    why: 'each run of a colour is an option, with the sizes of all its runs',
    from: product([red(11, '39'), red(12, '40'), blue(13, '40'), red(14, '41')]),
    options: { 11: [11, 12, 14], 13: [13], 14: [11, 12, 14] },
  },
  { why: 'a colour without sizes is one option', from: product([red(11), blue(12)]), options: { 11: [], 12: [] } },
  { why: 'variants without a colour are none', from: product([variant(11, { size: 'M' })]), options: {} },
  {
    why: 'those made for live sales go by their identifier, and without one they are left out',
    from: product(
      [numbered(11, 'A', 'M'), numbered(12, undefined, 'M'), numbered(13, 'A', 'L'), numbered(14, 'B', 'M')],
      {
        is_live_commerce_prd: true,
      },
    ),
    options: { 11: [11, 13], 14: [14] },
  },
  { why: 'no variants', from: variant(1, { variantsJson: '' }), options: {} },
])('offers what can be chosen: $why', ({ from, options }) => {
  // Turns each option into its variant's id with the ids of its sizes. As an object, the result
  // doesn't check the order of the options.
  const found = optionsOf(from).map(({ variant: { id }, sizes }) => [id, sizes.map((size) => size.id)]);
  expect(Object.fromEntries(found)).toEqual(options);
});

it('gives the rating of the product to its first option only', () => {
  // Red and its first size take the 4 of the product, the second size keeps its own 3, and blue
  // gets 0.
  const [first, second] = optionsOf(product([red(11, '39'), red(12, '40'), blue(13, '40')]));
  expect([first?.variant.rating, first?.sizes.map(({ rating }) => rating), second?.variant.rating]).toEqual([
    4,
    [4, 3],
    0,
  ]);
});

// The stock caps the quantity, but it doesn't fall below 1, even with a stock of 0.
it.each([
  { wanted: 3, stock: 5, had: 3 },
  { wanted: 3, stock: 2, had: 2 },
  { wanted: 1, stock: 0, had: 1 },
])('takes $had of $stock when $wanted are wanted', ({ wanted, stock, had }) => {
  expect(inStock(wanted, stock)).toBe(had);
});
