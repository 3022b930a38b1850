import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import type { CategoryModel } from '../../src/app/models/category.model.ts';
import { media } from './media.ts';

type Row = [id: number, name: string, picture: string, icon?: string];

/** A sub-category's id begins with that of its category. */
const rows: Row[] = [
  [1, 'Fashion', 'fashion', 'checkroom'],
  [2, 'Electronics', 'electronics', 'devices'],
  [3, 'Home & Kitchen', 'home', 'chair'],
  [4, 'Beauty', 'beauty', 'spa'],
  [5, 'Grocery', 'grocery', 'grocery'],
  [6, 'Jewellery', 'jewellery', 'diamond'],
  [7, 'Toys & Books', 'toys', 'toys'],
  [8, 'Sports', 'sports', 'sports_cricket'],
  [9, 'Pets', 'pets', 'pets'],
  [11, 'Sneakers', 'shoes'],
  [12, 'Handbags', 'bags'],
  [13, 'Clothes', 'fashion'],
  [21, 'Headphones', 'electronics'],
  [22, 'Phones & Watches', 'electronics'],
  [23, 'Cameras & Laptops', 'electronics'],
  [31, 'Kitchen', 'kitchen'],
  [32, 'Furniture & Light', 'home'],
  [33, 'Garden', 'garden'],
  [41, 'Skin Care', 'beauty'],
  [42, 'Make-up', 'beauty'],
  [51, 'Fruit & Vegetables', 'grocery'],
  [52, 'Pantry', 'kitchen'],
  [61, 'Rings', 'jewellery'],
  [62, 'Necklaces & Earrings', 'jewellery'],
  [71, 'Toys', 'toys'],
  [72, 'Books', 'books'],
  [73, 'Baby', 'baby'],
  [81, 'Football', 'sports'],
  [82, 'Cricket', 'sports'],
];

const require = createRequire(import.meta.url);
const markup = (icon: string) => readFileSync(require.resolve(`@material-symbols/svg-400/rounded/${icon}.svg`), 'utf8');

/** Whoever draws the icon as a part of the page runs it. */
const withScript = (icon: string) =>
  icon.replace('>', ` onload="console.error('An icon has run.')"><script>console.error('An icon has run.')</script>`);

export const categories: CategoryModel[] = rows.map(([id, name, picture, icon]) => ({
  id,
  name,
  ...(id > 10 && { parentId: Math.floor(id / 10) }),
  icon: media(`categories/${picture}.jpg`),
  svgIcon: icon && (id === 4 ? withScript(markup(icon)) : markup(icon)),
}));
