import { computed, Signal } from '@angular/core';
import { map, Observable } from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { keptResource } from './kept-resource';

/** Undefined until it is there. */
export type LoadedValue<Data> = Signal<Data | undefined> & {
  readonly isLoading: Signal<boolean>;
  readonly failed: Signal<boolean>;
  readonly reload: () => void;
};

/**
 * A single value that a screen shows: `readonly country = loadedValue(…)`, and then `country()`. It is loaded like a
 * `loadedList`, but a refusal counts as a failure.
 */
export function loadedValue<Data, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Reply<Data>>,
): LoadedValue<Data> {
  const resource = keptResource(dependsOn, (value) =>
    load(value).pipe(
      unlessRefused(),
      map(({ data }) => data),
    ),
  );
  return Object.assign(
    computed(() => (resource.hasValue() ? resource.value() : undefined)),
    {
      isLoading: computed(() => resource.isLoading() && !resource.hasValue()),
      failed: computed(() => resource.status() === 'error'),
      reload: () => void resource.reload(),
    },
  );
}
