import { Observable } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { ReviewModel } from '../../models/review.model';
import { pagedList } from '../../services/lists/paged-list';

/** The reviews of what the address names, in pages from 0 on. The back end refuses when there are none, or no more. */
export function reviewList<Reviewed>(
  about: () => Reviewed,
  load: (about: Reviewed, page: number) => Observable<Reply<ReviewModel[] | null>>,
) {
  return pagedList(about, load, { firstPage: 0, key: ({ id }) => id });
}
