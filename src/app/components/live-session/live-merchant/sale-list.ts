import { map, Observable } from 'rxjs';

import { loadedList } from '../../../helpers/loaded-list';
import { Reply } from '../../../models/reply.model';

/** What a sheet of a live sale lists. A refusal means that there is nothing. */
export function saleList<Row>(sessionID: () => number, load: (sessionID: number) => Observable<Reply<Row[] | null>>) {
  return loadedList(sessionID, (id) =>
    load(id).pipe(map((reply) => (reply.status === 'success' ? reply : { ...reply, status: 'success', data: [] }))),
  );
}
