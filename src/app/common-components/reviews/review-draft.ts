import { firstValueFrom, Observable } from 'rxjs';

import { Refusal } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { ReviewModel } from '../../models/review.model';

/** What the member is writing about a product or a store. */
export type ReviewDraft = Pick<ReviewModel, 'rating' | 'review'>;

export const emptyDraft: ReviewDraft = { rating: 0, review: '' };

/** What the member has still to do before it can be sent. */
export function missingIn({ rating, review }: ReviewDraft): string | undefined {
  if (!rating) return 'Please select a rating';
  return review ? undefined : 'Please write a review';
}

/** Sends a review, and answers what the back end says to it. Its refusals are warnings or errors. */
export async function sendReview(request: Observable<Reply>): Promise<string> {
  const { status, message } = await firstValueFrom(request);
  if (status !== 'success') throw new Refusal(message, status === 'warning' ? 'warning' : 'error');
  return message;
}
