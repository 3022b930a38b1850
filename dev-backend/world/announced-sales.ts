import type { Row } from './post-texts.ts';

/** Live sales that are still to come. They were announced long ago: timelines have them last. */
export const announcedSales: Row[] = [
  ['grocery-store', 'mangoes, straight from the orchard', 'Order during the sale, eat tomorrow.', 'market-street'],
  ['fashion-store', 'Back to school', 'Sturdy shoes from size 28.', 'class-room'],
  ['home-store', 'One room, three budgets', 'Send us a picture of yours before we start.', 'cat-on-sofa'],
  [
    'home-store',
    'The great spring clearance of everything that did not fit on our shelves any more, including the cellar',
    'Two hours, four hundred lamps, one ladder.',
    'city-night',
  ],
  ['beauty-store', 'عید کی تیاری', 'مہندی، میک اپ اور بہت سی رعایتیں۔', 'mosque-evening'],
  ['electronics-store', 'Cameras for travellers', 'With pictures taken on the way to work.', 'mountain-lake'],
  ['toys', 'Wooden trains', '', 'train-journey'],
  ['jewellery-store', 'Gold, explained', 'What the numbers mean, and what they cost today.', 'wedding'],
  ['grocery-store', 'Breakfast for two weeks', 'Oats, honey, nuts and a good mood.', 'breakfast-table'],
  ['fashion-store', 'Running shoes: which ones, and why?', 'Our trainer answers everything.', 'gym-workout'],
  ['home-store', 'Lamps', '', 'city-night'],
  ['beauty-store', 'Five minutes in the morning', 'All you need fits into one small bag.', 'beach-sunset'],
  ['electronics-store', 'Akıllı saatler', 'Hangisi size uygun? Canlı yayında deniyoruz.', 'city-night'],
  ['toys', 'Puzzles for rainy days', 'From 12 to 5000 pieces.', 'forest-path'],
  ['home-store', 'Desks with a history', 'Ask for one, and we tell you who has sat there.', 'class-room'],
  ['jewellery-store', 'Pearls', 'Real ones, and how to tell.', 'beach-sunset'],
  ['grocery-store', 'Spices by the spoon', 'Smell them at home: samples go out the same day.', 'pasta-dinner'],
  ['fashion-store', 'Sandals', 'Summer is closer than you think.', 'beach-sunset'],
  ['home-store', 'Everything for the balcony', 'Chairs, pots and a very small table.', 'tree-planting'],
  ['electronics-store', 'Headphones for children', 'Quiet enough for their ears.', 'train-journey'],
];

/** In the relational store, the row of this sale has lost its post. */
export const lostSale = 'Curtains, cut to length';

/** What one store has sold live so far. The first sale is on right now, and nobody has recorded the second. */
export const salesSoFar: Row[] = [
  ['home-store', 'Tables for small kitchens', 'Have your measurements at hand.', 'breakfast-table'],
  ['home-store', 'Rugs from three valleys', 'We visit the weavers.', 'market-street'],
  ['home-store', 'Where to put all those books?', 'Shelves, shown by a man with too many of them.', 'class-room'],
  ['home-store', lostSale, 'Any length, any colour.', 'cat-on-sofa'],
  ['home-store', 'A garden for your window', 'With soil on the floor, we promise.', 'tree-planting'],
  ['home-store', 'مہمان خانہ، نئے انداز میں', 'چھوٹے بجٹ میں بڑی تبدیلی۔', 'family-picnic'],
  ['home-store', 'Beds, tried out by our neighbours', '', 'cat-on-sofa'],
  ['home-store', 'One chair, ten rooms', 'Which one is yours?', 'news-studio'],
  ['home-store', 'Our very first live sale', 'Be kind to us.', 'market-street'],
];
