import { computed, Signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { map, Observable } from 'rxjs';

import { Reply } from '../models/reply.model';
import { unlessRefused } from './accepted';

/**
 * What a screen shows beside its main content, as soon as it is there. It is loaded anew when the value that it
 * `dependsOn` changes. Without an answer it stays undefined, which the screen can do without.
 */
export function loadedValue<Data, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Reply<Data>>,
): Signal<Data | undefined> {
  const resource = rxResource({
    params: dependsOn,
    stream: ({ params }) =>
      load(params).pipe(
        unlessRefused(),
        map(({ data }) => data),
      ),
  });
  return computed(() => (resource.hasValue() ? resource.value() : undefined));
}
