/*
 * Stores the reviews of products and channels and serves them as pages, as a top two, as a
 * percentage or one by one. Both POST routes share `save`, which checks a review and then either
 * changes a stored one or adds a new one tied to a purchase. The GET routes read through
 * `reviewsOf` or `findReview` and answer with the shared `none` when they find nothing.
 */
import type { Reply } from '../../src/app/models/reply.model.ts';
import type { ReviewModel } from '../../src/app/models/review.model.ts';
import { operation, refusal, success } from '../operation.ts';
import { pageOf } from '../paging.ts';
import { sentByMember } from '../sent-by-member.ts';
import type { Account } from '../world/accounts.ts';
import { itemsOf, ordersOf } from '../world/orders.ts';
import { fullName } from '../world/people.ts';
import { addReview, findReview, reviewsOf, type StoredReview } from '../world/reviews.ts';

const none = refusal('There are no reviews yet.', 'warning');
const warn = (message: string) => refusal(message, 'warning');

/** The pages of reviews count from 0. */
const page = (reviews: StoredReview[], number: string) => pageOf(reviews, Number(number) + 1);

/**
 * Ratings above 3 count as positive: ratings of 5, 4 and 2 give 100 * 2 / 3, rounded to 67. With
 * no reviews the division would give NaN, so `none` is the answer instead.
 */
function percentage(reviews: StoredReview[]): Reply {
  const positive = reviews.filter(({ rating }) => rating > 3);
  return reviews.length ? success({ postive_reviews: Math.round((100 * positive.length) / reviews.length) }) : none;
}

/**
 * The checks come before the first write, so a refused review leaves the stored reviews and the
 * purchase as they were.
 */
function save(body: ReviewModel, account: Account): Reply {
  const { memberInfo } = account.user;
  // Pictures that were switched off are dropped before they are counted. A picture without
  // `is_active` stays.
  const pictures = body.review_images?.filter((picture) => picture.is_active !== false) ?? [];
  // The negated range also turns away a missing rating or NaN, which `rating < 1 || rating > 5`
  // would let through.
  if (!(body.rating >= 1 && body.rating <= 5)) return warn('Please give one to five stars.');
  if (body.review.length > 500) return warn('A review has at most 500 characters.');
  if (pictures.length > 6) return warn('A review has at most six pictures.');
  const review = { ...body, review_images: pictures };
  if (body.id) {
    const stored = findReview(({ id }) => id === body.id);
    // This one test covers two cases: no review with this id, and a review that belongs to another
    // member.
    if (stored?.member_id !== body.member_id) return refusal('This review is not there any more.');
    Object.assign(stored, review);
    return success(null, 'Your review has been changed.');
  }
  // The search covers the member's own orders, so the id of somebody else's purchase is refused. A
  // review without `po_item_id` skips the purchase checks.
  const item = ordersOf(account)
    .flatMap(itemsOf)
    .find(({ id }) => id === body.po_item_id);
  if (body.po_item_id && !item) return refusal('There is no such purchase.');
  if (item?.is_review) return warn('You have reviewed this already.');
  if (item) item.is_review = true;
  addReview({ ...review, member_name: fullName(memberInfo), profile_image: memberInfo.profileImage });
  return success(null, 'Thank you for your review!');
}

export const reviews = [
  operation('GET Channel/GetReviews/:channel_id/:product_id/:page', ({ params }) => {
    const rows = page(reviewsOf({ product_id: Number(params.product_id) }), params.page);
    return rows.length ? success(rows) : none;
  }),
  operation('GET Channel/GetChannelReviews/:channel_id/:page', ({ params }) => {
    const all = reviewsOf({ channel_id: Number(params.channel_id) });
    // The total is sent along with the rows. A page past the end has no rows and gets `none`, even
    // if earlier pages have some.
    const rows = page(all, params.page);
    return rows.length ? success([rows, all.length]) : none;
  }),
  operation('GET Channel/GetTop2Reviews/:channel_id/:product_id', ({ params }) => {
    const all = reviewsOf({ product_id: Number(params.product_id) });
    return all.length ? success([all.slice(0, 2), all.length]) : none;
  }),
  operation('GET Channel/GetReviewsPercentage/:product_id', ({ params }) =>
    percentage(reviewsOf({ product_id: Number(params.product_id) })),
  ),
  operation('GET Channel/GetChannelReviewsPercentage/:channel_id', ({ params }) =>
    percentage(reviewsOf({ channel_id: Number(params.channel_id) })),
  ),
  operation('GET Channel/GetReviewsByID/:id', ({ params }) => {
    const review = findReview(({ id }) => id === Number(params.id));
    return review ? success([review]) : none;
  }),
  sentByMember('POST Channel/AddReviews', save),
  sentByMember('POST Channel/AddChannelRatings', save),
];
