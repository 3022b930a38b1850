import { ResourceRef } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { catchError, Observable, of, tap, throwError } from 'rxjs';

import { whenOnline } from '../when-online';

/**
 * What a value or a list is loaded as: at once, and each time that the value changes which it `dependsOn`; while that is undefined,
 * there is none. What is there stays in sight while it is loaded again, also when that fails. Then the next try comes with the
 * network.
 */
export function keptResource<Data, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Data>,
  equal?: (one: Data | undefined, other: Data | undefined) => boolean,
): ResourceRef<Data | undefined> {
  /** The resource itself tells no failure while it still has older data. */
  let hasFailed = false;
  const resource: ResourceRef<Data | undefined> = rxResource({
    params: dependsOn,
    ...(equal && { equal }),
    stream: ({ params }) =>
      load(params).pipe(
        tap({ next: () => (hasFailed = false), error: () => (hasFailed = true) }),
        catchError((failure: unknown) => (resource.hasValue() ? of(resource.value()) : throwError(() => failure))),
      ),
  });
  whenOnline(() => {
    if (hasFailed) resource.reload();
  });
  return resource;
}
