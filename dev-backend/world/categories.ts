/*
 * Builds the list of categories once, when the module is loaded. Short rows become models with a
 * picture and, for main categories, the markup of an icon from an installed package. The tree is
 * not written down separately, because a parent follows from the digits of an id.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import type { CategoryModel } from '../../src/app/models/category.model.ts';
import { media } from './media.ts';

/**
 * The icon is given for the main categories, with ids 1 to 9, and left out for the others.
 */
type Row = [id: number, name: string, picture: string, icon?: string];

/** A sub-category's id begins with that of its category. */
const rows: Row[] = [
  [1, 'Fashion', 'categories/fashion', 'checkroom'],
  [2, 'Electronics', 'categories/electronics', 'devices'],
  [3, 'Home & Kitchen', 'categories/home', 'chair'],
  [4, 'Beauty', 'categories/beauty', 'spa'],
  [5, 'Grocery', 'categories/grocery', 'grocery'],
  [6, 'Jewellery', 'categories/jewellery', 'diamond'],
  [7, 'Toys & Books', 'categories/toys', 'toys'],
  [8, 'Sports', 'categories/sports', 'sports_cricket'],
  [9, 'Pets', 'categories/pets', 'pets'],
  [11, 'Sneakers', 'categories/shoes'],
  [12, 'Handbags', 'categories/bags'],
  [13, 'Clothes', 'categories/fashion'],
  [21, 'Headphones', 'categories/electronics'],
  [22, 'Phones & Watches', 'products/smart-watch'],
  [23, 'Cameras & Laptops', 'products/camera'],
  [31, 'Kitchen', 'categories/kitchen'],
  [32, 'Furniture & Light', 'products/table-lamp'],
  [33, 'Garden', 'categories/garden'],
  [41, 'Skin Care', 'products/face-cream'],
  [42, 'Make-up', 'products/nail-polish'],
  [43, 'Perfume', 'products/perfume'],
  [51, 'Fruit & Vegetables', 'categories/grocery'],
  [52, 'Pantry', 'products/honey-jar'],
  [61, 'Rings', 'categories/jewellery'],
  [62, 'Necklaces & Earrings', 'products/necklace'],
  [71, 'Toys', 'categories/toys'],
  [72, 'Books', 'categories/books'],
  [73, 'Baby', 'categories/baby'],
  [81, 'Football', 'categories/sports'],
  [82, 'Cricket', 'products/cricket-bat'],
];

/**
 * ES modules have no `require` of their own; this one is needed to find files inside the package.
 */
const require = createRequire(import.meta.url);
/**
 * Files are read synchronously during loading, so an icon name that the package lacks stops the
 * start with an error.
 */
const markup = (icon: string) => readFileSync(require.resolve(`@material-symbols/svg-400/rounded/${icon}.svg`), 'utf8');

/** An icon with a script: it runs if the app puts the icon's markup into the page. */
const withScript = (icon: string) =>
  icon.replace('>', ` onload="console.error('An icon has run.')"><script>console.error('An icon has run.')</script>`);

/**
 * Dropping the last digit gives the parent: 23 becomes 2.3, rounded down to 2. Ids up to 10 get no
 * parent, so sub-categories of the first category start at 11. Category 4 alone gets the icon with
 * a script.
 */
export const categories: CategoryModel[] = rows.map(([id, name, picture, icon]) => ({
  id,
  name,
  ...(id > 10 && { parentId: Math.floor(id / 10) }),
  icon: media(`${picture}.jpg`),
  svgIcon: icon && (id === 4 ? withScript(markup(icon)) : markup(icon)),
}));
