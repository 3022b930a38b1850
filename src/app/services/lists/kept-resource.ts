import { ResourceRef } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { catchError, Observable, of, tap, throwError } from 'rxjs';

import { whenOnline } from '../when-online';

/**
 * Loads what a `loadedValue` or a `loadedList` shows: at once, and again when the value changes that it `dependsOn`. While that
 * is undefined, nothing is loaded. During a reload the old data stays, also if that fails. Then it is tried again when the
 * network is back.
 */
export function keptResource<Data, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Data>,
  equal?: (one: Data | undefined, other: Data | undefined) => boolean,
): ResourceRef<Data | undefined> {
  /** Whether the last request has failed. The resource doesn't tell that while it has older data. */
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
