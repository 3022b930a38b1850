import { Observable } from 'rxjs';

import { noneIfRefused } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { ReviewModel } from '../../models/review.model';
import { pagedList } from '../../services/lists/paged-list';

/**
 * The reviews of what the address names, in pages from 0 on. With a "warning" the back end says that there are none, or no
 * more.
 */
export function reviewList<Reviewed>(
  about: () => Reviewed,
  load: (about: Reviewed, page: number) => Observable<Reply<ReviewModel[] | null>>,
) {
  return pagedList(about, (reviewed, page) => load(reviewed, page).pipe(noneIfRefused()), {
    firstPage: 0,
    key: ({ id }) => id,
  });
}
