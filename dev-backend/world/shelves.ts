/**
 * Lists the goods of the stores as short rows and works out the variants of a product from them.
 * The keys of `shelves` and `arrivals` are the ids of the stores. In a row, the picture leads to
 * the colours and the category to the sizes, and variantsFor combines the two. A new picture
 * therefore needs an entry in `colours` before its product can have variants.
 */
type Row = [picture: string, name: string, category: number, price: number];

/** The products of each store. */
export const shelves: Record<number, Row[]> = {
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
    ['perfume', 'Oud & Gulab', 43, 9400],
  ],
  20004: [
    ['honey-jar', 'Sidr Honey, 500 g', 52, 2700],
    ['fruit-basket', 'Fruit Basket for the Whole Family', 51, 3400],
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
    ['ring', 'Gold Ring', 61, 68000],
    ['necklace', 'Pearl Necklace', 62, 54000],
    ['earrings', 'Silver Earrings', 62, 8600],
  ],
  20007: [
    ['teddy-bear', 'Teddy Bear', 71, 24],
    ['building-blocks', 'Wooden Building Blocks', 71, 35],
    ['picture-book', 'Goodnight, Little Fox', 72, 14],
    ['baby-bottle', 'Baby Bottle', 73, 9],
    ['football', 'Football', 81, 28],
    ['cricket-bat', 'Junior Cricket Bat', 82, 42],
  ],
};

/** The newest products, which have no gift boxes. */
export const arrivals: typeof shelves = {
  20001: [
    ['sneakers-red', 'Weekend Sneakers', 11, 7400],
    ['t-shirt', 'Linen Shirt', 13, 2400],
    ['hoodie', 'Winter Hoodie', 13, 5900],
  ],
  20002: [
    ['headphones', 'Headphones for Children', 21, 3900],
    ['phone-case', 'Leather Phone Case', 22, 1900],
  ],
  20003: [
    ['face-cream', 'Night Cream', 41, 2200],
    ['perfume', 'Jasmine Water', 43, 3900],
  ],
  20005: [
    ['teapot', 'Travel Teapot', 31, 2800],
    ['candle', 'Lavender Candle', 32, 1350],
  ],
};

/**
 * The key is the category of a row. Categories that are not here have no sizes.
 */
const sizes: Record<number, string[]> = { 11: ['39', '40', '41', '42', '43'], 13: ['S', 'M', 'L', 'XL'] };

/** The pictures of a product in all its colours. The key is the picture of the first colour. */
const colours: Record<string, Record<string, string>> = {
  'sneakers-red': { Red: 'sneakers-red', Blue: 'sneakers-blue', Green: 'sneakers-green' },
  'high-heels': { Red: 'high-heels', Blue: 'high-heels-blue', Green: 'high-heels-green' },
  't-shirt': { Red: 't-shirt', Blue: 't-shirt-blue', Green: 't-shirt-green' },
  hoodie: { Blue: 'hoodie', Red: 'hoodie-red', Green: 'hoodie-green' },
  dress: { Orange: 'dress', Purple: 'dress-purple', Green: 'dress-green' },
  smartphone: { Black: 'smartphone', Silver: 'smartphone' },
  'smart-watch': { Black: 'smart-watch', Silver: 'smart-watch' },
  ring: { Gold: 'ring', Silver: 'ring' },
  necklace: { Gold: 'necklace', Silver: 'necklace' },
  earrings: { Gold: 'earrings', Silver: 'earrings' },
};

/** A variant of a product, with the name of its picture. */
interface Variant {
  /**
   * One of the keys in `colours`, which differ between products.
   */
  readonly color: string;
  /**
   * Empty for a product that comes in colours but not in sizes.
   */
  readonly size: string;
  /**
   * Can be the same for several variants, since sizes do not change it and some colours share one
   * picture.
   */
  readonly picture: string;
}

/** Variants of the same colour are not always next to each other. */
const mixed = [
  { color: 'Red', size: '39' },
  { color: 'Red', size: '40' },
  { color: 'Blue', size: '40' },
  { color: 'Red', size: '41' },
];

/**
 * Gives each colour in each size, grouped by colour. Trail Runner has 3 colours and 5 sizes, so 15
 * variants; Cotton T-Shirt has 3 × 4 = 12. Volt One has 2 colours and no sizes, so 2. Leather
 * Handbag has no colours and gets an empty list.
 */
export function variantsFor([picture, name, category]: Row): Variant[] {
  // Without colours there is nothing to combine, so the result is empty whatever the sizes are.
  const pictures = colours[picture] ?? {};
  // One empty size rather than an empty list, because otherwise a product with colours but no
  // sizes would lose all its variants.
  const sizesOfAll = sizes[category] ?? [''];
  // The colours are the outer loop, so all sizes of one colour follow each other.
  const all = Object.keys(pictures).flatMap((color) => sizesOfAll.map((size) => ({ color, size })));
  // This product is recognised by its name, as it shares its picture with Trail Runner. It gets
  // four variants in which Blue stands between two Red ones and some combinations do not exist,
  // such as Blue in 39. The picture of the row is used if a colour has none of its own.
  return (name === 'Weekend Sneakers' ? mixed : all).map((variant) => ({
    ...variant,
    picture: pictures[variant.color] ?? picture,
  }));
}
