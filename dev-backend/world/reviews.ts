/*
 * Holds the reviews of products and stores in one list. reviewsOf makes up the first reviews of a
 * subject when it is first asked for, and addReview puts new ones in front. Made-up reviews go to
 * the end, so a review added before that first request still comes first.
 */
import type { ReviewModel } from '../../src/app/models/review.model.ts';
import { fromNow, people, pick } from './people.ts';
import { findProduct } from './products.ts';

const opinions: [rating: number, review: string][] = [
  [5, 'Exactly as described, and it came a day early.'],
  [4, 'Good quality. The parcel was a little crushed.'],
  [5, 'بہت اچھی چیز ہے، دوبارہ ضرور منگواؤں گی۔'],
  [
    3,
    'It does what it should. I had hoped for a stronger colour, because in the pictures it looks almost orange. The ' +
      'seller answered my question within the hour, though, and offered to take it back.',
  ],
  [5, '⭐⭐⭐⭐⭐'],
  [2, 'Too small for me.'],
  [5, 'Muy contenta con la compra.'],
];

/** Some products have none yet, some more than one page. */
const counts = [0, 3, 25, 8, 12];

const reviews: StoredReview[] = [];
/**
 * Subjects that already have their made-up reviews, as "product_id7" or "channel_id7". The name
 * keeps a product and a store with the same id apart.
 */
const known = new Set<string>();
let lastReview = 0;

export type StoredReview = ReviewModel & { id: number };

/** The reviews of a product or a store. They are made up at the first request. */
export function reviewsOf(about: { product_id: number } | { channel_id: number }): StoredReview[] {
  // Reads the first property alone, so `about` must hold exactly one id.
  const [name = '', id = 0] = Object.entries(about)[0] ?? [];
  if (!known.has(name + String(id))) {
    known.add(name + String(id));
    // Stores get 0, 12 or 24 reviews: 20001 gives 20002 % 3 = 1 and so 12, 20002 gives 24, and
    // 20003 none.
    const count = name === 'product_id' ? pick(counts, id) : ((id + 1) % 3) * 12;
    for (let at = 0; at < count; at++) reviews.push(firstReview({ channel_id: 0, ...about }, id + at, at));
  }
  // A review with a product belongs to that product, even if it names a channel too.
  return reviews.filter((review) =>
    'product_id' in about
      ? review.product_id === about.product_id
      : !review.product_id && review.channel_id === about.channel_id,
  );
}

/**
 * `seed` selects the author and the opinion, while `at` sets the age in steps of 20 hours and
 * gives each third product review a picture.
 */
function firstReview(about: { channel_id: number; product_id?: number }, seed: number, at: number): StoredReview {
  const author = pick(people, seed);
  const [rating, review] = pick(opinions, seed);
  const picture = findProduct(about.product_id ?? 0)?.image ?? '';
  return {
    ...about,
    id: ++lastReview,
    member_id: author.memberID,
    rating,
    review,
    review_images: about.product_id && at % 3 === 0 ? [{ url: picture, is_active: true }] : [],
    member_name: author.name,
    profile_image: author.picture,
    date_created: fromNow(-20 * (at + 1)),
  };
}

/**
 * Finds made-up reviews once reviewsOf has run for their subject.
 */
export function findReview(is: (review: StoredReview) => boolean): StoredReview | undefined {
  return reviews.find(is);
}

/** Newest first. */
export function addReview(review: ReviewModel): void {
  // The id and date come after the spread, so they replace any that were sent.
  reviews.unshift({ ...review, id: ++lastReview, date_created: new Date().toISOString() });
}
