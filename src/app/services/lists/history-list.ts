import { map, Observable } from 'rxjs';

import { Reply } from '../../models/reply.model';
import { PagedList, pagedList } from './paged-list';

/**
 * What the member has done so far, all in one reply. It is there after the first `reload()`. A refusal changes nothing: at
 * first there is nothing then.
 */
export function historyList<Row>(load: () => Observable<Reply<Row[] | null>>): PagedList<Row> {
  const list: PagedList<Row> = pagedList(() =>
    load().pipe(
      map((reply) => (reply.status === 'success' ? reply : { ...reply, status: 'success', data: [...list.rows()] })),
    ),
  );
  return list;
}
