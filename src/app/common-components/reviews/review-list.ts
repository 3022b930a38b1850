import { Observable } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { ReviewModel } from '../../models/review.model';
import { pagedList } from '../../services/lists/paged-list';

/** The reviews of a product or store, in pages counted from 0. The back end refuses when there are none, or no more. */
export function reviewList<Reviewed>(
  about: () => Reviewed,
  load: (about: Reviewed, page: number) => Observable<Reply<ReviewModel[] | null>>,
) {
  return pagedList(about, load, { firstPage: 0, key: ({ id }) => id });
}
