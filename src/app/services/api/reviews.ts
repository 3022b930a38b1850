import { ReviewModel, ReviewsPercentage } from '../../models/review.model';
import { neverTwice, path, RestClient } from '../rest-client';

/** Pages count from 0. The status "warning" means that there are no reviews. */
export const reviewOperations = (client: RestClient) => ({
  GetReviews: (channel_id: number, product_id: number, page: number) =>
    client.get<ReviewModel[] | null>(path`Channel/GetReviews/${channel_id}/${product_id}/${page}`),
  /** The page's reviews, then how many there are. */
  GetChannelReviews: (channel_id: number, page: number) =>
    client.get<[ReviewModel[], number] | null>(path`Channel/GetChannelReviews/${channel_id}/${page}`),
  /** The first two reviews, then how many there are. */
  GetTop2Reviews: (channel_id: number, product_id: number) =>
    client.get<[ReviewModel[], number] | null>(path`Channel/GetTop2Reviews/${channel_id}/${product_id}`),
  GetReviewsPercentage: (product_id: number) =>
    client.get<ReviewsPercentage | null>(path`Channel/GetReviewsPercentage/${product_id}`),
  GetChannelReviewsPercentage: (channel_id: number) =>
    client.get<ReviewsPercentage | null>(path`Channel/GetChannelReviewsPercentage/${channel_id}`),
  /** A list whose first row is the review. */
  GetReviewsByID: (id: number) => client.get<ReviewModel[] | null>(path`Channel/GetReviewsByID/${id}`),
  AddReviews: (body: ReviewModel) => client.post(path`Channel/AddReviews`, body, neverTwice),
  AddChannelRatings: (body: ReviewModel) => client.post(path`Channel/AddChannelRatings`, body, neverTwice),
});
