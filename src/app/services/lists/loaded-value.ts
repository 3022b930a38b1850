import { computed, Signal } from '@angular/core';
import { rxResource } from '@angular/core/rxjs-interop';
import { map, Observable } from 'rxjs';

import { unlessRefused } from '../../helpers/accepted';
import { Reply } from '../../models/reply.model';
import { whenOnline } from '../when-online';

/** Undefined until it is there. */
export type LoadedValue<Data> = Signal<Data | undefined> & {
  /** Also while it is loaded again. */
  readonly isLoading: Signal<boolean>;
  readonly failed: Signal<boolean>;
  readonly reload: () => void;
};

/**
 * A single thing that a screen shows as soon as it is there: `readonly country = loadedValue(…)` and then `country()`. It is
 * loaded anew when the value that it `dependsOn` changes; while that is undefined, there is none. A refusal counts as a
 * failure.
 */
export function loadedValue<Data, Value>(
  dependsOn: () => Value | undefined,
  load: (value: Value) => Observable<Reply<Data>>,
): LoadedValue<Data> {
  const resource = rxResource({
    params: dependsOn,
    stream: ({ params }) =>
      load(params).pipe(
        unlessRefused(),
        map(({ data }) => data),
      ),
  });
  whenOnline(() => resource.status() === 'error' && resource.reload());
  return Object.assign(
    computed(() => (resource.hasValue() ? resource.value() : undefined)),
    {
      isLoading: resource.isLoading,
      failed: computed(() => resource.status() === 'error'),
      reload: () => void resource.reload(),
    },
  );
}
