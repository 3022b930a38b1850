import { computed } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { map, Observable } from 'rxjs';

import { Reply } from '../models/reply.model';

/**
 * A list that a screen shows, as `app-list-state` takes it. It is loaded at once and each time the value that it
 * `dependsOn` changes; while that is undefined, it stays empty. A refusal counts as a failure.
 */
export function loadedList<Row, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Reply<Row[] | null>>,
) {
  const list = rxResource({
    params: dependsOn,
    stream: ({ params }) =>
      load(params).pipe(
        map(({ status, message, data }) => {
          if (status !== 'success') throw new Error(message);
          return data ?? [];
        }),
      ),
  });
  const rows = computed(() => (list.hasValue() ? list.value() : []));
  return {
    rows,
    isLoading: list.isLoading,
    failed: computed(() => list.status() === 'error'),
    reload: () => list.reload(),
    change: (change: (row: Row) => Row) => list.set(rows().map(change)),
  };
}
