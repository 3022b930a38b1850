import { computed, inject, Signal } from '@angular/core';
import { map, Observable } from 'rxjs';

import { loadedList } from '../../../helpers/loaded-list';
import { loadedValue } from '../../../helpers/loaded-value';
import { Reply } from '../../../models/reply.model';
import { AuthenticationService } from '../../../services/authentication.service';

/** What a sheet of a live sale lists. A refusal means that there is nothing. */
export function saleList<Row>(sessionID: () => number, load: (sessionID: number) => Observable<Reply<Row[] | null>>) {
  return loadedList(sessionID, (id) =>
    load(id).pipe(map((reply) => (reply.status === 'success' ? reply : { ...reply, status: 'success', data: [] }))),
  );
}

/** The currency of the store's country. Empty until it is known: amounts then stand alone. */
export function saleCurrency(storeID: () => number): Signal<string> {
  const authentication = inject(AuthenticationService);
  const country = loadedValue(
    () => storeID() || undefined,
    (id) => authentication.GetCountryByCommunityID(id),
  );
  return computed(() => country()?.currency ?? '');
}
